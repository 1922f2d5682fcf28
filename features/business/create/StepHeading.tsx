import { AppText } from '@/ui/text/AppText';

/** What a step of adding a business asks for. */
export function StepHeading({ title, description }: { title: string; description: string }) {
  return (
    <>
      <AppText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '700', textAlign: 'center' }}>
        {title}
      </AppText>
      <AppText style={{ marginTop: 8, marginBottom: 8, fontSize: 12, textAlign: 'center' }}>{description}</AppText>
    </>
  );
}
