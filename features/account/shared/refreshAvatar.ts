import { getUserAvatar } from '@/api/account';
import { userAccountStore } from '@/core/stores/userAccount';
import { imageUrlToBase64 } from '@/ui/pictures/imageUrlToBase64';

/**
 * Loads the user's picture into the store and gives its address at the server: empty when the user has none, nothing
 * when the server did not say.
 */
export async function refreshAvatar(): Promise<string | undefined> {
  const { id } = userAccountStore;
  const reply = await getUserAvatar();
  if (!reply?.success) return undefined;
  const address = reply.url ?? '';
  // A picture that cannot be fetched leaves the one that the app holds.
  const picture = address ? await imageUrlToBase64(address) : '';
  // One that comes after a sign-out must not show to the next user.
  if (picture !== null && userAccountStore.id === id) userAccountStore.updateAvatarBase64(picture);
  return address;
}
