import { getAllOnboardingRequests } from '@/api/onboarding';
import { buildRejectedGroups } from '@/features/onboarding/shared/rejectedGroups';
import type { Backend } from '@/local-backend/startBackend';
import { openArea } from './openArea';
import { signIn } from './testSession';

/** Signs in a user whose request to become a customer of the bank was just rejected, and opens it to be mended. */
export async function openRejectedRequest(
  backend: Backend,
  email: string,
  reasons: Parameters<Backend['reviewOnboarding']>[0]['reasons'],
) {
  await signIn(email);
  backend.reviewOnboarding({ reasons });
  const [request] = (await getAllOnboardingRequests())!.data!;
  openArea('OpenAccountStack', {
    screen: 'ManualOpenAccountScreen',
    params: {
      requestId: request._id,
      isReEdit: true,
      rejectedGroups: buildRejectedGroups(request.steps),
      rejectedRequestData: request,
    },
  });
}
