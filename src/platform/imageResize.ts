import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

import type { EncodeJpeg } from './imageResize.types';

export const encodeJpeg: EncodeJpeg = async (uri, quality, width) => {
  const editor = ImageManipulator.manipulate(uri);
  if (width) editor.resize({ width });
  const picture = await editor.renderAsync();
  const saved = await picture.saveAsync({ format: SaveFormat.JPEG, compress: quality });
  // Both hold the whole picture in memory.
  editor.release();
  picture.release();
  return { ...saved, size: new File(saved.uri).size };
};
