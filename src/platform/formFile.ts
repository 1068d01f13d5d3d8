export interface FormFile {
  uri: string;
  name: string;
  type: string;
}

/** What a multipart form takes for a file of this device. React Native reads the file as it sends it. */
export const toFormValue = async (file: FormFile): Promise<Blob> => file as unknown as Blob;
