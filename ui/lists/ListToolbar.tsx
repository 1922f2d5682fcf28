import { useRef, type ReactNode, type Ref } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SearchInput } from '@/ui/fields/SearchInput';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { CountBadge } from './CountBadge';
import type { ListSearch } from './useListSearch';

interface ListToolbarProps {
  search?: ListSearch;
  /** Says in the search box what it looks for. */
  searchPlaceholder?: string;
  /** Opens the filters. */
  onFilter?: () => void;
  /** How many filters are in force. */
  filterCount?: number;
  /** Opens the choice of the order. */
  onSort?: () => void;
  /** The order at hand, already translated. */
  sortLabel?: string;
  /** Further buttons. */
  children?: ReactNode;
}

/** What narrows and orders a list, above its rows: only what is given is there. The search box takes the whole row. */
export const ListToolbar = observer(function ListToolbar({
  search,
  searchPlaceholder,
  onFilter,
  filterCount = 0,
  onSort,
  sortLabel,
  children,
}: ListToolbarProps) {
  const { t } = useTranslation();
  const searchButton = useRef<View>(null);
  const close = () => {
    search?.close();
    // The keyboard goes on where the search began.
    setTimeout(() => searchButton.current?.focus());
  };
  const row = { minHeight: 64, paddingHorizontal: 16, paddingVertical: 8 } as const;
  if (search?.isOpen) {
    return (
      <View style={row}>
        <SearchInput
          value={search.text}
          onChangeText={search.setText}
          placeholder={searchPlaceholder}
          accessibilityLabel={searchPlaceholder ?? t('SEARCH')}
          isFocusedByParent
          handleClose={close}
        />
      </View>
    );
  }
  return (
    <View style={[row, { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 }]}>
      {search ? <ToolButton ref={searchButton} icon="search" label={t('SEARCH')} onPress={search.open} /> : null}
      {onFilter ? (
        <ToolButton icon="filter" label={t('filter')} text={t('filter')} count={filterCount} onPress={onFilter} />
      ) : null}
      {onSort ? (
        <ToolButton
          endIcon="chevron-down"
          label={t('SORT_ORDER')}
          text={sortLabel ?? t('SORT_ORDER')}
          onPress={onSort}
        />
      ) : null}
      {children}
    </View>
  );
});

interface ToolButtonProps {
  ref?: Ref<View>;
  onPress: () => void;
  /** What a screen reader says before the text. */
  label: string;
  icon?: IconName;
  text?: string;
  count?: number;
  endIcon?: IconName;
  /** It shows or hides something below, which shows now or doesn't. */
  isExpanded?: boolean;
}

/** A button of a list's toolbar. */
export const ToolButton = observer(function ToolButton({
  ref,
  onPress,
  label,
  icon,
  text,
  count = 0,
  endIcon,
  isExpanded,
}: ToolButtonProps) {
  const { border } = preferencesStore.NEWCOLORS;
  const spoken = [label, text !== label && text, count > 0 && count].filter(Boolean).join(', ');
  return (
    <Pressable
      ref={ref}
      accessibilityRole="button"
      accessibilityLabel={spoken}
      aria-expanded={isExpanded}
      onPress={onPress}
      style={({ pressed }) => [
        {
          minWidth: 48,
          height: 48,
          flexShrink: 1,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'center',
          gap: 6,
          paddingHorizontal: text ? 10 : 0,
          borderWidth: 1,
          borderRadius: 10,
          borderColor: border,
        },
        pressed && { opacity: 0.3 },
      ]}
    >
      {icon ? <AppIcon name={icon} size={20} /> : null}
      {text ? (
        <AppText numberOfLines={1} style={{ flexShrink: 1 }}>
          {text}
        </AppText>
      ) : null}
      {count > 0 ? <CountBadge count={count} size={24} /> : null}
      {endIcon ? <AppIcon name={endIcon} size={16} /> : null}
    </Pressable>
  );
});
