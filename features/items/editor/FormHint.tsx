import { AppText } from '@/ui/text/AppText';

/** Says before some fields what they are for. */
export const FormHint = ({ children }: { children: string }) => (
  <AppText style={{ marginTop: 16, fontSize: 12 }}>{children}</AppText>
);
