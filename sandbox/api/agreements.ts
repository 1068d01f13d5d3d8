import type * as api from '../../src/core/api/agreementApi';
import type { getSignImage } from '../../src/core/api/identityApi';
import { STATUSES } from '../agreements';
import { documentPage } from '../documentPage';
import { forMember, pageOf, Refusal, type Family } from '../reply';
import { deviceOf } from '../security/devices';

/** The file's name, for documents that are no contract of a member. */
const titleOf = (address: string): string =>
  decodeURIComponent(address.split(/[/?#]/).findLast(Boolean) ?? '').replace(/\.pdf$/, '');

export const createAgreementHandlers: Family = ({ agreements }) => ({
  '/api/agreement/list_type': forMember<typeof api.getAgreementStatuses>(() => ({
    status_enum: Object.entries(STATUSES).map(([value, label]) => ({ value, label })),
  })),
  '/api/agreement/list_agreement': forMember<typeof api.getAgreements>(({ member, body }) => {
    const { status, page, page_size } = body;
    const rows = agreements.of(member).filter((one) => !status || String(one.status) === status);
    return {
      list: pageOf(rows, page, page_size).map(({ owner, signature, ...record }) => record),
    };
  }),
  '/api/v2/agreement/agree_ib_agreement': forMember<typeof api.signAgreement>(
    ({ member, body, headers }) => {
      if (!body.signBase64.startsWith('data:image/png;base64,')) {
        throw new Refusal(400, 'The signature is missing');
      }
      if (!agreements.sign(member, body.uuid, body.signBase64, deviceOf(headers))) {
        throw new Refusal(400, 'There is nothing to sign');
      }
    },
  ),
  '/api/agreement/get_sign_image': forMember<typeof getSignImage>(({ member }) => ({
    image: agreements.lastSignature(member) ?? '',
  })),
  /** The server's own page for PDF files. */
  '/pdfs/web/viewer.html': ({ query }) => {
    const address = query.get('file') ?? '';
    const { type_text, owner, status, signature } = agreements.at(address) ?? {};
    const isSigned = status === 2;
    return Buffer.from(
      documentPage({
        title: type_text ?? titleOf(address),
        signer: isSigned ? (owner?.realname ?? '') : '',
        signature: isSigned ? signature : undefined,
      }),
    );
  },
});
