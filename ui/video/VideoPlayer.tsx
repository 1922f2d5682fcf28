import { lazy, Suspense } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

interface VideoPlayerProps {
  videoUrl: string;
  style?: StyleProp<ViewStyle>;
  /** Width over height. */
  aspectRatio?: number;
}

const VideoStage = lazy(async () => ({ default: (await import('./VideoStage')).VideoStage }));

/** Plays a video of the web in its place or on the whole screen. */
export function VideoPlayer({ videoUrl, style, aspectRatio = 16 / 9 }: VideoPlayerProps) {
  return (
    <View style={[{ width: '100%', borderRadius: 12, overflow: 'hidden', backgroundColor: 'black' }, style]}>
      <View style={{ width: '100%', aspectRatio }}>
        <Suspense fallback={null}>
          <VideoStage key={videoUrl} videoUrl={videoUrl} />
        </Suspense>
      </View>
    </View>
  );
}
