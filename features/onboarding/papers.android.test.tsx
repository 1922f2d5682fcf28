import type { CameraViewProps } from 'expo-camera';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { AndroidPhone } from '@/testing/androidPhone';
import { testLanguage } from '@/testing/testLanguage';
import { IdCardCamera } from './documents/IdCardCamera';
import { VideoRecordingStep } from './video/VideoRecordingStep';

/** The device's camera: its photos lie as the sensor does. */
const mockCamera = {
  takePictureAsync: jest.fn(),
  recordAsync: jest.fn(async () => ({ uri: 'file:///film.mp4' })),
  stopRecording: jest.fn(),
};
jest.mock('expo-camera', () => {
  const { useEffect, useImperativeHandle } = jest.requireActual<typeof import('react')>('react');
  const permission = async () => ({ granted: true });
  return {
    Camera: { getCameraPermissionsAsync: permission, getMicrophonePermissionsAsync: permission },
    CameraView: function CameraView({ ref, onCameraReady }: CameraViewProps & { ref: React.Ref<object> }) {
      useImperativeHandle(ref, () => mockCamera);
      useEffect(() => onCameraReady?.(), [onCameraReady]);
      return null;
    },
  };
});
const mockEdits = jest.fn();
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: {},
  ImageManipulator: {
    manipulate: (address: string) => {
      const edit = (name: string) => (how: unknown) => {
        mockEdits(name, how);
        return {
          renderAsync: async () => ({ saveAsync: async () => ({ uri: `${address}+`, width: 3024, height: 4032 }) }),
        };
      };
      return { crop: edit('crop'), rotate: edit('rotate') };
    },
  },
}));
jest.mock('@/core/platform/pictures/pickImage', () => ({ isCameraAllowed: async () => true }));

const phone = new AndroidPhone();
afterEach(() => phone.close());

test.each([
  ['upright', 6, []],
  ['over a table, where gravity takes it for lying', 1, [['rotate', 90]]],
])('a card is cut out of the photo as the screen showed it: %s', async (_, Orientation, turns) => {
  mockEdits.mockClear();
  mockCamera.takePictureAsync.mockResolvedValue({ uri: 'file:///a', width: 4032, height: 3024, exif: { Orientation } });
  const onPhotoTaken = jest.fn();
  const onClose = jest.fn();
  await phone.show(
    <LanguageContext value={testLanguage}>
      <IdCardCamera isVisible onClose={onClose} onPhotoTaken={onPhotoTaken} />
    </LanguageContext>,
  );
  await phone.press(t('TAKE_PICTURE'));
  expect(onPhotoTaken).toHaveBeenCalledWith(expect.stringMatching(/^file:/));
  expect(onClose).toHaveBeenCalled();
  expect([...phone.faults]).toEqual([]);
  expect(mockEdits.mock.calls).toEqual([
    ...turns,
    ['crop', { originX: 151, originY: 1135, width: 2722, height: 1761 }],
  ]);
});

test('a film is recorded and handed on', async () => {
  const Stack = createNativeStackNavigator();
  const onComplete = jest.fn();
  const Step = () => <VideoRecordingStep verificationCode="12345" onComplete={onComplete} onGoBack={() => undefined} />;
  await phone.show(
    <LanguageContext value={testLanguage}>
      <NavigationContainer ref={createNavigationContainerRef()}>
        <Stack.Navigator>
          <Stack.Screen name="Step" component={Step} />
        </Stack.Navigator>
      </NavigationContainer>
    </LanguageContext>,
  );
  await phone.press(t('FINISH_RECORDING'));
  expect(onComplete).toHaveBeenCalledWith('file:///film.mp4');
  expect([...phone.faults]).toEqual([]);
});
