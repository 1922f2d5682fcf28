import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { RecordCard } from '@/ui/cards/RecordCard';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { CopyButton } from './CopyButton';

interface CopyCardProps {
  /** Already translated. */
  title: string;
  /** Without a value nothing is drawn. */
  value: string | undefined;
  /** How the value is written, where that isn't how it is copied. */
  shown?: string;
}

/** A number of the bank's under its name, to be copied. */
export const CopyCard = observer(function CopyCard({ title, value, shown = value }: CopyCardProps) {
  if (!value || !shown) return null;
  return (
    <RecordCard>
      <View style={{ flex: 1, gap: 4 }}>
        <AppText>{title}</AppText>
        <AppText style={{ fontSize: 14, fontWeight: '700' }}>{leftToRightText(shown)}</AppText>
      </View>
      <CopyButton title={title} value={value} />
    </RecordCard>
  );
});
