import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { Announcement } from '@/api/announcements';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { Card } from '@/ui/cards/Card';
import { DateText } from '@/ui/dates/DateText';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface AnnouncementRowProps {
  item: Announcement;
  /** Turns read into unread, and back. */
  onPress: () => void;
  /** Opens what the announcement is about. */
  onOpen: () => void;
}

/** An announcement, green until it was read. */
export const AnnouncementRow = observer(function AnnouncementRow({ item, onPress, onOpen }: AnnouncementRowProps) {
  const { major, minor, border } = preferencesStore.NEWCOLORS;
  const { title, body, createdAt, readUnread, linkUrl, page } = item;
  const [ground, titleInk, bodyInk, line] = readUnread
    ? [major, minor, minor, border]
    : [Palette.primaryLighter, Palette.neutralDarkest, Palette.neutralDarker, Palette.neutralLight];
  return (
    <Card style={{ backgroundColor: ground }}>
      <Pressable
        accessibilityRole="button"
        onPress={onPress}
        style={({ pressed }) => ({ gap: 8, padding: 16, paddingBottom: 0, opacity: pressed ? 0.6 : 1 })}
      >
        {title ? <AppText style={{ fontSize: 14, fontWeight: '700', color: titleInk }}>{title}</AppText> : null}
        {body ? <AppText style={{ fontSize: 12, lineHeight: 20, color: bodyInk }}>{body}</AppText> : null}
        <View style={{ minHeight: 48, justifyContent: 'center', borderTopWidth: 1, borderColor: line }}>
          <DateText value={createdAt} style={{ fontSize: 12, color: bodyInk }} />
        </View>
      </Pressable>
      {linkUrl || page ? (
        // Outside the pressable row, so that the arrow doesn't mark the announcement as read.
        <View style={{ position: 'absolute', bottom: 4, end: 8 }}>
          <IconButton
            icon={isRtl() ? 'chevron-left' : 'chevron-right'}
            ink={titleInk}
            label={[t('VIEW'), title].filter(Boolean).join(' ')}
            onPress={onOpen}
          />
        </View>
      ) : null}
    </Card>
  );
});
