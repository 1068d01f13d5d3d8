import { Refusal, type Call, type Handler } from '../reply';

/** The files that each sandbox was sent, in their order. */
const stored = new WeakMap<Call['broker'], Buffer[]>();

/** React Native's types, which hold for the whole project, know less of forms than Node does. */
const parseForm = async (body: Buffer, type = ''): Promise<Map<string, unknown> | undefined> =>
  new Response(new Blob([new Uint8Array(body)]), { headers: { 'Content-Type': type } })
    .formData()
    .then((form) => form as unknown as Map<string, unknown>)
    .catch(() => undefined);

export const uploadHandlers: Record<string, Handler> = {
  '/api/upload/upload_file': async ({ broker, raw, headers }) => {
    const file = (await parseForm(raw, headers['content-type']))?.get('file');
    if (!(file instanceof File)) throw new Refusal(400, 'Please select a file');
    const files = stored.get(broker) ?? [];
    stored.set(broker, files);
    const index = files.push(Buffer.from(await file.arrayBuffer())) - 1;
    const name = encodeURIComponent(file.name);
    return { file_path: `http://${headers.host}/api/upload/file?path=${index}/${name}` };
  },
  '/api/upload/file': ({ broker, query }) => {
    const file = stored.get(broker)?.[parseInt(query.get('path') ?? '')];
    if (!file) throw new Refusal(404, 'No such file');
    return file;
  },
  /** The server's own page for PDF files, as far as tests need it. */
  '/pdfs/web/viewer.html': ({ query }) =>
    Buffer.from(
      `<!doctype html><meta charset="utf-8"><p>${encodeURI(query.get('file') ?? '')}</p>`,
    ),
};
