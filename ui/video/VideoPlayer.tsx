import { View, type StyleProp, type ViewStyle } from 'react-native';
import { lazily } from '@/ui/waiting/lazily';
import { Loading } from '@/ui/waiting/Loading';

interface VideoPlayerProps {
  videoUrl: string;
  style?: StyleProp<ViewStyle>;
  /** Width over height. */
  aspectRatio?: number;
}

const VideoStage = lazily(
  async () => ({ default: (await import('./VideoStage')).VideoStage }),
  (_props, failure) => (failure ? null : <Loading />),
);

/** Plays a video of the web in its place or on the whole screen. */
export function VideoPlayer({ videoUrl, style, aspectRatio = 16 / 9 }: VideoPlayerProps) {
  return (
    <View style={[{ width: '100%', borderRadius: 12, overflow: 'hidden', backgroundColor: 'black' }, style]}>
      <View style={{ width: '100%', aspectRatio }}>
        <VideoStage key={videoUrl} videoUrl={videoUrl} />
      </View>
    </View>
  );
}
