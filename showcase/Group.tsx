import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { userAccountStore } from '@/core/stores/userAccount';
import { AppText } from '@/ui/text/AppText';

/** A text of the showcase in the language it is shown in. */
export const say = (en: string, fa: string) => (userAccountStore.isPersian ? fa : en);

/** The states of one widget under its name. */
export function Group({ name, style, children }: { name: string; style?: StyleProp<ViewStyle>; children: ReactNode }) {
  return (
    <View style={{ gap: 10 }}>
      <AppText style={{ fontSize: 12, fontWeight: '700', opacity: 0.75 }}>{name}</AppText>
      <View style={[{ gap: 10 }, style]}>{children}</View>
    </View>
  );
}
