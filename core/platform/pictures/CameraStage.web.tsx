import { useImperativeHandle, useRef } from 'react';
import type { CameraStageProps } from './CameraStage';
import { useCameraStream } from './cameraStream.web';
import { saveCanvas } from './drawing.web';

const PHOTO = { width: { ideal: 1920 }, height: { ideal: 1440 } };
const FILM = { width: { ideal: 854 }, height: { ideal: 480 } };

/** An MP4 tells how long it is; what other browsers write doesn't. */
const FILM_TYPES = ['video/mp4', 'video/webm'];

export function CameraStage({ ref, facing, film, onReady, onUnavailable }: CameraStageProps) {
  const recorder = useRef<MediaRecorder>(undefined);
  const shown = useRef<MediaStream>(undefined);
  const video = useCameraStream({
    open: () =>
      navigator.mediaDevices.getUserMedia({
        video: { facingMode: facing === 'front' ? 'user' : 'environment', ...(film ? FILM : PHOTO) },
        audio: Boolean(film),
      }),
    onStart: (_, stream) => {
      shown.current = stream;
      onReady();
    },
    onUnavailable,
  });
  useImperativeHandle(ref, () => {
    const stop = () => {
      if (recorder.current?.state === 'recording') recorder.current.stop();
    };
    return {
      takePicture: async () => {
        const { videoWidth: width, videoHeight: height } = video.current!;
        const canvas = document.createElement('canvas');
        canvas.width = width;
        canvas.height = height;
        canvas.getContext('2d')!.drawImage(video.current!, 0, 0);
        return { uri: await saveCanvas(canvas, 'jpeg', 1), width, height };
      },
      record: () =>
        new Promise((resolve, reject) => {
          const type = FILM_TYPES.find((known) => MediaRecorder.isTypeSupported(known));
          const recording = new MediaRecorder(shown.current!, {
            mimeType: type,
            videoBitsPerSecond: film?.bitsPerSecond,
          });
          const parts: Blob[] = [];
          let size = 0;
          recording.ondataavailable = ({ data }) => {
            parts.push(data);
            size += data.size;
            // Stops before the next part could exceed the limit.
            if (film && size + data.size > film.bytes) stop();
          };
          recording.onerror = () => reject(new Error('no film'));
          recording.onstop = () => {
            if (size) resolve(URL.createObjectURL(new Blob(parts, { type })));
            else reject(new Error('no film'));
          };
          recorder.current = recording;
          recording.start(1000);
        }),
      stop,
    };
  }, [film, video]);
  return (
    <video
      ref={video}
      muted
      playsInline
      style={{
        width: '100%',
        height: '100%',
        objectFit: 'cover',
        // The front camera is mirrored, as people know their own face from the mirror.
        transform: facing === 'front' ? 'scaleX(-1)' : undefined,
      }}
    />
  );
}

/** Whether the browser gives what is asked for. It asks the user, if need be. */
async function isGiven(wanted: MediaStreamConstraints): Promise<boolean> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia(wanted);
    stream.getTracks().forEach((track) => track.stop());
    return true;
  } catch {
    return false;
  }
}

export async function askForCameraAndMicrophone(): Promise<{ camera: boolean; microphone: boolean }> {
  if (await isGiven({ video: true, audio: true })) return { camera: true, microphone: true };
  return { camera: await isGiven({ video: true }), microphone: await isGiven({ audio: true }) };
}
