import type { Download, Page } from '@playwright/test';
import { decodeQR } from 'qr/decode.js';

/** What a camera reads in a saved picture. */
export async function readQrCode(page: Page, download: Download): Promise<string> {
  const picture = await download.createReadStream();
  const png = Buffer.concat(await picture.toArray()).toString('base64');
  const image = await page.evaluate(async (png) => {
    const bitmap = await createImageBitmap(
      await (await fetch(`data:image/png;base64,${png}`)).blob(),
    );
    // Enough for the reader, and quick to hand over.
    const scale = Math.min(1, 400 / bitmap.width);
    const width = Math.round(bitmap.width * scale);
    const height = Math.round(bitmap.height * scale);
    const canvas = new OffscreenCanvas(width, height).getContext('2d')!;
    canvas.drawImage(bitmap, 0, 0, width, height);
    return { width, height, data: [...canvas.getImageData(0, 0, width, height).data] };
  }, png);
  return decodeQR({ ...image, data: Uint8Array.from(image.data) });
}

/** What it reads in the picture that the press saves. */
export async function scanQrCode(page: Page, press: () => Promise<void>): Promise<string> {
  const saving = page.waitForEvent('download');
  await press();
  return readQrCode(page, await saving);
}
