import { useEffect, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, useWindowDimensions, View } from 'react-native';
import type { Expense } from '@/api/expenses';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import { useExpenseNavigation } from '@/features/expenses/useExpenseNavigation';
import { storedFileAddress } from '@/ui/files/storedFiles';
import { AppIcon } from '@/ui/icons/AppIcon';
import { LoopingSlides, slideOf } from '@/ui/lists/carousels/LoopingSlides';
import { useLoopingPages } from '@/ui/lists/carousels/useLoopingPages';
import { Picture } from '@/ui/look/Picture';
import { useInert } from '@/ui/look/useInert';
import { AppText } from '@/ui/text/AppText';

const ASPECT_RATIO = 328 / 200;
/** The neighbours stand this much nearer than a whole page, a little smaller, and look out beside the one in front. */
const OFFSET = 50;
const SCALE = 0.9;
const MARGIN = 20;
const TURNING_MS = 1000;
const REST_MS = 3000;

/** The pictures of a record, under its labels. */
export const ExpenseAttachmentCarousel = observer(function ExpenseAttachmentCarousel({
  expense,
}: {
  expense: Expense;
}) {
  const { attachments = [], labels = [] } = expense;
  const width = useWindowDimensions().width - 40;
  return (
    <View style={{ alignSelf: 'center', width }}>
      {attachments.length ? <Pictures references={attachments} width={width} /> : <NoPicture />}
      <View
        style={{
          position: 'absolute',
          top: 8,
          start: 8,
          end: 8,
          flexDirection: 'row',
          flexWrap: 'wrap',
          justifyContent: 'flex-end',
          gap: 4,
          pointerEvents: 'none',
        }}
      >
        {labels.map(({ _id, name }) => (
          <View
            key={_id}
            style={{
              maxWidth: '100%',
              paddingHorizontal: 10,
              paddingVertical: 4,
              borderRadius: 12,
              backgroundColor: '#000000b3',
            }}
          >
            <AppText numberOfLines={1} style={{ fontSize: 12, color: 'white' }}>
              {name}
            </AppText>
          </View>
        ))}
      </View>
    </View>
  );
});

const Panel = observer(function Panel({ children }: { children: ReactNode }) {
  return (
    <View
      style={{
        width: '100%',
        aspectRatio: ASPECT_RATIO,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: 16,
        backgroundColor: preferencesStore.NEWCOLORS.lightLandlingGreen,
      }}
    >
      {children}
    </View>
  );
});

/** Stands for a record without pictures, or for one that can't be had. */
function NoPicture() {
  const { kind } = useExpense();
  return (
    <Panel>
      <AppIcon name={kind.icon} size={48} isBlack />
    </Panel>
  );
}

function Pictures({ references, width }: { references: string[]; width: number }) {
  const { kind } = useExpense();
  const navigation = useExpenseNavigation();
  const { length: count } = references;
  // They come from the side where a line ends.
  const step = (width - OFFSET) * (isRtl() ? -1 : 1);
  const pages = useLoopingPages(step, count > 1, TURNING_MS);

  useEffect(() => {
    if (!kind.picturesTurn || count < 2) return undefined;
    const timer = setInterval(() => {
      if (navigation.isFocused()) pages.turnOn();
    }, REST_MS);
    return () => clearInterval(timer);
  }, [kind, count, navigation, pages]);

  return (
    <>
      <LoopingSlides
        pages={pages}
        step={step}
        count={count}
        width={width}
        height={width / ASPECT_RATIO}
        scale={SCALE}
        renderSlide={(index, _place, isInFront) => (
          <StoredPicture
            address={storedFileAddress(references[index])}
            isInFront={isInFront}
            margin={count > 1 ? MARGIN : 0}
          />
        )}
      />
      {count > 1 ? <Bars count={count} current={slideOf(pages.page, count)} onPress={pages.turnOn} /> : null}
    </>
  );
}

interface StoredPictureProps {
  address: string;
  /** The others are only seen: neither the keyboard nor a screen reader gets there. */
  isInFront: boolean;
  margin: number;
}

function StoredPicture({ address, isInFront, margin }: StoredPictureProps) {
  const { t } = useTranslation();
  const navigation = useExpenseNavigation();
  const inert = useInert(!isInFront);
  return (
    <View {...inert} style={{ flex: 1, paddingHorizontal: margin }}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('image')}
        onPress={() => navigation.navigate('AttachmentViewerScreen', { attachmentUrl: address })}
        style={{ flex: 1, borderRadius: 16, overflow: 'hidden' }}
      >
        <Picture
          source={address}
          contentFit="cover"
          fallback={<NoPicture />}
          style={{ width: '100%', height: '100%' }}
        />
      </Pressable>
    </View>
  );
}

/** A bar for each picture. A press turns to the next one, for those who can't swipe. */
const Bars = observer(function Bars({
  count,
  current,
  onPress,
}: {
  count: number;
  current: number;
  onPress: () => void;
}) {
  const { t } = useTranslation();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${t('NEXT_PAGE')} (${current + 1}/${count})`}
      onPress={onPress}
      style={{
        position: 'absolute',
        bottom: 0,
        alignSelf: 'center',
        minWidth: 44,
        height: 44,
        justifyContent: 'center',
      }}
    >
      <View style={{ flexDirection: 'row', gap: 4, padding: 6, borderRadius: 10, backgroundColor: '#0000004f' }}>
        {Array.from({ length: count }, (_, index) => (
          <View
            key={index}
            style={{
              width: 20,
              height: 4,
              borderRadius: 2,
              backgroundColor: index === current ? preferencesStore.NEWCOLORS.primary : 'white',
            }}
          />
        ))}
      </View>
    </Pressable>
  );
});
