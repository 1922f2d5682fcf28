import type { TextKey } from '@/core/texts/tables';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { openBank } from './bank';
import { expect, handOn, test } from './journey';

const sayadId = '4021004512873010';

for (const [language, theme] of [
  ['fa', 'light'],
  ['en', 'dark'],
] as const) {
  test(`a cheque is registered, accepted, handed on, rejected, returned and looked up (${language})`, async ({
    openApp,
  }) => {
    /** Opens the app at somebody's bank, and leads to what can be done with a cheque. */
    const openAs = async (name: string, nationalCode?: string) => {
      const page = await openApp({ as: { email: `${name}@pelora.example`, password }, language, theme });
      const { t, press, field } = handOn(page, language);
      const fill = (key: TextKey, text: string) => field(t(key)).fill(text);
      await openBank(page, language, nationalCode);
      return {
        press,
        fill,
        begin: async (action: TextKey) => {
          await press('SAYAD_CHECK');
          await page.getByRole('dialog').getByText(t(action), { exact: true }).click();
          await fill('SAYAD_ID', sayadId);
        },
        addReceiver: async (receiver: string, nationalId: string) => {
          await fill('RECEIVER_NAME', receiver);
          await fill('ACTUAL_NATIONAL_ID', nationalId);
          await press('ADD');
          await press('APPLY_N_NEXT');
        },
        sees: (key: TextKey) => expect(page.getByText(t(key), { exact: true }).last()).toBeVisible(),
      };
    };

    const maryam = await openAs('maryam');
    await maryam.begin('REGISTER_SAYAD');
    await maryam.fill('CHEQUE_AMOUNT', '۲٬۵۰۰٬۰۰۰');
    await maryam.fill('CHEQUE_DESCRIPTION', 'بابت اجاره');
    await maryam.press('CHEQUE_DUE_DATE');
    await maryam.press('apply');
    await maryam.press('APPLY_N_NEXT');
    await maryam.addReceiver('حسین نوری', '۰۰۳۴۵۶۷۸۹۵');
    await maryam.press('REGISTER_CHEQUE');
    await maryam.sees('CHEQUE_REGISTERED_SUCCESSFULLY');

    const hossein = await openAs('hossein.work', '0034567895');
    await hossein.begin('ACCEPT_REJECT_SAYAD');
    await hossein.press('INQUIRE_SAYAD');
    await hossein.sees('CHEQUE_WAITING');
    await hossein.press('OK');
    await hossein.sees('ACCEPT_SAYAD_ALERT');
    await hossein.press('OK');
    await hossein.sees('CHEQUE_ACCEPTED_SUCCESSFULLY');
    await hossein.begin('TRANSFER_SAYAD');
    await hossein.fill('CHEQUE_TRANSFER_DESCRIPTION', 'بابت تسویه');
    await hossein.press('APPLY_N_NEXT');
    await hossein.press('VERIFY_INFO');
    await hossein.addReceiver('مریم احمدی', '0012345679');
    await hossein.press('TRANSFER_CHEQUE');
    await hossein.sees('CHEQUE_TRANSFERRED_SUCCESSFULLY');

    await maryam.begin('ACCEPT_REJECT_SAYAD');
    await maryam.press('INQUIRE_SAYAD');
    await maryam.press('REJECT_CHEQUE');
    await maryam.sees('REJECT_SAYAD_ALERT');
    await maryam.press('REJECT_CHEQUE');
    await maryam.sees('CHEQUE_REJECTED_SUCCESSFULLY');

    await hossein.begin('RETURN_SAYAD');
    await hossein.fill('RETURN_DESCRIPTION', 'مبلغ اشتباه است');
    await hossein.press('INQUIRE_SAYAD');
    await hossein.press('RETURN_SAYAD');
    await hossein.press('RETURN_CHEQUE');
    await hossein.sees('CHEQUE_RETURNED_SUCCESSFULLY');

    await maryam.begin('INQUIRY_SAYAD');
    await maryam.press('INQUIRE_SAYAD');
    await maryam.press('I_ISSUED_THE_CHEQUE');
    await maryam.sees('CHEQUE_WITH_ISSUER');
    await maryam.press('CLOSE');
  });
}
