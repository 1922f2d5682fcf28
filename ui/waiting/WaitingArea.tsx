import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { t } from '@/core/translations/LanguageProvider';
import { Spinner } from './Spinner';
import type { SpinnerProps } from './SpinnerRing';

export interface WaitingProps {
  small?: boolean;
  /** For a place that has no room of its own to fill, such as a row of a dialog. */
  height?: number;
  style?: StyleProp<ViewStyle>;
}

/** Fills the space it is given, or a row of its own height, and tells screen readers that something is under way. */
export const WaitingArea = observer(function WaitingArea({
  style,
  height,
  ...spinner
}: SpinnerProps & Pick<WaitingProps, 'style' | 'height'>) {
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={t('LOADING')}
      aria-busy
      style={[
        height ? { height } : { flex: 1 },
        { alignItems: 'center', justifyContent: 'center', backgroundColor: 'transparent' },
        style,
      ]}
    >
      <Spinner {...spinner} />
    </View>
  );
});
