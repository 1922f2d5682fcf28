import { AppText } from '@/ui/text/AppText';
import { View } from 'react-native';

/** Begins a part of the editor that is always open. */
export const SectionTitle = ({ title, description }: { title: string; description?: string }) => (
  <View style={{ gap: 4 }}>
    <AppText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '700' }}>
      {title}
    </AppText>
    {description ? <AppText style={{ fontSize: 12 }}>{description}</AppText> : null}
  </View>
);
