import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import type { DeliveryMethod } from '@/core/stores/types';
import { t } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { IconButton } from '@/ui/buttons/IconButton';
import { RecordCard } from '@/ui/cards/RecordCard';
import { AppText } from '@/ui/text/AppText';

interface DeliveryMethodCardProps {
  method: DeliveryMethod;
  onPressActions: (method: DeliveryMethod) => void;
}

export const DeliveryMethodCard = observer(function DeliveryMethodCard({
  method,
  onPressActions,
}: DeliveryMethodCardProps) {
  const { darkGray } = preferencesStore.NEWCOLORS;
  const { title, description, cost = 0 } = method;
  return (
    <RecordCard>
      <View style={{ flex: 1, gap: 4 }}>
        <AppText style={{ fontSize: 14, fontWeight: '700' }}>{title}</AppText>
        {description ? <AppText style={{ fontSize: 12, color: darkGray }}>{description}</AppText> : null}
        <CurrencyText style={{ fontSize: 14 }}>{cost}</CurrencyText>
      </View>
      <IconButton icon="dots-vertical" label={`${t('moreActions')}, ${title}`} onPress={() => onPressActions(method)} />
    </RecordCard>
  );
});
