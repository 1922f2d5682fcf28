import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { OpenApiPermission } from '@/api/openApi';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { Card } from '@/ui/cards/Card';
import { DateText } from '@/ui/dates/DateText';
import { AppText } from '@/ui/text/AppText';
import { TokenText } from './TokenText';

interface IntegrationItemProps {
  itemData: OpenApiPermission;
  /** Both are left out where the user may not change it. */
  onEdit?: () => void;
  onDelete?: () => void;
}

/** One program's access: until when, and to what. */
export const IntegrationItem = observer(function IntegrationItem({ itemData, onEdit, onDelete }: IntegrationItemProps) {
  const { border, errorRed, minor } = preferencesStore.NEWCOLORS;
  const { title, expireDate, scopes, accessToken } = itemData;
  return (
    <Card style={{ gap: 12, padding: 16 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 4 }}>
        <AppText numberOfLines={1} style={{ flex: 1, fontSize: 14, fontWeight: '500' }}>
          {title}
        </AppText>
        {onEdit ? (
          <IconButton icon="edit-circle" size={20} ink={minor} label={`${t('edit')} ${title}`} onPress={onEdit} />
        ) : null}
        {onDelete ? (
          <IconButton
            icon="delete-circle"
            size={20}
            ink={errorRed}
            label={`${t('delete')} ${title}`}
            onPress={onDelete}
          />
        ) : null}
      </View>
      {expireDate ? (
        <View style={{ flexDirection: 'row', gap: 8 }}>
          <AppText style={{ fontSize: 12 }}>{t('TOKEN_EXPIRE_DATE')}</AppText>
          <DateText value={expireDate} style={{ fontSize: 12 }} />
        </View>
      ) : null}
      <AppText style={{ fontSize: 12, fontWeight: '500' }}>{t('ACCESS_TOKEN_SCOPE')}</AppText>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
        {scopes.map((scope) => (
          <View
            key={scope}
            style={{ paddingHorizontal: 10, paddingVertical: 4, borderWidth: 1, borderRadius: 12, borderColor: border }}
          >
            <AppText style={{ fontSize: 12 }}>{t(scope)}</AppText>
          </View>
        ))}
      </View>
      {accessToken ? <TokenText token={accessToken} /> : null}
    </Card>
  );
});
