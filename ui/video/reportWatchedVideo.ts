import { logEvent, logSessionEvent } from '@/core/telemetry';

/** The file's name of a video, without its extension. */
export function videoFileName(videoUrl: string | undefined): string {
  const name = videoUrl?.replace(/\?.*$/s, '').split('/').pop() ?? '';
  return name.replace(/\.(mp4|mov|m4v|avi|mkv|webm|flv|wmv|3gp|ogv)$/i, '') || 'unknown';
}

/** Tells the analytics services that a video was seen to its end. */
export function reportWatchedVideo(videoUrl: string): void {
  const name = videoFileName(videoUrl);
  logSessionEvent(`${name}_watched`);
  logEvent('video_watched', { video_filename: name, video_url: videoUrl, timestamp: new Date().toISOString() });
}
