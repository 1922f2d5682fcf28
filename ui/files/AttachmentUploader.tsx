import { useEffect, useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { LayoutAnimation, View, type StyleProp, type ViewStyle } from 'react-native';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { useScrollToPart } from '@/core/platform/window/keyboard';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { ActionSheet, type SheetAction } from '@/ui/dialogs/ActionSheet';
import { chooseFile, choosePhoto, PICTURE_TYPES, takePhoto, type ChosenFile } from '@/ui/pictures/choosePicture';
import { useCameraPermission } from '@/ui/pictures/useCameraPermission';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { storedFileAddress } from './storedFiles';
import { UploadBox } from './UploadBox';
import { UploadRow } from './UploadRow';

interface AttachmentUploaderProps {
  /** The new files; the owner uploads them when it saves the record. */
  attachments: PickedFile[];
  setAttachments: (files: PickedFile[]) => void;
  /** The files that the record already has, as the server names them. */
  currentAttachments?: string[];
  setCurrentAttachments?: (addresses: string[]) => void;
  /** The caption, already translated. */
  attachmentTitle: string;
  /** The title of the sheet that offers the sources, already translated. */
  uploadTitle: string;
  /** The extensions that can be chosen as files. */
  allowedTypes?: readonly string[];
  /** New and stored files together. */
  maxAttachmentCount?: number;
  style?: StyleProp<ViewStyle>;
}

const animateRows = () => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);

/** Collects the attachments of a record: new files, and those of the stored ones that the user keeps. */
export const AttachmentUploader = observer(function AttachmentUploader({
  attachments,
  setAttachments,
  currentAttachments = [],
  setCurrentAttachments,
  attachmentTitle,
  uploadTitle,
  allowedTypes = PICTURE_TYPES,
  maxAttachmentCount,
  style,
}: AttachmentUploaderProps) {
  const { t } = useTranslation();
  const [isChoosing, setIsChoosing] = useState(false);
  const { withCamera, permissionDialog } = useCameraPermission({
    message: t('cameraPermissionTitle'),
    action: t('continue'),
  });

  const scrollToPart = useScrollToPart();
  const lastRow = useRef<View>(null);
  const isAdded = useRef(false);
  // A file is listed last, which is out of sight on a small phone.
  useEffect(() => {
    if (isAdded.current) scrollToPart(lastRow.current);
    isAdded.current = false;
  });

  // A large picture takes a moment to shrink: what was added or removed meanwhile must not be lost.
  const add = useLatestCallback((chosen: ChosenFile) => {
    if (typeof chosen === 'string') return;
    animateRows();
    isAdded.current = true;
    setAttachments([...attachments, chosen]);
  });

  const choose = (open: () => void) => {
    const count = attachments.length + currentAttachments.length;
    if (count >= (maxAttachmentCount || 3)) ToastItAlert(t('MAX_ATTACHMENT_COUNT_REACHED'));
    else open();
  };
  const photograph = () => void withCamera(() => void takePhoto().then(add));
  const sources: SheetAction[] = [
    { label: t('CAMERA'), icon: 'camera', onPress: () => choose(photograph) },
    { label: t('GALLERY'), icon: 'image', onPress: () => choose(() => void choosePhoto().then(add)) },
    { label: t('FILE'), icon: 'attachment', onPress: () => choose(() => void chooseFile(allowedTypes).then(add)) },
  ];

  return (
    <View style={[{ gap: 8 }, style]}>
      <UploadBox title={attachmentTitle} onPress={() => setIsChoosing(true)} style={{ marginBottom: 8 }} />
      {currentAttachments.map((address, index) => (
        <UploadRow
          // The same file can be listed twice.
          key={`${index} ${address}`}
          address={storedFileAddress(address)}
          onDelete={() => {
            animateRows();
            setCurrentAttachments?.(currentAttachments.filter((other) => other !== address));
          }}
        />
      ))}
      {attachments.map(({ uri, fileName, type }, index) => (
        <UploadRow
          key={`${index} ${uri}`}
          ref={lastRow}
          address={uri}
          fileName={fileName}
          type={type}
          onDelete={() => {
            animateRows();
            setAttachments(attachments.filter((other) => other.uri !== uri));
          }}
        />
      ))}
      {isChoosing ? <ActionSheet onClose={() => setIsChoosing(false)} title={uploadTitle} actions={sources} /> : null}
      {permissionDialog}
    </View>
  );
});
