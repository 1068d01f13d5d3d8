import { Refusal, type Family } from '../reply';

/** React Native's types, which hold for the whole project, know less of forms than Node does. */
const parseForm = async (body: Buffer, type = ''): Promise<Map<string, unknown> | undefined> =>
  new Response(new Blob([new Uint8Array(body)]), { headers: { 'Content-Type': type } })
    .formData()
    .then((form) => form as unknown as Map<string, unknown>)
    .catch(() => undefined);

export const createUploadHandlers: Family = () => {
  const files: Buffer[] = [];
  return {
    '/api/upload/upload_file': async ({ raw, headers }) => {
      const file = (await parseForm(raw, headers['content-type']))?.get('file');
      if (!(file instanceof File)) throw new Refusal(400, 'Please select a file');
      const index = files.push(Buffer.from(await file.arrayBuffer())) - 1;
      const name = encodeURIComponent(file.name);
      return { file_path: `http://${headers.host}/api/upload/file?path=${index}/${name}` };
    },
    '/api/upload/file': ({ query }) => {
      const file = files[parseInt(query.get('path') ?? '')];
      if (!file) throw new Refusal(404, 'No such file');
      return file;
    },
  };
};
