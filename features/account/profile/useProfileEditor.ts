import { useCallback, useEffect, useRef, useState } from 'react';
import { deleteUserAvatar, updateUserInfo, uploadUserAvatar, type UserInfoBody } from '@/api/account';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { failureText } from '@/features/account/shared/oneTimeCode/codeRequest';
import { noFile } from '@/ui/pictures/fileNames';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { isName } from './profileRules';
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

/** The server doesn't say what it replies to changes of the picture, so anything but a refusal counts as a success. */
const isAccepted = (reply: ApiEnvelope | undefined) => reply !== undefined && reply.success !== false;

/**
 * The form of the user's name, gender and picture. `onSaved` is not called when the user has left the screen, or has
 * gone on changing things. Call it in an observer.
 */
export function useProfileEditor(onSaved: () => void) {
  /** What the user has changed; everything else follows the server. */
  const [edits, setEdits] = useState<Partial<ProfileForm>>({});
  const [knownGender, setKnownGender] = useState('');
  const [storedPicture, setStoredPicture] = useState('');
  const [pickedPicture, setPickedPicture] = useState(noFile);
  const [isPictureRemoved, setIsPictureRemoved] = useState(false);
  const { isBusy, run } = useBusy();
  const changeCount = useRef(0);
  const finish = useLatestCallback(onSaved);

  const formOver = (gender: string): ProfileForm => ({
    firstName: userAccountStore.firstName,
    lastName: userAccountStore.lastName,
    gender,
    ...edits,
  });
  const form = formOver(knownGender);

  const load = useCallback(async () => {
    const loaded = await refreshProfile();
    if (loaded.avatarUrl !== undefined) setStoredPicture(loaded.avatarUrl);
    if (loaded.profile) setKnownGender(loaded.profile.gender ?? '');
    return loaded;
  }, []);
  useEffect(() => {
    void (async () => load())();
  }, [load]);

  const savePicture = async (): Promise<boolean> => {
    const { uri, fileName, type } = pickedPicture;
    if (!uri && !isPictureRemoved) return true;
    const isSaved = isAccepted(await (uri ? uploadUserAvatar(uri, fileName, type) : deleteUserAvatar()));
    if (isSaved) {
      setPickedPicture((current) => (current === pickedPicture ? noFile : current));
      setIsPictureRemoved(false);
    }
    return isSaved;
  };

  // A name that the server already holds is accepted, even if it is too short.
  const isGoodName = (field: 'firstName' | 'lastName') =>
    form[field] !== '' && (form[field] === userAccountStore[field] || isName(form[field]));
  const canSave = isGoodName('firstName') && isGoodName('lastName');
  const save = () =>
    run(async (isHere) => {
      if (!canSave) return;
      const savedChanges = changeCount.current;
      // Everything is written, and a missing gender is deleted. So fields that the user hasn't changed are read from
      // the server first.
      const { profile, avatarUrl = storedPicture } = await load();
      const reply =
        profile &&
        (await updateUserInfo(toUserInfo(formOver(profile.gender ?? ''), isPictureRemoved ? '' : avatarUrl)));
      if (!reply?.success) {
        ToastItAlert(failureText(reply));
        return;
      }
      if (!(await savePicture())) {
        ToastItAlert(t(pickedPicture.uri ? 'cantUpload' : 'PICTURE_NOT_REMOVED'));
        return;
      }
      await load();
      ToastIt(t('PROFILE_UPDATED'));
      if (isHere() && changeCount.current === savedChanges) finish();
    });

  return {
    form,
    change: (changes: Partial<ProfileForm>) => {
      changeCount.current += 1;
      setEdits((current) => ({ ...current, ...changes }));
    },
    isGoodName,
    pickedPicture,
    /** The picture that the app holds comes first, as it shows at once. */
    shownPicture: isPictureRemoved ? '' : userAccountStore.avatarBase64 || storedPicture,
    setPickedPicture: (picture: typeof noFile) => {
      changeCount.current += 1;
      setPickedPicture(picture);
    },
    removePicture: () => {
      changeCount.current += 1;
      setPickedPicture(noFile);
      setIsPictureRemoved(true);
    },
    load,
    canSave,
    isSaving: isBusy,
    save,
  };
}
