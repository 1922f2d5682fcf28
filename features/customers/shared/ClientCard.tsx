import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { storedFileAddress } from '@/ui/files/storedFiles';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';
import { initialOf } from '@/ui/text/initialOf';
import type { ClientForm } from './clients';

interface ClientCardProps<Client extends ClientForm> {
  clientData: Client;
  /** The same for all rows, so that those at hand aren't drawn again. */
  onPress: (client: Client) => void;
  /** Shows the first letter and the category, where the picture and the numbers tell nothing of use. */
  hasInitial?: boolean;
  /** What stands at the end of the card. */
  end?: ReactNode;
}

const PICTURE_SIZE = 53;
const typeIcons: Record<string, IconName> = { INDIVIDUAL: 'client-individual', BUSINESS: 'client-business' };

/** A person in a list. */
export const ClientCard = observer(function ClientCard<Client extends ClientForm>({
  clientData,
  onPress,
  hasInitial = false,
  end,
}: ClientCardProps<Client>) {
  const { border, major } = preferencesStore.NEWCOLORS;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress(clientData)}
      style={({ pressed }) => ({
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        padding: 12,
        borderWidth: 1,
        borderRadius: 16,
        borderColor: border,
        backgroundColor: major,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      {hasInitial ? <Initial name={clientData.customerDisplayName} /> : <ClientPicture {...clientData} />}
      <View style={{ flex: 1, gap: 4 }}>
        <AppText numberOfLines={1} style={{ fontSize: 14, lineHeight: 22, fontWeight: hasInitial ? '900' : '700' }}>
          {clientData.customerDisplayName}
        </AppText>
        {hasInitial ? (
          <AppText numberOfLines={1} style={{ alignSelf: 'flex-end', fontSize: 12 }}>
            {t(clientData.customerCategory)}
          </AppText>
        ) : (
          <ContactLine {...clientData} />
        )}
      </View>
      {end}
    </Pressable>
  );
});

const Initial = observer(function Initial({ name }: { name?: string }) {
  return (
    <View
      aria-hidden
      style={{
        width: 48,
        height: 48,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 2,
        borderRadius: 24,
        borderColor: preferencesStore.NEWCOLORS.primary,
      }}
    >
      <AppText style={{ fontSize: 18, fontWeight: '700' }}>{initialOf(name)}</AppText>
    </View>
  );
});

const ClientPicture = observer(function ClientPicture({ avatarUrl, uploadedImageUrl, type }: ClientForm) {
  // What a draft holds of its picture is the id alone.
  const address = uploadedImageUrl || avatarUrl;
  return (
    <View
      aria-hidden
      style={{
        width: PICTURE_SIZE,
        height: PICTURE_SIZE,
        alignItems: 'center',
        justifyContent: 'center',
        overflow: 'hidden',
        borderRadius: 10,
        backgroundColor: preferencesStore.NEWCOLORS.neutralBody,
      }}
    >
      <Picture
        source={address ? storedFileAddress(address) : undefined}
        cachePolicy="memory"
        contentFit="cover"
        fallback={<AppIcon name={type && typeIcons[type]} size={24} />}
        style={{ width: '100%', height: '100%' }}
      />
    </View>
  );
});

const ContactLine = observer(function ContactLine({ isDraft, mobile, phone }: ClientForm) {
  const { darkGray, errorRed } = preferencesStore.NEWCOLORS;
  const numbers = [mobile, phone].filter((number) => number !== undefined && number !== '');
  return (
    <AppText numberOfLines={1} style={{ fontSize: 12, color: isDraft ? errorRed : darkGray }}>
      {isDraft ? t('DRAFTED_CLIENT') : numbers.map((number) => leftToRightText(number!)).join(' - ')}
    </AppText>
  );
});
