import { useVideoPlayer, VideoView } from 'expo-video';

export interface VideoFileProps {
  address: string;
  /** What a screen reader calls the video. */
  label: string;
  onFirstFrame: () => void;
}

/** A video with the platform's own controls, whole in the space there is. It plays from when it comes till it goes. */
export function VideoFile({ address, label, onFirstFrame }: VideoFileProps) {
  const player = useVideoPlayer(address, (created) => created.play());
  return (
    <VideoView
      player={player}
      nativeControls
      contentFit="contain"
      accessibilityLabel={label}
      onFirstFrameRender={onFirstFrame}
      style={{ width: '100%', height: '100%' }}
    />
  );
}
