/*
 * Keeps the number of the current slide and changes it in three ways: a timer, a swipe, or a tap
 * on a mark in the footer. The timer and the swipe go through `fadeTo`, while a tap sets the slide
 * directly. The pictures lie on top of each other with one visible, and the sign-in page is loaded
 * ahead in the background.
 */
import { useCallback, useEffect, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { Animated, PanResponder, Platform, StyleSheet } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { LoginScreen } from '@/features/account/loginScreen';
import type { LoginRoutes } from '@/features/account/LoginStacks';
import { Picture } from '@/ui/look/Picture';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { GreenGround } from './GreenGround';
import { LandingFooter } from './LandingFooter';

const pictures: number[] = [
  require('@/assets/images/onBoarding/slide01.svg'),
  require('@/assets/images/onBoarding/slide02.svg'),
  require('@/assets/images/onBoarding/slide03.svg'),
  require('@/assets/images/onBoarding/slide04.svg'),
  require('@/assets/images/onBoarding/slide05.svg'),
];

const REST_MS = 10_000;
const FADE_MS = 150;
const PRELOAD_DELAY_MS = 1000;
const SWIPE = 50;
const LAST = pictures.length - 1;

/** The first screen of all: what Pelora does, in five slides, and the way in. */
export function LandingScreen() {
  const navigation = useNavigation<StackNavigation<LoginRoutes>>();
  const [slide, setSlide] = useState(0);
  // Made once and kept, so that a new render doesn't break off a running fade.
  const [opacity] = useState(() => new Animated.Value(1));

  const fadeTo = useCallback(
    (next: number) => {
      // Browsers have no native animation driver, so there the fade runs in JavaScript.
      const fade = (toValue: number) =>
        Animated.timing(opacity, { toValue, duration: FADE_MS, useNativeDriver: Platform.OS !== 'web' });
      // The slide changes only in the callback, when nothing is visible, so the swap itself isn't
      // seen.
      fade(0).start(() => {
        setSlide(next);
        fade(1).start();
      });
    },
    [opacity],
  );

  useEffect(() => {
    // Each change of slide starts the ten seconds afresh, also after a swipe or a tap. After the
    // last slide, 4, comes 0 again.
    const timer = setTimeout(() => fadeTo(slide < LAST ? slide + 1 : 0), REST_MS);
    return () => clearTimeout(timer);
  }, [slide, fadeTo]);

  useEffect(() => {
    // While the user reads, the next screen is fetched.
    const timer = setTimeout(() => void LoginScreen.preload().catch(() => undefined), PRELOAD_DELAY_MS);
    // Whoever leaves within the first second doesn't start the loading from here.
    return () => clearTimeout(timer);
  }, []);

  // Made anew at each render, so that the release handler compares with the slide now shown.
  const swipe = PanResponder.create({
    // Claims the touch only after more than 10 points, mostly sideways, which leaves plain taps to
    // the marks.
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 10 && Math.abs(dx) > Math.abs(dy),
    onPanResponderRelease: (_, { dx }) => {
      // The next one is pulled in from where the lines of the text end.
      const forward = isRtl() ? dx : -dx;
      // From left to right, a `dx` of -60 gives 60 and goes on; from right to left, 60 does.
      // Unlike the timer, a swipe stops at both ends.
      if (forward > SWIPE && slide < LAST) fadeTo(slide + 1);
      if (forward < -SWIPE && slide > 0) fadeTo(slide - 1);
    },
  }).panHandlers;

  return (
    <GreenGround>
      <Animated.View {...swipe} aria-hidden style={{ flex: 1, margin: 24, opacity }}>
        {pictures.map((picture, index) => (
          <Picture
            key={index}
            source={picture}
            contentFit="contain"
            // A browser would drag the picture away instead of the slide.
            pointerEvents="none"
            style={[StyleSheet.absoluteFill, { opacity: index === slide ? 1 : 0 }]}
          />
        ))}
      </Animated.View>
      <LandingFooter
        slide={slide}
        opacity={opacity}
        swipe={swipe}
        onChoose={setSlide}
        onStart={() => navigation.navigate('LoginScreen')}
      />
    </GreenGround>
  );
}
