import type { FormFile } from './formFile';

export async function toFormValue({ uri, name, type }: FormFile): Promise<Blob> {
  const content = await fetch(uri);
  return new File([await content.blob()], name, { type });
}
