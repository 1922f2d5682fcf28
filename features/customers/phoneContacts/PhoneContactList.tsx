/*
 * Sorts the entries by name, narrows them by the search text and draws each as a pressable row
 * with its initial on a coloured badge. Sorting depends on the entries alone and is remembered,
 * while the filter runs on each render. The parent owns the choice: a press only reports the
 * entry, and selectedId comes back to mark the row.
 */
import { useMemo, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Keyboard, Pressable } from 'react-native';
import type { PhoneContact } from '@/core/platform/contacts';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Badge } from '@/ui/icons/Badge';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { initialOf } from '@/ui/text/initialOf';
import { searchFor } from '@/ui/text/matchesSearch';

interface PhoneContactListProps {
  /** Nothing while they are on their way. */
  contacts: readonly PhoneContact[] | undefined;
  /**
   * Compared with the name and all the phone numbers of an entry.
   */
  search: string;
  /** Drawn as chosen. */
  selectedId?: string;
  onPress: (contact: PhoneContact) => void;
}

/** Any light colour, on which dark letters can be read. */
const generateLightColorHex = () =>
  `#${[0, 1, 2].map(() => Math.floor((1 + Math.random()) * 128).toString(16)).join('')}`;

/**
 * Ignores case and compares by character codes, not by the rules of a language. A missing name
 * counts as empty and comes first. Equal names give Number(false), which is 0, so they keep their
 * order.
 */
const byName = ({ name = '' }: PhoneContact, { name: other = '' }: PhoneContact) => {
  const [first, second] = [name.toLowerCase(), other.toLowerCase()];
  return first < second ? -1 : Number(first > second);
};

/** The entries of the phone's address book whose names or numbers hold what is searched. */
export const PhoneContactList = observer(function PhoneContactList({
  contacts,
  search,
  selectedId,
  onPress,
}: PhoneContactListProps) {
  const { t } = useTranslation();
  // Read inside the observer, so a change of the theme draws the list anew.
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  const chosen = isDarkmode ? Palette.neutralDarker : Palette.primaryLighter;
  // Remembers each row's colour, as the list draws rows anew when they come back into view.
  const [colours] = useState(() => new Map<string, string>());
  const colourOf = (id: string) => {
    // Each of the three channels lies between 128 and 255 and so has exactly two hex digits: a
    // random 0.5 gives 192, which is c0.
    const colour = colours.get(id) ?? generateLightColorHex();
    colours.set(id, colour);
    return colour;
  };
  // Sorts a copy, as sort works in place and the array belongs to the parent.
  const sorted = useMemo(() => [...(contacts ?? [])].sort(byName), [contacts]);
  const isFound = searchFor(search);
  return (
    <List
      data={sorted.filter(({ name, phoneNumbers }) =>
        isFound(name, ...(phoneNumbers ?? []).map(({ number }) => number)),
      )}
      isLoading={!contacts}
      extraData={selectedId}
      keyExtractor={({ id }) => id}
      emptyState={<EmptyList title={t('No contacts found')} />}
      contentContainerStyle={{ padding: 16 }}
      renderItem={({ item }) => (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={item.name}
          aria-selected={item.id === selectedId}
          onPress={() => {
            Keyboard.dismiss();
            onPress(item);
          }}
          style={({ pressed }) => ({
            minHeight: 56,
            flexDirection: 'row',
            alignItems: 'center',
            gap: 12,
            paddingHorizontal: 12,
            paddingVertical: 8,
            borderBottomWidth: 1,
            borderColor: NEWCOLORS.border,
            backgroundColor: item.id === selectedId ? chosen : undefined,
            opacity: pressed ? 0.5 : 1,
          })}
        >
          <Badge size={40} fill={colourOf(item.id)} aria-hidden>
            <AppText style={{ fontSize: 16, fontWeight: '700', color: Palette.neutralDarkest }}>
              {initialOf(item.name)}
            </AppText>
          </Badge>
          <AppText numberOfLines={1} style={{ flex: 1, fontSize: 14 }}>
            {item.name}
          </AppText>
        </Pressable>
      )}
    />
  );
});
