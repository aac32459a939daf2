/** Without a browser nothing is decoded, and a blank picture of one pixel stands in. */
const BLANK = { width: 1, height: 1, close() {} } as ImageBitmap;

export async function decodeImage(blob: Blob): Promise<ImageBitmap | HTMLImageElement> {
  if (typeof createImageBitmap === 'undefined') return BLANK;
  if (!blob.type.includes('svg')) return createImageBitmap(blob);
  const image = new Image();
  const address = URL.createObjectURL(blob);
  try {
    image.src = address;
    await image.decode();
    return image;
  } finally {
    URL.revokeObjectURL(address);
  }
}
