/*
 * Draws the parts of a checklist that tells how far something has come: a ticked or empty row,
 * grey rows for the wait, and a picture above. Nothing here keeps state of its own: the caller
 * says what is done and how many rows to hold open. Titles come in as text keys and are translated
 * while drawing.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';
import { Skeleton } from '@/ui/waiting/Skeleton';

/** A step of the way, done or not. */
export const Step = observer(function Step({ title, isDone }: { title: TextKey; isDone: boolean }) {
  // A screen reader meets the row as one checkbox: `accessible` joins the mark and the text, and
  // `aria-readonly` tells that it can't be ticked by hand.
  const { t } = useTranslation();
  // The empty mark is 24 wide with a radius of 12, half of that, which makes it a circle.
  return (
    <View
      accessible
      accessibilityRole="checkbox"
      aria-checked={isDone}
      aria-readonly
      accessibilityLabel={t(title)}
      style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}
    >
      {isDone ? (
        <AppIcon name="check-circle" ink={Palette.primaryDark} />
      ) : (
        <View
          style={{
            width: 24,
            height: 24,
            borderWidth: 1,
            borderRadius: 12,
            borderColor: preferencesStore.NEWCOLORS.border,
          }}
        />
      )}
      <AppText style={{ flex: 1, fontSize: 14 }}>{t(title)}</AppText>
    </View>
  );
});

/** Holds the place of the steps while it is being asked how far the user is. */
export function StepSkeletons({ count }: { count: number }) {
  // Positions are enough as keys, since the rows are alike and hold no state here: a count of 4
  // gives the keys 0 to 3.
  const { t } = useTranslation();
  return (
    <View accessibilityRole="progressbar" accessibilityLabel={t('LOADING')} aria-busy style={{ gap: 16 }}>
      {Array.from({ length: count }, (_, place) => (
        <Skeleton key={place} width="100%" height={24} />
      ))}
    </View>
  );
}

/** Stands above the steps. */
export function WayPicture() {
  // The height follows from the width through `aspectRatio`, which gives the picture inside, with
  // its `flex: 1`, a square to fill.
  return (
    <View aria-hidden style={{ alignSelf: 'center', width: '65%', aspectRatio: 1 }}>
      <Picture source={require('@/assets/images/open-bank-account.svg')} contentFit="contain" style={{ flex: 1 }} />
    </View>
  );
}
