import type { PageSize } from './paper';
import { runThrough } from './runThrough';
import type { PdfFont } from './pdfFont.web';

/** A JPEG file, and its size in pixels. */
export interface PagePicture {
  content: Uint8Array<ArrayBuffer>;
  width: number;
  height: number;
}

/** A page that a picture fills, or one that is written in the font, in the words of a PDF file. */
export type PdfPage = PagePicture | string;

const bytesOf = (text: string) => new TextEncoder().encode(text);

/** A PDF file of these pages. */
export async function writePdf(pages: readonly PdfPage[], { width, height }: PageSize, font?: PdfFont): Promise<Blob> {
  const parts: Uint8Array<ArrayBuffer>[] = [];
  const offsets: number[] = [];
  let length = 0;
  const write = (part: string | Uint8Array<ArrayBuffer>) => {
    const bytes = typeof part === 'string' ? bytesOf(part) : part;
    parts.push(bytes);
    length += bytes.length;
  };
  /** Gives the reference by which others name it. */
  const addObject = (facts: string, stream?: Uint8Array<ArrayBuffer>) => {
    offsets.push(length);
    write(`${offsets.length} 0 obj\n<< ${facts}${stream ? ` /Length ${stream.length}` : ''} >>\n`);
    if (stream) {
      write('stream\n');
      write(stream);
      write('\nendstream\n');
    }
    write('endobj\n');
    return `${offsets.length} 0 R`;
  };
  const addFont = ({ file, widths }: PdfFont) => {
    const content = addObject(`/Length1 ${file.length}`, file);
    // Readers need the rest of these facts only for a font that isn't in the file.
    const descriptor = addObject(
      `/Type /FontDescriptor /FontName /Document /Flags 4 /FontBBox [0 -500 1000 1000] /ItalicAngle 0 /Ascent 1000 ` +
        `/Descent -500 /CapHeight 700 /StemV 80 /FontFile2 ${content}`,
    );
    const glyphs = addObject(
      '/Type /Font /Subtype /CIDFontType2 /BaseFont /Document /CIDToGIDMap /Identity ' +
        '/CIDSystemInfo << /Registry (Adobe) /Ordering (Identity) /Supplement 0 >> ' +
        `/FontDescriptor ${descriptor} /W [0 [${widths.map(Math.round).join(' ')}]]`,
    );
    return addObject(
      `/Type /Font /Subtype /Type0 /BaseFont /Document /Encoding /Identity-H /DescendantFonts [${glyphs}]`,
    );
  };

  write('%PDF-1.4\n');
  const fontId = font && addFont(font);
  // It comes last, since it names all pages, each of which takes three objects or two, and names it.
  const list = `${offsets.length + pages.reduce((sum, page) => sum + (typeof page === 'string' ? 2 : 3), 0) + 1} 0 R`;
  const kids: string[] = [];
  for (const page of pages) {
    const resources =
      typeof page === 'string'
        ? `/Font << /F ${fontId} >>`
        : `/XObject << /Picture ${addObject(
            `/Type /XObject /Subtype /Image /Width ${page.width} /Height ${page.height} /ColorSpace /DeviceRGB ` +
              '/BitsPerComponent 8 /Filter /DCTDecode',
            page.content,
          )} >>`;
    const content =
      typeof page === 'string'
        ? addObject('/Filter /FlateDecode', await runThrough(bytesOf(page), new CompressionStream('deflate')))
        : addObject('', bytesOf(`q ${width} 0 0 ${height} 0 0 cm /Picture Do Q`));
    kids.push(
      addObject(
        `/Type /Page /Parent ${list} /MediaBox [0 0 ${width} ${height}] /Contents ${content} /Resources << ${resources} >>`,
      ),
    );
  }
  addObject(`/Type /Pages /Count ${pages.length} /Kids [${kids.join(' ')}]`);
  const root = addObject(`/Type /Catalog /Pages ${list}`);
  const table = length;
  const rows = offsets.map((offset) => `${String(offset).padStart(10, '0')} 00000 n \n`).join('');
  write(`xref\n0 ${offsets.length + 1}\n0000000000 65535 f \n${rows}`);
  write(`trailer\n<< /Size ${offsets.length + 1} /Root ${root} >>\nstartxref\n${table}\n%%EOF\n`);
  return new Blob(parts, { type: 'application/pdf' });
}
