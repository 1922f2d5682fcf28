/*
 * Gets the camera and microphone permissions before it films, then shows the film stage in the
 * largest 9:16 area that fits the window. `allowed` decides what is drawn: a waiting text while it
 * is undefined, the request for permission while one is missing, the stage when both are there.
 * The film's address is kept here and not in the stage.
 */
import { useEffect, useState } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { StatusBar, useWindowDimensions, View } from 'react-native';
import type { OnboardingPersonalInfo } from '@/api/onboarding';
import { askForCameraAndMicrophone } from '@/core/platform/pictures/CameraStage';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CameraPermission } from '@/features/onboarding/CameraPermission';
import type { StepProps } from '@/features/onboarding/stepProps';
import { IconButton } from '@/ui/buttons/IconButton';
import { useInsets } from '@/ui/look/useInsets';
import { AppText } from '@/ui/text/AppText';
import { FilmStage } from './FilmStage';
import { sentenceToRead } from './sentenceToRead';

interface VideoRecordingStepProps extends Omit<StepProps<string>, 'requestId'> {
  personalInfo?: Partial<OnboardingPersonalInfo>;
  /**
   * Read aloud as part of the sentence, so it has to be the code generated for this request.
   */
  verificationCode: string;
}

/** Films the applicant, who reads a sentence aloud. It begins by itself, and hands on the film's address. */
export function VideoRecordingStep({ personalInfo, verificationCode, onComplete, onGoBack }: VideoRecordingStepProps) {
  const { t } = useTranslation();
  const insets = useInsets();
  const window = useWindowDimensions();
  // Losing focus unmounts the stage, which also drops a recording in progress.
  const isFocused = useIsFocused();
  // Undefined means that the answer isn't known yet, which differs from a refusal, where the
  // object exists with a false in it.
  const [allowed, setAllowed] = useState<{ camera: boolean; microphone: boolean }>();
  // Held above the stage because the stage is unmounted without focus. When the applicant returns,
  // the film is still there to hand on and no new recording begins.
  const [videoUri, setVideoUri] = useState<string>();
  // Asks again after `allowed` was reset.
  useEffect(() => {
    // An answer of any kind is an object, so a refusal doesn't ask again by itself.
    if (!allowed) void askForCameraAndMicrophone().then(setAllowed);
  }, [allowed]);

  const ground = { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'black' } as const;

  if (allowed?.camera && allowed.microphone) {
    // A window of 390 by 844 gives the full width and a height of 693.3. One of 844 by 390 is
    // bound by its height: 219.4 wide and 390 high.
    const width = Math.min(window.width, (window.height * 9) / 16);
    return (
      <View style={ground}>
        <StatusBar barStyle="light-content" />
        <View style={{ width, height: (width * 16) / 9 }}>
          {/* The camera is off while another screen covers this one. */}
          {isFocused ? (
            <FilmStage
              sentence={sentenceToRead(personalInfo, verificationCode)}
              videoUri={videoUri}
              setVideoUri={setVideoUri}
              onComplete={onComplete}
              onGoBack={onGoBack}
            />
          ) : null}
        </View>
      </View>
    );
  }
  // Names just what is refused: with the camera allowed only the microphone is asked for, and the
  // reverse. The last case covers both, and is also the value while the answer is pending, when it
  // isn't shown.
  const missing = allowed?.camera
    ? 'MICROPHONE_PERMISSION_REQUIRED'
    : allowed?.microphone
      ? 'CAMERA_PERMISSION_REQUIRED'
      : 'CAMERA_AND_MICROPHONE_PERMISSION_REQUIRED';
  return (
    <View style={ground}>
      <StatusBar barStyle="light-content" />
      {allowed ? (
        <>
          <CameraPermission text={t(missing)} onAllow={() => setAllowed(undefined)} />
          <View style={{ position: 'absolute', top: insets.top + 16, start: 16 }}>
            <IconButton icon="close-circle" size={32} color="white" label={t('CLOSE')} onPress={onGoBack} />
          </View>
        </>
      ) : (
        <AppText style={{ fontSize: 16, color: 'white' }}>{t('CHECKING_PERMISSIONS')}</AppText>
      )}
    </View>
  );
}
