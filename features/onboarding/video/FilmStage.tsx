/*
 * Lays the controls of a recording over the front camera's picture: a bar with the countdown, the
 * sentence to read and the finish button. The camera reports that it is ready, `useFilm` then
 * starts the recording by itself, and its `startTime` brings up the red dot and the countdown. The
 * finish button stops the camera, and the film goes to `onComplete` once it has arrived. If the
 * time runs out first, the stage goes back without a film.
 */
import { Pressable, View } from 'react-native';
import { CameraStage } from '@/core/platform/pictures/CameraStage';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CountdownTimer } from '@/features/account/shared/CountdownTimer';
import { IconButton } from '@/ui/buttons/IconButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { FILM, SECONDS_TO_READ, useFilm } from './useFilm';

interface FilmStageProps {
  sentence: string;
  /**
   * Belongs to the parent, so a film outlives this stage when it is unmounted. With an address
   * already here, `useFilm` starts no second recording.
   */
  videoUri: string | undefined;
  setVideoUri: (uri: string) => void;
  onComplete: (videoUri: string) => void;
  onGoBack: () => void;
}

/** The front camera's picture with all that the applicant needs while it films. */
export function FilmStage({ sentence, videoUri, setVideoUri, onComplete, onGoBack }: FilmStageProps) {
  const { t } = useTranslation();
  // The `camera` ref has to reach `CameraStage` below, as `useFilm` starts and stops the recording
  // through it and does nothing without it.
  const { camera, startTime, onReady, finish, isRunning } = useFilm({ videoUri, setVideoUri, onComplete });
  // Stays true after the finish button is pressed, until the film has arrived or the recording has
  // failed.
  const isRecording = startTime !== undefined;
  // While filming, finishing stops the camera; afterwards it hands on the film that is already
  // there. With neither, as in the moment before the recording starts, there is nothing to finish
  // and the button is disabled.
  const canFinish = isRecording || videoUri !== undefined;
  const handleTimeUp = () => {
    // The countdown is still mounted while a finished film is on its way. If the applicant
    // finishes at second 29 and the film arrives after second 30, this check keeps the late
    // callback from going back and dropping that film.
    if (!isRunning()) return;
    ToastItAlert(t('VIDEO_TIME_UP'));
    // Going back unmounts the stage, and the cleanup in `useFilm` then stops the camera and
    // deletes the film when it arrives.
    onGoBack();
  };
  return (
    <>
      <CameraStage
        ref={camera}
        facing="front"
        ratio="16:9"
        film={FILM}
        onReady={onReady}
        onUnavailable={() => ToastItAlert(t('VIDEO_RECORDING_ERROR'))}
      />
      <View style={{ position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, justifyContent: 'space-between' }}>
        <View style={{ gap: 12 }}>
          <View
            style={{
              height: 64,
              flexDirection: 'row',
              alignItems: 'center',
              justifyContent: 'space-between',
              paddingHorizontal: 12,
              backgroundColor: 'rgba(0,0,0,0.6)',
            }}
          >
            <IconButton icon="close-circle" size={32} color="white" label={t('CLOSE')} onPress={onGoBack} />
            {isRecording ? (
              <>
                <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
                  <View style={{ width: 12, height: 12, borderRadius: 6, backgroundColor: Palette.error }} />
                  <AppText style={{ fontSize: 14, color: 'white' }}>{t('RECORDING')}</AppText>
                </View>
                <Badge size={44} style={{ borderWidth: 2, borderColor: 'white' }}>
                  <CountdownTimer
                    seconds={SECONDS_TO_READ}
                    startTime={startTime}
                    callback={handleTimeUp}
                    textStyle={{ fontSize: 16 }}
                    showOnlySeconds
                  />
                </Badge>
              </>
            ) : null}
          </View>
          <AppText
            style={{
              marginHorizontal: 16,
              padding: 8,
              borderRadius: 8,
              fontSize: 14,
              textAlign: 'center',
              color: 'white',
              backgroundColor: 'rgba(0,0,0,0.4)',
            }}
          >
            {t('VIDEO_READ_TEXT_PLACEHOLDER')}
          </AppText>
        </View>
        <View style={{ alignItems: 'center', gap: 16, padding: 16 }}>
          <AppText
            style={{
              width: '100%',
              padding: 16,
              borderRadius: 12,
              fontSize: 16,
              lineHeight: 30,
              textAlign: 'center',
              writingDirection: 'rtl',
              color: 'white',
              backgroundColor: 'rgba(0,0,0,0.7)',
            }}
          >
            {sentence}
          </AppText>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={t('FINISH_RECORDING')}
            disabled={!canFinish}
            onPress={finish}
            style={({ pressed }) => ({
              width: 72,
              height: 72,
              borderRadius: 36,
              alignItems: 'center',
              justifyContent: 'center',
              backgroundColor: 'white',
              opacity: pressed || !canFinish ? 0.5 : 1,
            })}
          >
            <AppIcon name="check-circle" size={48} isBlack />
          </Pressable>
        </View>
      </View>
    </>
  );
}
