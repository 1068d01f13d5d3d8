import type { EncodeJpeg } from './imageResize.types';

export const encodeJpeg: EncodeJpeg = async (uri, quality, newWidth) => {
  const picture = new Image();
  picture.src = uri;
  await picture.decode();

  const width = newWidth ?? picture.naturalWidth;
  const height = Math.round((picture.naturalHeight * width) / picture.naturalWidth);
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser draws no pictures');
  context.imageSmoothingQuality = 'high';
  // JPEG knows no transparency; without a ground it would turn black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, width, height);
  context.drawImage(picture, 0, 0, width, height);

  const blob = await new Promise<Blob | null>((resolve) =>
    canvas.toBlob(resolve, 'image/jpeg', quality),
  );
  if (!blob) throw new Error('The browser writes no JPEG');
  return { uri: URL.createObjectURL(blob), width, height, size: blob.size };
};
