import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { t } from '@/core/translations/LanguageProvider';
import { Spinner } from './Spinner';
import type { SpinnerProps } from './SpinnerRing';

export interface WaitingProps {
  small?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Fills the space it is given and tells screen readers that something is under way. */
export const WaitingArea = observer(function WaitingArea({
  style,
  ...spinner
}: SpinnerProps & Pick<WaitingProps, 'style'>) {
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={t('LOADING')}
      aria-busy
      style={[{ flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'transparent' }, style]}
    >
      <Spinner {...spinner} />
    </View>
  );
});
