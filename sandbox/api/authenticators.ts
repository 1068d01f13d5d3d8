import type * as api from '../../src/core/api/securityApi';
import { forMember, Refusal, type Family } from '../reply';

const NAME_LENGTH = 30;

/** The authenticator app and the passkeys that members keep in their security centre. */
export const createAuthenticatorHandlers: Family = ({ broker, book }) => {
  const { authenticators, passages, passkeys } = broker;
  return {
    '/api/member/create_goolge_code_info': forMember<typeof api.createGoogleCodeInfo>(
      ({ member }) => ({ username: member.email, secret: authenticators.offer(member) }),
    ),
    '/api/member/save_goolge_code': forMember<typeof api.saveGoogleCodeInfo>((call) => {
      const { secret, code } = call.body;
      passages.redeem(call, 'bind_auth', () => {
        authenticators.bind(call.member, secret, code);
        book.blockPayouts(call.member, 'Binding of an Authenticator');
      });
    }),

    '/api/third/credential_list': forMember<typeof api.getPassKeyList>(({ member }) =>
      passkeys.recordsOf(member),
    ),
    '/api/third/edit_credential_name': forMember<typeof api.updatePassKeyName>(
      ({ member, body: { id, name } }) => {
        if (!name || name.length > NAME_LENGTH)
          throw new Refusal(20033, 'This name is not allowed');
        passkeys.rename(member, id, name);
      },
    ),
    '/api/third/del_credential': forMember<typeof api.delCredential>((call) =>
      passages.redeem(call, 'add_credential', () => passkeys.remove(call.member, call.body.id)),
    ),
  };
};
