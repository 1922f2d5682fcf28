import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { RecordCard } from '@/ui/cards/RecordCard';
import { Badge } from '@/ui/icons/Badge';
import { phoneNumbers } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { initialOf } from '@/ui/text/initialOf';
import { ClientPicture } from './ClientPicture';
import type { ClientForm } from './clientQueries';

interface ClientCardProps<Client extends ClientForm> {
  clientData: Client;
  /** The same for all rows, so that those at hand aren't drawn again. */
  onPress: (client: Client) => void;
  /** Shows the first letter and the category, where the picture and the numbers tell nothing of use. */
  hasInitial?: boolean;
  /** What stands under the name, in place of the numbers or the category. */
  detail?: ReactNode;
  /** What stands at the end of the card. */
  end?: ReactNode;
}

/** A person in a list. */
export const ClientCard = observer(function ClientCard<Client extends ClientForm>({
  clientData,
  onPress,
  hasInitial = false,
  detail,
  end,
}: ClientCardProps<Client>) {
  return (
    <RecordCard onPress={() => onPress(clientData)}>
      {hasInitial ? <Initial name={clientData.customerDisplayName} /> : <ClientPicture client={clientData} size={53} />}
      <View style={{ flex: 1, gap: 4 }}>
        <AppText numberOfLines={1} style={{ fontSize: 14, lineHeight: 22, fontWeight: hasInitial ? '900' : '700' }}>
          {clientData.customerDisplayName}
        </AppText>
        {detail ??
          (hasInitial ? (
            <AppText numberOfLines={1} style={{ alignSelf: 'flex-end', fontSize: 12 }}>
              {t(clientData.customerCategory)}
            </AppText>
          ) : (
            <ContactLine {...clientData} />
          ))}
      </View>
      {end}
    </RecordCard>
  );
});

const Initial = observer(function Initial({ name }: { name?: string }) {
  return (
    <Badge size={48} aria-hidden style={{ borderWidth: 2, borderColor: preferencesStore.NEWCOLORS.primary }}>
      <AppText style={{ fontSize: 18, fontWeight: '700' }}>{initialOf(name)}</AppText>
    </Badge>
  );
});

const ContactLine = observer(function ContactLine({ isDraft, mobile, phone }: ClientForm) {
  const { darkGray, errorRed } = preferencesStore.NEWCOLORS;
  return (
    <AppText numberOfLines={1} style={{ fontSize: 12, color: isDraft ? errorRed : darkGray }}>
      {isDraft ? t('DRAFTED_CLIENT') : phoneNumbers(mobile, phone)}
    </AppText>
  );
});
