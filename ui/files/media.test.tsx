import { useState, type ReactNode } from 'react';
import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { loginWithPassword } from '@/api/account';
import { uploadBulk } from '@/api/media';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { LARGEST_FILE } from '@/core/platform/files/largestFile';
import { pickDocument, type PickedDocument } from '@/core/platform/files/pickDocument';
import { pickImage, type PickedImage } from '@/core/platform/pictures/pickImage';
import { deviceStore } from '@/core/stores/device';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { samplePassword } from '@/local-backend/sample/seed';
import { startBackend, type Backend } from '@/local-backend/startBackend';
import { testLanguage } from '@/testing/testLanguage';
import { chooseFile, choosePhoto } from '@/ui/pictures/choosePicture';
import { isImageAttachment, isImageUrl, noFile, sanitizeDownloadFileName } from '@/ui/pictures/fileNames';
import { toastStore } from '@/ui/toasts/toasts';
import { videoFileName } from '@/ui/video/reportWatchedVideo';
import { AttachmentUploader } from './AttachmentUploader';
import { ImageAttachmentPicker } from './ImageAttachmentPicker';
import {
  mediaIdFromAddress,
  paymentAttachmentUrls,
  resolvePaymentAttachmentUri,
  storedFileAddress,
} from './storedFiles';
import { uploadFiles } from './uploadFiles';

// The device's own windows, from which the user picks.
jest.mock('@/core/platform/pictures/pickImage', () => ({
  isCameraAllowed: async () => true,
  askForPhotos: async () => true,
  pickImage: jest.fn(),
}));
jest.mock('@/core/platform/files/pickDocument', () => ({ pickDocument: jest.fn() }));
jest.mock('@/core/platform/pictures/shrinkImage', () => ({
  shrinkImage: async (_: string, side: object, format: string) =>
    `file:///cache/${JSON.stringify(side).replace(/\W/g, '')}.${format}`,
}));

const picked = jest.mocked(pickImage);
const image = (uri: string, width = 600, height = 400): PickedImage => ({ uri, width, height });
const toasts = () => toastStore.messages.map(({ message }) => message);
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));

const wrapper = ({ children }: { children: ReactNode }) => (
  <LanguageContext value={testLanguage}>
    <NavigationContainer>{children}</NavigationContainer>
  </LanguageContext>
);

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({});
  userAccountStore.updateBaseUrl(`${backend.url}/api/v1`);
  userAccountStore.updateSelectedLang('en');
  const device = { ...deviceStore.deviceInfo, deviceId: 'test-phone' };
  const reply = await loginWithPassword('maryam@pelora.example', samplePassword, device);
  userAccountStore.updateToken(reply?.data?.token ?? '');
});
afterAll(() => backend.close());
beforeEach(() => toastStore.messages.forEach(({ message }) => toastStore.removeMessage(message)));

test.each([
  [sanitizeDownloadFileName('فاکتور 12/3.pdf'), 'فاکتور_12_3.pdf'],
  [sanitizeDownloadFileName('x'.repeat(200)), 'x'.repeat(120)],
  [sanitizeDownloadFileName(''), 'attachment'],
  [isImageAttachment('https://a/b.JPG?x=1.pdf'), true],
  [isImageAttachment('https://a/b.pdf?x=1.jpg'), false],
  [isImageAttachment('content://1', 'Image/webp'), true],
  [isImageUrl('https://a/b.jpeg?x=1'), true],
  [isImageUrl('https://a/b.webp'), false],
  [isImageUrl(undefined), false],
  [storedFileAddress('http://a/b.png'), 'http://a/b.png'],
  [storedFileAddress('a/b.png'), `${preferencesStore.minioUrl}/a/b.png`],
  [storedFileAddress('receipts/http-error.png'), `${preferencesStore.minioUrl}/receipts/http-error.png`],
  [resolvePaymentAttachmentUri(' /a/b.png', 'https://c/'), 'https://c/a/b.png'],
  [resolvePaymentAttachmentUri('HTTPS://A/b.png', 'https://c'), 'HTTPS://A/b.png'],
  [paymentAttachmentUrls(['a ', ' ', { url: 'b' }, {}, null, 5]).join(), 'a,b'],
  [mediaIdFromAddress('https://a/b/64ab.min.jpg?sign=a/b.c'), '64ab'],
  [videoFileName('https://a/intro-video.MP4?sign=a/b'), 'intro-video'],
  [videoFileName('https://a/'), 'unknown'],
])('names and addresses of files: %s', (result, expected) => expect(result).toBe(expected));

test.each([
  [4000, 3000, 'a.jpg', 'width1000.jpeg', 'image/jpeg'],
  [3000, 4000, 'a.heic', 'height1000.jpeg', 'image/jpeg'],
  [1200, 1200, 'a.png', 'width1000.png', 'image/png'],
  [1000, 1000, 'a.png', 'a.png', 'image/png'],
])('a picture of %i by %i is sent at most 1000 long', async (width, height, name, fileName, type) => {
  picked.mockResolvedValueOnce(image(`file:///${name}`, width, height));
  expect(await choosePhoto()).toMatchObject({ fileName, type });
});

test('a picture that a browser picked keeps the name and type that its address does not tell', async () => {
  picked.mockResolvedValueOnce({ ...image('blob:1'), fileName: 'لوگو.png', type: 'image/png' });
  expect(await choosePhoto()).toEqual({ uri: 'blob:1', fileName: 'لوگو.png', type: 'image/png' });
});

test('the picture field uploads at once, says when that fails, and then keeps what it had', async () => {
  const setMediaId = jest.fn();
  function Field() {
    const [url, setUrl] = useState('');
    const [isUploading, setIsUploading] = useState(false);
    const state = { url, setUrl, isUploading, setIsUploading, setMediaId };
    return <ImageAttachmentPicker attachmentTitle="Logo" mediaCategory="company-logo" {...state} />;
  }
  render(<Field />, { wrapper });
  const choose = async (uri: string) => {
    picked.mockResolvedValueOnce(image(uri));
    await press('Logo');
    await press('Gallery');
  };

  await choose(`data:image/png;base64,${btoa('logo')}`);
  await waitFor(() => expect(setMediaId).toHaveBeenCalledTimes(1));
  expect(await screen.findByRole('button', { name: 'Remove picture' })).toBeTruthy();
  expect(toasts()).toEqual([]);

  await choose('blob:gone');
  await waitFor(() => expect(toasts()).toEqual([t('cantUpload')]));
  expect(setMediaId).toHaveBeenCalledTimes(1);

  await press('Remove picture');
  expect(setMediaId).toHaveBeenLastCalledWith('');
  expect(screen.queryByRole('button', { name: 'Remove picture' })).toBeNull();
});

test('a cancelled gallery empties the field whose owner uploads, without a word', async () => {
  const setFile = jest.fn();
  const file = { uri: 'file:///a.png', fileName: 'a.png', type: 'image/png' };
  render(<ImageAttachmentPicker attachmentTitle="Logo" file={file} setFile={setFile} />, { wrapper });
  picked.mockResolvedValueOnce(undefined);
  await press('Logo');
  await press('Gallery');
  await waitFor(() => expect(setFile).toHaveBeenCalledWith(noFile));
  expect(toasts()).toEqual([]);
});

describe('the attachments of a record', () => {
  let files: PickedFile[];
  function Record({ allowedTypes }: { allowedTypes?: string[] }) {
    const [attachments, setAttachments] = useState<PickedFile[]>([]);
    const [currentAttachments, setCurrentAttachments] = useState(['https://a/1.png']);
    files = attachments;
    const state = { attachments, setAttachments, currentAttachments, setCurrentAttachments, allowedTypes };
    return <AttachmentUploader attachmentTitle="Add" uploadTitle="From" {...state} />;
  }
  const add = async (source: string) => {
    await press('Add');
    await press(source);
  };
  const names = () => files.map(({ fileName }) => fileName);

  it('number three at most, whatever the order in which they are ready', async () => {
    render(<Record />, { wrapper });
    let finishFirst: (value: PickedImage) => void = () => undefined;
    picked.mockReturnValueOnce(new Promise((resolve) => (finishFirst = resolve)));
    picked.mockResolvedValueOnce(image('file:///b.png'));
    await add('Camera');
    await add('Gallery');
    await waitFor(() => expect(names()).toEqual(['b.png']));
    await act(async () => finishFirst(image('file:///a.png')));
    expect(names()).toEqual(['b.png', 'a.png']);

    await add('File');
    expect(toasts()).toEqual([t('MAX_ATTACHMENT_COUNT_REACHED')]);
    expect(pickDocument).not.toHaveBeenCalled();

    await userEvent.click(screen.getAllByRole('button', { name: 'Delete' })[1]);
    expect(names()).toEqual(['a.png']);
  });

  it('are of the allowed kinds', async () => {
    const document = { uri: 'blob:1', fileName: 'قرارداد.PDF', type: 'application/pdf' };
    jest.mocked(pickDocument).mockResolvedValue(document);
    const { unmount } = render(<Record />, { wrapper });
    await add('File');
    await waitFor(() => expect(toasts()).toEqual([t('cantUpload')]));
    expect(files).toEqual([]);
    unmount();

    render(<Record allowedTypes={['pdf']} />, { wrapper });
    await add('File');
    await waitFor(() => expect(files).toEqual([document]));
  });

  it('give their media ids, and the user is told when some did not arrive', async () => {
    const file = { uri: `data:image/png;base64,${btoa('x')}`, fileName: 'x.png', type: 'image/png' };
    const ids = await uploadFiles('invoice-attachments', [file, { ...file }]);
    expect(new Set(ids).size).toBe(2);
    expect(toasts()).toEqual([]);
    // What has arrived keeps its id.
    expect(await uploadFiles('invoice-attachments', [file, { ...file, uri: 'blob:gone' }])).toEqual([ids[0]]);
    expect(toasts()).toEqual([t('FILE_NOT_SAVED')]);
  });
});

test('a file that the server would refuse is refused when it is chosen', async () => {
  const size = LARGEST_FILE * 1024 * 1024;
  const pdf = { uri: 'blob:1234', fileName: 'receipt.pdf', type: 'application/pdf' };
  const choose = async (file: PickedDocument) => {
    jest.mocked(pickDocument).mockResolvedValueOnce(file);
    return chooseFile(['pdf', 'jpg']);
  };
  expect(await choose({ ...pdf, size })).toEqual(pdf);
  expect(toasts()).toEqual([]);
  expect(await choose({ ...pdf, size: size + 1 })).toBe('cancelled');
  expect(toasts()).toEqual(['This file is too large. The limit is 20 MB']);

  const uri = `data:application/pdf;base64,${Buffer.alloc(size + 1).toString('base64')}`;
  const reply = await uploadBulk('payment-attachments', [{ ...pdf, uri }]);
  expect(reply).toMatchObject({ success: false, message: 'FILE_TOO_LARGE' });
});
