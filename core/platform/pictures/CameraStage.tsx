import { useImperativeHandle, useRef, type Ref } from 'react';
import { Camera, CameraView } from 'expo-camera';
import { StyleSheet } from 'react-native';
import type { PickedImage } from './pickImage';

/** What a film may come to. */
export interface FilmLimits {
  seconds: number;
  bytes: number;
  bitsPerSecond: number;
}

export interface CameraControls {
  /** The whole picture, lying as the stage shows it. */
  takePicture: () => Promise<PickedImage>;
  /** Films with sound until it is told to stop or a limit is reached, and gives the film's local address. */
  record: () => Promise<string>;
  stop: () => void;
}

export interface CameraStageProps {
  ref?: Ref<CameraControls>;
  facing: 'front' | 'back';
  /** Of the longer side to the shorter; the nearest that the camera has. */
  ratio: '4:3' | '16:9';
  /** The stage films, where it takes pictures without this. */
  film?: FilmLimits;
  /** The controls work from now on. It can be called again. */
  onReady: () => void;
  /** There is no camera to be had. */
  onUnavailable: () => void;
}

const LYING = 1;
const LYING_UPSIDE_DOWN = 3;

/** The camera's picture, filling its place. It needs the permission already. */
export function CameraStage({ ref, facing, ratio, film, onReady, onUnavailable }: CameraStageProps) {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => {
    const open = () => {
      if (!camera.current) throw new Error('no camera');
      return camera.current;
    };
    return {
      takePicture: async () => {
        const { uri, width, height, exif } = await open().takePictureAsync({ quality: 1, exif: true });
        // The camera turns pictures by gravity, which misleads when the phone lies flat or on its side. The stage
        // always stands upright, so the picture is turned back to match it.
        const { Orientation: turn } = exif as { Orientation?: number };
        if (turn !== LYING && turn !== LYING_UPSIDE_DOWN)
          return { uri, width: Math.min(width, height), height: Math.max(width, height) };
        const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
        const upright = await ImageManipulator.manipulate(uri)
          .rotate(turn === LYING ? 90 : -90)
          .renderAsync();
        return upright.saveAsync({ format: SaveFormat.JPEG, compress: 1 });
      },
      record: async () => {
        const recorded = await open().recordAsync({ maxDuration: film?.seconds, maxFileSize: film?.bytes });
        if (!recorded) throw new Error('no film');
        return recorded.uri;
      },
      stop: () => camera.current?.stopRecording(),
    };
  }, [film]);
  return (
    <CameraView
      ref={camera}
      style={StyleSheet.absoluteFill}
      facing={facing}
      ratio={ratio}
      mode={film ? 'video' : 'picture'}
      videoQuality="480p"
      videoBitrate={film?.bitsPerSecond}
      onCameraReady={onReady}
      onMountError={onUnavailable}
    />
  );
}

/** Asks for the camera and the microphone where they aren't allowed yet, and tells which of them are. */
export async function askForCameraAndMicrophone(): Promise<{ camera: boolean; microphone: boolean }> {
  try {
    const camera =
      (await Camera.getCameraPermissionsAsync()).granted || (await Camera.requestCameraPermissionsAsync()).granted;
    const microphone =
      (await Camera.getMicrophonePermissionsAsync()).granted ||
      (await Camera.requestMicrophonePermissionsAsync()).granted;
    return { camera, microphone };
  } catch {
    return { camera: false, microphone: false };
  }
}
