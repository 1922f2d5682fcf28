/*
 * Stacks a centred heading, which screen readers take as a header, over a description; without a
 * description, or with an empty one, its margin goes too.
 */
import { View } from 'react-native';
import { AppText } from '@/ui/text/AppText';

interface StepHeadingProps {
  /** Already translated. */
  heading: string;
  description?: string;
}

/** What a step asks for, above its body. */
export function StepHeading({ heading, description }: StepHeadingProps) {
  return (
    <View style={{ gap: 8 }}>
      <AppText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '700', textAlign: 'center' }}>
        {heading}
      </AppText>
      {description ? <AppText style={{ marginBottom: 8, textAlign: 'center' }}>{description}</AppText> : null}
    </View>
  );
}
