import { post, type ApiEnvelope } from './client';
import { inForm, type EmptyReply } from './replyForm';

/** Whatever form the server answers in, the data has that of `empty`. */
export async function formed<Reply>(
  empty: EmptyReply<Reply>,
  reply: Promise<ApiEnvelope>,
): Promise<ApiEnvelope<Reply>> {
  const envelope = await reply;
  return { ...envelope, data: inForm(envelope.data, empty) as Reply };
}

/** Posts a request for data. */
export const ask = <Reply>(
  empty: EmptyReply<Reply>,
  ...request: Parameters<typeof post>
): Promise<ApiEnvelope<Reply>> => formed(empty, post(...request));
