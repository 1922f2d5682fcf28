import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { View } from 'react-native';

/** Begins a part of the editor that is always open. */
export const SectionTitle = ({ title, description }: { title: string; description?: string }) => (
  <View style={{ gap: 4 }}>
    <Heading>{title}</Heading>
    {description ? <AppText style={{ fontSize: 12 }}>{description}</AppText> : null}
  </View>
);
