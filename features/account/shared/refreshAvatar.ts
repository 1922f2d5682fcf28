import { getUserAvatar } from '@/api/account';
import { userAccountStore } from '@/core/stores/userAccount';
import { imageUrlToBase64 } from '@/ui/pictures/imageUrlToBase64';
import { latestAnswer } from './latestAnswer';

const ask = latestAnswer();

/**
 * Loads the user's picture into the store and gives its address at the server: empty when the user has none, nothing
 * when the server did not say.
 */
export async function refreshAvatar(): Promise<string | undefined> {
  const { id } = userAccountStore;
  const isLatest = ask();
  const reply = await getUserAvatar();
  if (!reply?.success) return undefined;
  const address = reply.url ?? '';
  // A picture that cannot be fetched leaves the one that the app holds.
  const picture = address ? await imageUrlToBase64(address) : '';
  // One that comes after a sign-out must not show to the next user, nor an old one take a newer one's place.
  if (userAccountStore.id !== id || !isLatest()) return undefined;
  if (picture !== null) userAccountStore.updateAvatarBase64(picture);
  return address;
}
