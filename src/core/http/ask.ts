import { post, type ApiEnvelope } from './client';
import { inForm, type EmptyReply } from './replyForm';

/** Posts a request for data. Whatever form the server answers in, the reply has that of `empty`. */
export async function ask<Reply>(
  empty: EmptyReply<Reply>,
  ...request: Parameters<typeof post>
): Promise<ApiEnvelope<Reply>> {
  const envelope = await post(...request);
  return { ...envelope, data: inForm(envelope.data, empty) as Reply };
}
