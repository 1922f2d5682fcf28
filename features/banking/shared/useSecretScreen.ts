import { useCallback } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { allowAndroidShare, forbidAndroidShare } from '@/ui/pages/screenCapture';

/** Keeps pictures and recordings of this screen from being taken while it is in front. */
export function useSecretScreen(): void {
  useFocusEffect(
    useCallback(() => {
      forbidAndroidShare();
      return allowAndroidShare;
    }, []),
  );
}
