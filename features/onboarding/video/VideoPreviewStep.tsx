/*
 * Plays the recorded film once and sends it when it is accepted. Sending has two stages: the file
 * is uploaded and yields an id, and that id is then attached to the request. `playing` is the one
 * state shared with the player, which turns its changes into play, pause and seek.
 */
import { useEffect, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { uploadOnboardingVideo } from '@/api/onboarding';
import { useVideo } from '@/core/platform/pictures/video';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { refusalOf, uploadPaper, useSending } from '@/features/onboarding/ownFiles';
import { StepPage } from '@/features/onboarding/StepPage';
import type { StepProps } from '@/features/onboarding/stepProps';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { filmFile } from './filmFile';

interface VideoPreviewStepProps extends StepProps {
  /**
   * May be empty, in which case the frame shows a message instead of the player and accepting
   * sends nothing.
   */
  videoUri: string;
  /** To the beginning: with a new code and a new film. */
  onRetry: () => void;
}

/** Shows the film, and sends it when the applicant accepts it. */
export function VideoPreviewStep({ requestId, videoUri, onComplete, onRetry, onGoBack }: VideoPreviewStepProps) {
  const { t } = useTranslation();
  // Bounds the film's height below. A window of 390 by 844 gives the smaller of 636.4 and 506.4,
  // so the film is 506.4 high and, at 9:16, about 285 wide.
  const window = useWindowDimensions();
  // Starts as 'on', so the film plays without a press. The end sets 'over' and accepting sets
  // 'paused'; nothing sets it back to 'on'.
  const [playing, setPlaying] = useState<Playing>('on');
  const { isBusy, send } = useSending('UPLOAD_FAILED');
  const handleAccept = () =>
    send(async () => {
      if (!videoUri) {
        ToastItAlert(t('NO_VIDEO_AVAILABLE'));
        return;
      }
      // Keeps the film from playing on during the upload. If it was already over, it simply stays
      // at its beginning.
      setPlaying('paused');
      const videoId = await uploadPaper(await filmFile(videoUri));
      // Without an id there is nothing to attach to the request, so the second call is skipped.
      if (!videoId) {
        ToastItAlert(t('UPLOAD_FAILED'));
        return;
      }
      // The id lives only within this call, so accepting again after a refusal uploads the file
      // anew.
      const reply = await uploadOnboardingVideo(requestId, videoId);
      if (reply?.success) onComplete();
      else ToastItAlert(t(refusalOf(reply)));
    });
  // Leaves room for the buttons and the text.
  const height = Math.min((window.width - 32) * (16 / 9), window.height * 0.6);
  return (
    <StepPage
      title={t('VIDEO_PREVIEW')}
      onGoBack={onGoBack}
      isBusy={isBusy}
      footer={
        <ButtonRow style={{ flex: 1 }}>
          <SecondaryButton title={t('RETRY')} onPress={onRetry} />
          <PrimaryButton title={t('ACCEPT')} isLoading={isBusy} onPress={() => void handleAccept()} />
        </ButtonRow>
      }
    >
      <View
        style={{
          height,
          aspectRatio: 9 / 16,
          alignSelf: 'center',
          justifyContent: 'center',
          overflow: 'hidden',
          borderRadius: 12,
          backgroundColor: 'black',
        }}
      >
        {videoUri ? (
          <PlayedFilm address={videoUri} playing={playing} onEnd={() => setPlaying('over')} />
        ) : (
          <AppText style={{ fontSize: 14, textAlign: 'center', color: 'white' }}>{t('NO_VIDEO_AVAILABLE')}</AppText>
        )}
      </View>
      <AppText style={{ fontSize: 14, lineHeight: 24, textAlign: 'center' }}>{t('VIDEO_PREVIEW_DESCRIPTION')}</AppText>
    </StepPage>
  );
}

type Playing = 'on' | 'paused' | 'over';

/** The film with a bar that shows how far it is. At its end it is back at the beginning. */
function PlayedFilm({ address, playing, onEnd }: { address: string; playing: Playing; onEnd: () => void }) {
  const video = useVideo(address, onEnd);
  const follow = useLatestCallback((now: Playing) => {
    if (now === 'on') video.play();
    else video.pause();
    // Comes after the pause, so the film rests on its first picture instead of running again.
    if (now === 'over') video.seek(0);
  });
  useEffect(() => follow(playing), [playing, follow]);
  // The duration can still be 0 before the film has loaded, and dividing by it would give no valid
  // width. At 7.5 of 30 seconds the result is 0.25, a bar of 25%.
  const progress = video.duration ? video.time / video.duration : 0;
  return (
    <>
      {video.draw('contain')}
      <View style={{ position: 'absolute', bottom: 0, start: 0, end: 0, height: 4 }}>
        <View style={{ width: `${progress * 100}%`, height: 4, backgroundColor: Palette.primary }} />
      </View>
    </>
  );
}
