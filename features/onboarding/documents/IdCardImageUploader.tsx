import type { ComponentProps } from 'react';
import { ImageAttachmentPicker } from '@/ui/files/ImageAttachmentPicker';
import { IdCardCamera } from './IdCardCamera';

type IdCardImageUploaderProps = Omit<ComponentProps<typeof ImageAttachmentPicker>, 'OwnCamera'>;

/** The field for a picture of a card: it has the card's shape, and so has the frame of its camera. */
export function IdCardImageUploader(props: IdCardImageUploaderProps) {
  return <ImageAttachmentPicker {...props} OwnCamera={props.aspectRatio && IdCardCamera} />;
}
