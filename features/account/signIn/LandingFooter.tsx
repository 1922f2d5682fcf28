/*
 * Draws the lower panel of the landing page from a slide number that the parent owns. Swipes and
 * taps on the marks go back to the parent, which answers with a new `slide`; the texts and the
 * highlighted mark follow from it. The same `opacity` drives the picture and the texts, so both
 * vanish and return together.
 */
import { observer } from 'mobx-react-lite';
import { Animated, Pressable, View, type GestureResponderHandlers, type TextStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useInsets } from '@/ui/look/useInsets';
import { AppText } from '@/ui/text/AppText';
import { FittedText } from '@/ui/text/FittedText';

/**
 * The least height is two lines of 24, so a description of one line doesn't make the panel shrink
 * and the picture above it jump.
 */
const descriptionStyle: TextStyle = { maxWidth: 280, minHeight: 48, fontSize: 14, lineHeight: 24, textAlign: 'center' };
/** For browsers what `textBreakStrategy` is for Android: no single word is left over for the last line. */
const evenLines = { textWrap: 'balance' } as TextStyle;

interface LandingFooterProps {
  /**
   * Counted from 0; it must be an index of `texts`, or taking the pair apart below throws.
   */
  slide: number;
  /** Fades the texts with the picture. */
  opacity: Animated.Value;
  /**
   * Spread over the texts and the row of marks, so a swipe may begin on either.
   */
  swipe: GestureResponderHandlers;
  onChoose: (slide: number) => void;
  onStart: () => void;
}

/** What the current slide says, which one it is, and the button that begins. */
export const LandingFooter = observer(function LandingFooter({
  slide,
  opacity,
  swipe,
  onChoose,
  onStart,
}: LandingFooterProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  // Added to the padding below the button: an inset of 34 gives 24 + 34 = 58.
  const { bottom } = useInsets();
  // In the order of the pictures in `LandingScreen`, and as many, since one index picks from both
  // lists. The titles also serve as React keys, so no two may be alike.
  const texts = [
    [t('ONBOARDING_SLIDE_1_TITLE'), t('ONBOARDING_SLIDE_1_DESC')],
    [t('ONBOARDING_SLIDE_2_TITLE'), t('ONBOARDING_SLIDE_2_DESC')],
    [t('ONBOARDING_SLIDE_3_TITLE'), t('ONBOARDING_SLIDE_3_DESC')],
    [t('ONBOARDING_SLIDE_4_TITLE'), t('ONBOARDING_SLIDE_4_DESC')],
    [t('ONBOARDING_SLIDE_5_TITLE'), t('ONBOARDING_SLIDE_5_DESC')],
  ];
  const [title, description] = texts[slide];
  return (
    <View
      style={{
        borderTopStartRadius: 28,
        borderTopEndRadius: 28,
        backgroundColor: NEWCOLORS.major,
        paddingTop: 32,
        paddingHorizontal: 24,
        paddingBottom: 24 + bottom,
        alignItems: 'center',
      }}
    >
      <Animated.View {...swipe} style={{ width: '100%', alignItems: 'center', gap: 8, opacity, userSelect: 'none' }}>
        <FittedText accessibilityRole="header" style={{ fontSize: 22, fontWeight: '900', textAlign: 'center' }}>
          {title}
        </FittedText>
        <AppText textBreakStrategy="balanced" style={[descriptionStyle, evenLines]}>
          {description}
        </AppText>
      </Animated.View>
      <View {...swipe} style={{ flexDirection: 'row', marginVertical: 8 }}>
        {texts.map(([name], index) => (
          <Pressable
            key={name}
            accessibilityRole="button"
            accessibilityLabel={`${t('ONBOARDING_SLIDE')} ${index + 1}`}
            aria-current={index === slide}
            onPress={() => onChoose(index)}
            style={{ width: 44, height: 44, alignItems: 'center', justifyContent: 'center' }}
          >
            <View
              style={{
                width: 32,
                height: 6,
                borderRadius: 3,
                backgroundColor: index === slide ? NEWCOLORS.minor : NEWCOLORS.neutralLightest,
              }}
            />
          </Pressable>
        ))}
      </View>
      <PrimaryButton title={t('START')} onPress={onStart} style={{ maxWidth: 400 }} />
    </View>
  );
});
