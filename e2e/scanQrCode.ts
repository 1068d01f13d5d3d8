import type { Page } from '@playwright/test';
import { decodeQR } from 'qr/decode.js';

/** What a camera reads in the picture that the press saves. */
export async function scanQrCode(page: Page, press: () => Promise<void>): Promise<string> {
  const saving = page.waitForEvent('download');
  await press();
  const picture = await (await saving).createReadStream();
  const png = Buffer.concat(await picture.toArray()).toString('base64');
  const image = await page.evaluate(async (png) => {
    const bitmap = await createImageBitmap(
      await (await fetch(`data:image/png;base64,${png}`)).blob(),
    );
    const { width, height } = bitmap;
    const canvas = new OffscreenCanvas(width, height).getContext('2d')!;
    canvas.drawImage(bitmap, 0, 0);
    return { width, height, data: [...canvas.getImageData(0, 0, width, height).data] };
  }, png);
  return decodeQR({ ...image, data: Uint8Array.from(image.data) });
}
