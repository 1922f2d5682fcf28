import type { PageSize } from './paper';

/** A JPEG file, and its size in pixels. */
export interface PagePicture {
  content: Uint8Array<ArrayBuffer>;
  width: number;
  height: number;
}

const bytesOf = (text: string) => new TextEncoder().encode(text);

/** A PDF file whose pages are each filled by a picture. */
export function writePicturePdf(pictures: readonly PagePicture[], { width, height }: PageSize): Blob {
  const parts: Uint8Array<ArrayBuffer>[] = [];
  const offsets: number[] = [];
  let length = 0;
  const write = (part: string | Uint8Array<ArrayBuffer>) => {
    const bytes = typeof part === 'string' ? bytesOf(part) : part;
    parts.push(bytes);
    length += bytes.length;
  };
  const addObject = (facts: string, stream?: Uint8Array<ArrayBuffer>) => {
    offsets.push(length);
    write(`${offsets.length} 0 obj\n<< ${facts}${stream ? ` /Length ${stream.length}` : ''} >>\n`);
    if (stream) {
      write('stream\n');
      write(stream);
      write('\nendstream\n');
    }
    write('endobj\n');
  };

  // Each page takes three objects, after the two of the whole.
  const pageIds = pictures.map((_, index) => 3 + index * 3);
  write('%PDF-1.4\n');
  addObject('/Type /Catalog /Pages 2 0 R');
  addObject(`/Type /Pages /Count ${pictures.length} /Kids [${pageIds.map((id) => `${id} 0 R`).join(' ')}]`);
  for (const [index, picture] of pictures.entries()) {
    const id = pageIds[index];
    addObject(
      `/Type /Page /Parent 2 0 R /MediaBox [0 0 ${width} ${height}] /Contents ${id + 1} 0 R ` +
        `/Resources << /XObject << /Picture ${id + 2} 0 R >> >>`,
    );
    addObject('', bytesOf(`q ${width} 0 0 ${height} 0 0 cm /Picture Do Q`));
    addObject(
      `/Type /XObject /Subtype /Image /Width ${picture.width} /Height ${picture.height} /ColorSpace /DeviceRGB ` +
        '/BitsPerComponent 8 /Filter /DCTDecode',
      picture.content,
    );
  }
  const table = length;
  const rows = offsets.map((offset) => `${String(offset).padStart(10, '0')} 00000 n \n`).join('');
  write(`xref\n0 ${offsets.length + 1}\n0000000000 65535 f \n${rows}`);
  write(`trailer\n<< /Size ${offsets.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`);
  return new Blob(parts, { type: 'application/pdf' });
}
