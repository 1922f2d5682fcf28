import { useCallback, useEffect, useState } from 'react';
import { deleteUserAvatar, updateUserInfo, uploadUserAvatar, type UserInfoBody } from '@/api/account';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';
import { failureText } from '@/features/account/oneTimeCode/codeRequest';
import { noFile } from '@/ui/pictures/fileNames';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { refreshProfile } from './refreshProfile';

export const genders = ['RATHER_NOT_SAY', 'MALE', 'FEMALE'] as const;

interface ProfileForm {
  firstName: string;
  lastName: string;
  /** One of `genders`, or nothing. */
  gender: string;
}

function toUserInfo({ firstName, lastName, gender }: ProfileForm, avatarUrl: string): UserInfoBody {
  return {
    firstName,
    lastName,
    ...((gender === 'MALE' || gender === 'FEMALE') && { gender }),
    ...(avatarUrl && { avatarUrl }),
  };
}

/** The server describes no reply to what is done with the picture: anything but a refusal counts. */
const isAccepted = (reply: ApiEnvelope | undefined) => reply !== undefined && reply.success !== false;

/** The form of the user's name, gender and picture. Call it in an observer. */
export function useProfileEditor(onSaved: () => void) {
  /** What the user has changed; everything else follows the server. */
  const [edits, setEdits] = useState<Partial<ProfileForm>>({});
  const [knownGender, setKnownGender] = useState<string>();
  const [storedPicture, setStoredPicture] = useState('');
  const [pickedPicture, setPickedPicture] = useState(noFile);
  const [isPictureRemoved, setIsPictureRemoved] = useState(false);
  const { isBusy, run } = useBusy();

  const form: ProfileForm = {
    firstName: userAccountStore.firstName,
    lastName: userAccountStore.lastName,
    gender: knownGender ?? '',
    ...edits,
  };
  const pictureUrl = isPictureRemoved ? '' : storedPicture;

  const load = useCallback(async () => {
    const { avatarUrl, profile } = await refreshProfile();
    if (avatarUrl !== undefined) setStoredPicture(avatarUrl);
    if (!profile) return undefined;
    const gender = profile.gender ?? '';
    setKnownGender(gender);
    return gender;
  }, []);
  useEffect(() => {
    void (async () => load())();
  }, [load]);

  const savePicture = async (): Promise<boolean> => {
    const { uri, fileName, type } = pickedPicture;
    if (uri) return isAccepted(await uploadUserAvatar(uri, fileName, type));
    if (!isPictureRemoved) return true;
    return isAccepted(await deleteUserAvatar());
  };

  const canSave = form.firstName !== '' && form.lastName !== '';
  const save = () =>
    run(async () => {
      if (!canSave) return;
      // A gender that is left out is deleted, so the stored one must be known.
      const gender = edits.gender ?? knownGender ?? (await load());
      const reply =
        gender === undefined ? undefined : await updateUserInfo(toUserInfo({ ...form, gender }, pictureUrl));
      if (!reply?.success) {
        ToastItAlert(failureText(reply));
        return;
      }
      if (!(await savePicture())) {
        ToastItAlert(t('cantUpload'));
        return;
      }
      await load();
      ToastIt(t('PROFILE_UPDATED'));
      onSaved();
    });

  return {
    form,
    change: (changes: Partial<ProfileForm>) => setEdits((current) => ({ ...current, ...changes })),
    pickedPicture,
    /** The one that the app holds shows at once. */
    shownPicture: isPictureRemoved ? '' : userAccountStore.avatarBase64 || storedPicture,
    setPickedPicture,
    removePicture: () => {
      setPickedPicture(noFile);
      setIsPictureRemoved(true);
    },
    load,
    canSave,
    isSaving: isBusy,
    save,
  };
}
