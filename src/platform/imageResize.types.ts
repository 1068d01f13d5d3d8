export interface EncodedPicture {
  uri: string;
  width: number;
  height: number;
  /** In bytes; null when the new file cannot be measured. */
  size: number | null;
}

/** Writes the picture as a new JPEG, scaled to the width if one is given. Rejects when it cannot be read. */
export type EncodeJpeg = (uri: string, quality: number, width?: number) => Promise<EncodedPicture>;
