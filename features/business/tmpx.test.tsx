import { startTestBackend, signIn } from '@/scripts/testSession';
import { userAccountStore } from '@/app/stores/userAccount';
import { businessStore } from '@/app/stores/business';
import { openBusinessPage } from './testBusinessArea';
import { appQueryClient } from '@/app/queryClient';
test('x', async () => {
  const backend = await startTestBackend();
  await signIn('maryam@pelora.example', 'business-toranj');
  backend.clearRequests();
  openBusinessPage('BusinessSettingsScreen');
  await new Promise((r) => setTimeout(r, 2000));
  console.log(userAccountStore.id, businessStore.selectedBusinessId, backend.requests().map((r) => r.method + r.path + r.status), JSON.stringify(appQueryClient.getQueryCache().getAll().map((q) => [q.queryKey, q.state.data, String(q.state.error)])).slice(0, 1500));
  const { screen } = require('@testing-library/react'); console.log(screen.getAllByRole('button').map((b) => b.textContent).slice(-3), document.querySelectorAll('[role=dialog]').length);
  await backend.close();
});
