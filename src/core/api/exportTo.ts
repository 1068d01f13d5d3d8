import { ask } from '../http/ask';
import type { ApiEnvelope } from '../http/envelope';

interface ExportReply {
  module_name?: string;
  /** The file is on its way already. */
  duplicate?: boolean;
}

/** Asks for a file in the download centre. The screens explain a refusal themselves. */
export const exportTo =
  <Filter extends object = object>(path: string) =>
  async (filter: Filter): Promise<ApiEnvelope<ExportReply>> => {
    const reply = await ask<ExportReply>({ duplicate: () => false }, path, filter, {
      isBackground: true,
    });
    // Some servers say so beside the data.
    const duplicate = (reply as ExportReply).duplicate || reply.data.duplicate;
    return { ...reply, data: { ...reply.data, duplicate } };
  };
