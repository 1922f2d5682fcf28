/*
 * Shows the app's media widgets: video, QR codes, picture and file pickers, PDF printing,
 * thumbnails and the permission dialog. MediaSection wraps them in a small stack of their own, so
 * that pressing a thumbnail in Widgets can navigate to the real attachment viewer with its
 * parameters. Tiles, Pickers and Attachments each keep their own state, so a choice in one does
 * not redraw the others. The pictures drawn at the top serve as logo, thumbnails and picker
 * contents.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { printPdf } from '@/core/platform/files/printPdf';
import { shareFile } from '@/core/platform/files/shareFile';
import { settings } from '@/core/settings';
import { preferencesStore } from '@/core/stores/preferences';
import { Group, say } from '@/showcase/Group';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { PermissionModal } from '@/ui/dialogs/PermissionModal';
import { AttachmentThumbnail } from '@/ui/files/AttachmentThumbnail';
import { AttachmentUploader } from '@/ui/files/AttachmentUploader';
import { AttachmentViewerScreen, type AttachmentViewerParams } from '@/ui/files/AttachmentViewerScreen';
import { ImageAttachmentPicker } from '@/ui/files/ImageAttachmentPicker';
import { PdfAttachmentPicker } from '@/ui/files/PdfAttachmentPicker';
import { createAppStack } from '@/ui/pages/appStack';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { PictureSourceTiles } from '@/ui/pictures/PictureSourceTiles';
import { QrCode } from '@/ui/pictures/QrCode';
import { noFile } from '@/ui/pictures/fileNames';
import { AppText } from '@/ui/text/AppText';
import { VideoPlayer } from '@/ui/video/VideoPlayer';

/**
 * Builds a picture as a data address, so it needs no network. The encoding matters: a raw # in a
 * colour such as #7CC142 would start the fragment of the address and cut the SVG short.
 */
const drawn = (colour: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="200" height="140"><rect width="200" height="140" rx="12" fill="${colour}"/><circle cx="100" cy="70" r="40" fill="white"/></svg>`)}`;

/**
 * Made once per load, so the addresses stay the same between renders and can serve as keys for the
 * thumbnails.
 */
const pictures = ['#7CC142', '#6D36F1', '#F1B836'].map(drawn);

/**
 * The type ties each route to its parameters: Widgets takes none, while the viewer must be given
 * AttachmentViewerParams.
 */
const Stack = createAppStack<{ Widgets: undefined; AttachmentViewerScreen: AttachmentViewerParams }>();

export function MediaSection() {
  return (
    <Stack.Navigator>
      <Stack.Screen name="Widgets" component={Widgets} />
      <Stack.Screen name="AttachmentViewerScreen" component={AttachmentViewerScreen} />
    </Stack.Navigator>
  );
}

/**
 * The print button waits for printPdf and passes its result to shareFile under a fixed name.
 * Thumbnails pass their own url as the attachment to open, along with the list of drawn pictures.
 */
function Widgets({ navigation }: { navigation: AppNavigation }) {
  // Holds the name of the open permission dialog, "asking" or "loading", and is empty when both
  // are closed. One string for the two means they cannot be open together.
  const [isAsking, setIsAsking] = useState('');
  return (
    <ScrollView
      style={{ backgroundColor: preferencesStore.NEWCOLORS.major }}
      contentContainerStyle={{ padding: 16, gap: 32 }}
    >
      <Group name="VideoPlayer">
        <VideoPlayer videoUrl={`${settings.staticFilesUrl}/video/first-invoice.webm`} />
      </Group>
      <Group name="QrCode" style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' }}>
        <QrCode value="https://pay.pelora.example/toranj" size={140} label={say('Payment page', 'صفحه پرداخت')} />
        <QrCode
          value="https://shop.pelora.example/قهوه"
          size={180}
          quietZone={16}
          colour="#400DBA"
          logo={pictures[0]}
          label={say('Catalogue', 'کاتالوگ')}
        />
      </Group>
      <Tiles />
      <Pickers />
      <Group name="printPdf">
        <SecondaryButton
          title={say('Print', 'چاپ')}
          onPress={async () => shareFile(await printPdf(document), 'document.pdf')}
        />
      </Group>
      <Attachments />
      <Group name="AttachmentThumbnail" style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        {[...pictures, 'https://files.example/contract.pdf'].map((url, index) => (
          <AttachmentThumbnail
            key={url}
            url={url}
            index={index}
            onPress={() => navigation.navigate('AttachmentViewerScreen', { attachmentUrl: url, attachments: pictures })}
          />
        ))}
      </Group>
      <Group name="PermissionModal">
        {['asking', 'loading'].map((state) => (
          <View key={state}>
            <SecondaryButton title={state} onPress={() => setIsAsking(state)} />
            <PermissionModal
              isModalVisible={isAsking === state}
              isLoading={state === 'loading'}
              onModalClose={() => setIsAsking('')}
              modalMessage={say('To take a picture, we need your camera.', 'برای گرفتن عکس، دوربین لازم است.')}
              actionButtonText={say('Allow', 'اجازه می‌دهم')}
              cancelButtonText={say('Cancel', 'انصراف')}
              handleConfirm={() => setIsAsking('')}
            />
          </View>
        ))}
      </Group>
    </ScrollView>
  );
}

/**
 * Within this module the name hides the browser's global document. It is declared below Widgets,
 * which works because it is read on a press, long after the module has loaded. The page is set
 * right to left and declares its charset for the Persian text.
 */
const document = `<!doctype html><html lang="fa" dir="rtl"><head><meta charset="utf-8"><title>فاکتور</title></head>
<body style="font:16px Tahoma"><h1>فاکتور فروش</h1><p>قهوهٔ ترنج، ۲ بسته: ۱٬۲۵۰٬۰۰۰ ریال</p></body></html>`;

/**
 * The choice handed to onChosen is not in every case an object, so the type is checked before
 * fileName is read. Other choices leave the shown name as it was.
 */
function Tiles() {
  const [picture, setPicture] = useState('');
  return (
    <Group name="PictureSourceTiles">
      <PictureSourceTiles
        sources={['gallery', 'camera', 'file']}
        size={80}
        onChosen={(chosen) => typeof chosen === 'object' && setPicture(chosen.fileName)}
      />
      <AppText>{picture}</AppText>
    </Group>
  );
}

/**
 * Puts the pickers side by side in their different modes. The first keeps a picked file through
 * file and setFile, the second works on a url with an upload state, and the disabled and uploading
 * ones have fixed props and no setters.
 */
function Pickers() {
  const [file, setFile] = useState(noFile);
  // Shared by both PDF pickers: what is picked in the first is also handed to the disabled one,
  // which has no setter of its own.
  const [pdf, setPdf] = useState(noFile);
  // Starts with the green picture, so the logo picker opens already filled.
  const [url, setUrl] = useState(pictures[0]);
  // The picker reports its upload through the setter and reads it back as a prop, so both must be
  // passed together.
  const [isUploading, setIsUploading] = useState(false);
  return (
    <Group name="ImageAttachmentPicker" style={{ gap: 24 }}>
      <ImageAttachmentPicker
        attachmentTitle={say('Signature', 'امضا')}
        file={file}
        setFile={setFile}
        aspectRatio={[2, 1]}
        hasDoodleOption
      />
      <ImageAttachmentPicker
        attachmentTitle={say('Logo, uploaded at once', 'لوگو، با ارسال فوری')}
        mediaCategory="company-logo"
        url={url}
        setUrl={setUrl}
        isUploading={isUploading}
        setIsUploading={setIsUploading}
      />
      <ImageAttachmentPicker attachmentTitle={say('Disabled', 'غیرفعال')} url={pictures[1]} disabled />
      <ImageAttachmentPicker attachmentTitle={say('Uploading', 'در حال ارسال')} isUploading />
      <PdfAttachmentPicker file={pdf} setFile={setPdf} />
      <PdfAttachmentPicker attachmentTitle={say('Disabled', 'غیرفعال')} file={pdf} disabled />
    </Group>
  );
}

/**
 * The uploader works on two lists at once: picked files, described by uri, name and type, and
 * current attachments, which are plain addresses. Each has its own setter, since the two differ in
 * shape and cannot be merged.
 */
function Attachments() {
  // Starts with a PDF so that the uploader has a non-picture entry to draw at once. The uri is a
  // made-up blob address with no content behind it.
  const [attachments, setAttachments] = useState<PickedFile[]>([
    { uri: 'blob:contract', fileName: say('contract.pdf', 'قرارداد.pdf'), type: 'application/pdf' },
  ]);
  const [current, setCurrent] = useState([`${settings.staticFilesUrl}/img/slide-items.jpg`]);
  return (
    <Group name="AttachmentUploader">
      <AttachmentUploader
        attachments={attachments}
        setAttachments={setAttachments}
        currentAttachments={current}
        setCurrentAttachments={setCurrent}
        attachmentTitle={say('Add a file', 'افزودن فایل')}
        uploadTitle={say('Add from', 'افزودن از')}
        allowedTypes={['jpg', 'jpeg', 'png', 'pdf']}
      />
    </Group>
  );
}
