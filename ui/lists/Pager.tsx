/*
 * Shows the place among several pages, between a button back and one forward. It keeps no page
 * itself: a press hands the neighbouring index to `setPage`, and the display moves once the owner
 * passes a new `page`.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';

interface PagerProps {
  /** Counted from 0. */
  page: number;
  /**
   * A count, not the last index: with 3 pages, `page` runs from 0 to 2.
   */
  totalPages: number;
  setPage: (page: number) => void;
}

/** Leads from page to page, where there are several. */
export const Pager = observer(function Pager({ page, totalPages, setPage }: PagerProps) {
  // Covers 0 as well.
  if (totalPages < 2) return null;
  // Page 0 of 3 reads 1/3; at page 2, `2 >= 3 - 1` deactivates the way forward, as does a page
  // beyond the end.
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 }}>
      <View style={{ flex: 1 }}>
        <SecondaryButton title={t('PREV')} deactive={page === 0} onPress={() => setPage(page - 1)} />
      </View>
      <View
        style={{
          minWidth: 48,
          height: 48,
          alignItems: 'center',
          justifyContent: 'center',
          paddingHorizontal: 8,
          borderWidth: 1,
          borderRadius: 24,
          borderColor: preferencesStore.NEWCOLORS.border,
        }}
      >
        <AppText style={{ fontSize: 14, fontWeight: '500' }}>{leftToRightText(`${page + 1}/${totalPages}`)}</AppText>
      </View>
      <View style={{ flex: 1 }}>
        <PrimaryButton title={t('NEXT_PAGE')} deactive={page >= totalPages - 1} onPress={() => setPage(page + 1)} />
      </View>
    </View>
  );
});
