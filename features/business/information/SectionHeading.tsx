import { AppText } from '@/ui/text/AppText';

/** Names a group of fields in a form. */
export function SectionHeading({ title }: { title: string }) {
  return (
    <AppText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '700' }}>
      {title}
    </AppText>
  );
}
