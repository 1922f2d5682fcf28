import { readAsBase64 } from '@/core/platform/files/files.web';

/** An address's content as an address of its own: a drawing loads nothing from elsewhere. */
export async function dataAddress(address: string): Promise<string> {
  const type = (await fetch(address)).headers.get('Content-Type') ?? 'image/png';
  return `data:${type};base64,${await readAsBase64(address)}`;
}

/** Puts a picture's content into it. One that can't be loaded is left out. */
export async function inlinePicture(image: HTMLImageElement): Promise<void> {
  image.removeAttribute('srcset');
  // Pictures that load lazily would wait until somebody scrolls to them.
  image.loading = 'eager';
  if (!image.src || image.src.startsWith('data:')) return;
  try {
    image.src = await dataAddress(image.src);
    await image.decode();
  } catch {
    image.removeAttribute('src');
  }
}

/** A page or a part of one as a picture, its letters joined and in their order, as the browser itself writes them. */
export async function drawingOf(content: string, width: number, height: number): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">` +
      `<foreignObject width="100%" height="100%">${content}</foreignObject></svg>`,
  )}`;
  await image.decode();
  return image;
}

/** Keeps what was drawn as a picture file, in memory, and gives its address. */
export async function saveCanvas(canvas: HTMLCanvasElement, format: 'jpeg' | 'png', quality: number): Promise<string> {
  const content = await new Promise<Blob | null>((resolve) => {
    canvas.toBlob(resolve, `image/${format}`, quality);
  });
  if (!content) throw new Error('no picture');
  return URL.createObjectURL(content);
}
