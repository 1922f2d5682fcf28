import { useEffect } from 'react';
import { uploadImage } from '@/api/media';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import type { TextKey } from '@/core/texts/tables';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { clearPictures, deleteFile } from '@/core/platform/files/files';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

/** The pictures and films of the applicant's papers on this device: their addresses, and when they came. */
const ownFiles = new Map<string, number>();
const sendings = new Set<Promise<void>>();

/** Marks a file to be deleted when the applicant leaves. */
export function rememberFile(address: string): void {
  if (address) ownFiles.set(address, Date.now());
}

/** Sends a step's files, one sending at a time, and keeps them until that is over. */
export function useSending(failure: TextKey) {
  const { isBusy, run } = useBusy();
  const send = (task: () => Promise<void>) =>
    run(async () => {
      const sending = task().catch(() => ToastItAlert(t(failure)));
      sendings.add(sending);
      await sending;
      sendings.delete(sending);
    });
  return { isBusy, send };
}

/** Uploads a picture or a film and gives the id under which a step refers to it; nothing when it didn't arrive. */
export async function uploadPaper({ uri, fileName, type }: PickedFile): Promise<string | undefined> {
  const reply = await uploadImage('neobank-onboarding', uri, fileName, type);
  return reply?.success ? reply.id : undefined;
}

/** Why the server hasn't accepted a step with papers. After a lost answer the user can send it again, as it counts once. */
export const refusalOf = (reply: ApiEnvelope | undefined): string =>
  reply ? reply.message || 'UPLOAD_FAILED' : 'SAFE_TO_REPEAT';

/**
 * Removes the applicant's papers from the device: when the caller goes, all files made since it was first shown are
 * deleted. Those that are being sent follow right after that.
 */
export function useFilesCleared(): void {
  useEffect(() => {
    const since = Date.now();
    return () => {
      const until = Date.now();
      const left = [...ownFiles].flatMap(([address, time]) => (time >= since ? address : []));
      left.forEach((address) => ownFiles.delete(address));
      void Promise.all(sendings).then(() => {
        left.forEach(deleteFile);
        clearPictures(since, until);
      });
    };
  }, []);
}
