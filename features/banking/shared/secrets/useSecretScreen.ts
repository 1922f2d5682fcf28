import { useCallback } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { allowAndroidShare, forbidAndroidShare } from '@/ui/pages/screenCapture';

/** How many secret screens are in front: for a moment there are two, when one leads to the next. */
let inFront = 0;

/** Keeps pictures and recordings of this screen from being taken while it is in front. */
export function useSecretScreen(isSecret = true): void {
  useFocusEffect(
    useCallback(() => {
      if (!isSecret) return undefined;
      inFront += 1;
      forbidAndroidShare();
      return () => {
        inFront -= 1;
        if (!inFront) allowAndroidShare();
      };
    }, [isSecret]),
  );
}
