import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { signIn, startTestBackend } from '@/scripts/testSession';
import { openBusinessPage } from './testBusinessArea';
test('x', async () => {
  const backend = await startTestBackend();
  await signIn('maryam@pelora.example', 'business-toranj');
  const T = [performance.now()]; const lap = (n: string) => { const now = performance.now(); console.log(n, Math.round(now - T[0])); T[0] = now; };
  openBusinessPage('AddStaffScreen');
  const box = await screen.findByRole('textbox', {hidden:true}); lap('open');
  await userEvent.click(box); lap('click');
  await userEvent.keyboard('a'); lap('a');
  await userEvent.keyboard('b'); lap('b');
  await userEvent.keyboard('cdefgh'); lap('6');
  screen.getAllByRole('button', { name: /./ , hidden: true }); lap('role hidden');
}, 30000);
