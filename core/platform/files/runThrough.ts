/** All that a stream makes of the content, such as its packed form. */
export async function runThrough(
  content: Uint8Array<ArrayBuffer>,
  { readable, writable }: CompressionStream | DecompressionStream,
): Promise<Uint8Array<ArrayBuffer>> {
  const writer = writable.getWriter();
  const [made] = await Promise.all([new Response(readable).arrayBuffer(), writer.write(content), writer.close()]);
  return new Uint8Array(made);
}
