import { isRecord } from '../records';

import { post, type ApiEnvelope } from './client';
import { inForm, type EmptyData } from './replyForm';

type Request = Parameters<typeof post>;

async function reading<Data>(
  reply: Promise<ApiEnvelope>,
  read: (data: unknown) => Data,
): Promise<ApiEnvelope<Data>> {
  const envelope = await reply;
  return { ...envelope, data: read(envelope.data) };
}

/** Whatever form the server answers in, the data has that of `empty`. */
export const formed = <Data>(
  empty: EmptyData<Data>,
  reply: Promise<ApiEnvelope>,
): Promise<ApiEnvelope<Data>> => reading(reply, (data) => (inForm(data, empty) ?? null) as Data);

/** Posts a request for data. `EmptyReply` tells what each form means when nothing comes. */
export const ask = <Data>(
  empty: EmptyData<Data>,
  ...request: Request
): Promise<ApiEnvelope<Data>> => formed(empty, post(...request));

/** For data that stands in the keys of a record, such as symbols: what they hold doesn't count. */
export const askKeys = (...request: Request): Promise<ApiEnvelope<string[]>> =>
  reading(post(...request), (data) =>
    isRecord(data) && !Array.isArray(data) ? Object.keys(data) : [],
  );

/** For rows that stand in a list, or in a record whatever its keys. */
export const askValues = <Row>(
  row: EmptyData<Row[]>,
  ...request: Request
): Promise<ApiEnvelope<Row[]>> =>
  reading(
    post(...request),
    (data) => inForm(isRecord(data) ? Object.values(data) : [], row) as Row[],
  );

/** For a reply that says with all of its data whether something was done: an empty list does too. */
export const askWhetherDone = (...request: Request): Promise<ApiEnvelope<boolean>> =>
  reading(post(...request), Boolean);
