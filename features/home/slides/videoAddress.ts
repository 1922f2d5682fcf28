const VIDEO = /(?:https?:\/\/)?(?:www\.)?(?:youtu\.be\/|youtube\.com\/(?:watch\?v=|embed\/|v\/|.+?\/))([^&=%?]{11})/;

/** The id in an address of the video-sharing service. */
export function extractVideoId(address: string): string | null {
  return VIDEO.exec(address)?.[1] ?? null;
}

/** The page that holds nothing but the video; nothing when the address names none. */
export function embedAddressOf(address = ''): string | undefined {
  const id = extractVideoId(address);
  return id ? `https://www.youtube.com/embed/${encodeURIComponent(id)}` : undefined;
}
