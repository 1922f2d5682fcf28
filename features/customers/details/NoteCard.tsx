import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CustomerComment } from '@/api/customers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { Panel } from '@/ui/cards/Panel';
import { DateText } from '@/ui/dates/DateText';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';

interface NoteCardProps {
  note: CustomerComment;
  author: string;
  /** A note is being deleted, this one or another. */
  isDeleting: boolean;
  /** Left out where the user may not delete it. */
  onDelete?: () => Promise<void>;
}

/** A note on a customer, with who wrote it. */
export const NoteCard = observer(function NoteCard({ note, author, isDeleting, onDelete }: NoteCardProps) {
  const { t } = useTranslation();
  const { border, darkGray, errorRed } = preferencesStore.NEWCOLORS;
  return (
    <Panel style={{ gap: 8 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <View style={{ flex: 1, gap: 4 }}>
          <AppText style={{ fontSize: 14, fontWeight: '700' }}>{author}</AppText>
          <DateText value={note.createDate} style={{ fontSize: 12, color: darkGray }} />
        </View>
        {!onDelete ? null : isDeleting ? (
          <Loading small height={44} style={{ width: 44 }} />
        ) : (
          <IconButton
            icon="delete"
            size={20}
            color="white"
            label={t('DELETE_NOTE')}
            onPress={onDelete}
            style={{ margin: 0, borderRadius: 22, backgroundColor: errorRed }}
          />
        )}
      </View>
      <AppText style={{ fontSize: 12, color: darkGray }}>{t('NOTE')}</AppText>
      <View style={{ padding: 12, borderWidth: 1, borderRadius: 10, borderColor: border }}>
        <AppText selectable>{note.description}</AppText>
      </View>
    </Panel>
  );
});
