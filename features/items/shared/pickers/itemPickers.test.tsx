import { useState } from 'react';
import { act, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { QueryClientProvider } from '@tanstack/react-query';
import { filterSortItem, type Item } from '@/api/items';
import type { BarcodeCameraProps } from '@/core/platform/pictures/BarcodeCamera';
import { appQueryClient } from '@/core/queryClient';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { button, press, startingWith } from '@/testing/hand';
import { testLanguage } from '@/testing/testLanguage';
import { signIn, testBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';
import { ItemPickerModal } from './ItemPickerModal';
import { ItemVariantPickerModal } from './ItemVariantPickerModal';
import { QuickItemCreateModal } from './QuickItemCreateModal';

let camera: BarcodeCameraProps | undefined;
jest.mock('@/core/platform/pictures/BarcodeCamera', () => ({
  BarcodeCamera: (props: BarcodeCameraProps) => {
    camera = props;
    return null;
  },
}));
jest.mock('@/core/platform/pictures/pickImage', () => ({ isCameraAllowed: async () => true }));

const shop = 'business-toranj';
const mug = 'ماگ ترنج';
const beans = 'دان قهوه هدیه';
const backend = testBackend();

let calls: string[] = [];
const log = (name: string) => (value?: boolean | { name?: string }) =>
  calls.push(`${name} ${typeof value === 'object' ? value.name : value}`);

beforeEach(async () => {
  backend.reset();
  calls = [];
  camera = undefined;
  appQueryClient.clear();
  await signIn('maryam@pelora.example', shop);
});

const draw = (piece: React.ReactElement) =>
  render(
    <QueryClientProvider client={appQueryClient}>
      <LanguageContext value={testLanguage}>{piece}</LanguageContext>
    </QueryClientProvider>,
  );
const told = (text: string) =>
  waitFor(() => expect(toastStore.messages.map(({ message }) => message)).toContain(t(text)));

/** A screen as those that choose an item. */
function PickerScreen() {
  const [isOpen, setIsOpen] = useState(true);
  return isOpen ? (
    <ItemPickerModal
      setIsModalVisible={(isVisible) => {
        log('visible')(isVisible);
        setIsOpen(isVisible);
      }}
      handleItemSelect={log('selected')}
      setIsItemCreateModalVisible={log('create')}
      onModalClose={log('left')}
    />
  ) : null;
}

async function scan(data: string) {
  await press(t('scanBarcode'));
  await waitFor(() => expect(camera).toBeDefined());
  act(() => camera!.onRead({ type: 'ean13', data }));
  camera = undefined;
}

test('the list follows what is typed once the user has searched, and a scan until the next search', async () => {
  draw(<PickerScreen />);
  const search = await screen.findByRole('textbox');
  await screen.findByText('آموزش باریستا');
  await userEvent.type(search, 'هدیه');
  expect(screen.queryByText('آموزش باریستا')).not.toBeNull();
  await userEvent.type(search, '{Enter}');
  await screen.findByText(beans);
  await waitFor(() => expect(screen.queryByText('آموزش باریستا')).toBeNull());

  await scan('6260001000206');
  await screen.findByText(mug);
  expect(screen.queryByText(beans)).toBeNull();
  await userEvent.type(search, '{Backspace}');
  await screen.findByText(beans);
  expect(screen.queryByText(mug)).toBeNull();

  await userEvent.clear(search);
  await userEvent.type(search, '{Enter}');
  await screen.findByText('آموزش باریستا');

  backend.failNext({ path: `/items/${shop}`, status: 500 });
  await scan('6260001000206');
  await told('itemSearchProblem');
  await press(/آموزش باریستا/);
  expect(calls).toEqual(['selected آموزش باریستا', 'visible false']);
});

test('the ways out of the picker without an item, each told in its own way', async () => {
  const open = () => {
    calls = [];
    draw(<PickerScreen />);
  };
  open();
  await press(t('NEW_ITEM'));
  expect(calls).toEqual(['create true', 'visible false']);
  open();
  await press(t('CLOSE'));
  await waitFor(() => expect(calls).toEqual(['left undefined', 'visible false']));
  open();
  await scan('404');
  await told('noItemBarcode');
  expect(calls).toEqual(['visible false']);
});

test('variants that could not be loaded can be asked for again', async () => {
  const { data } = (await filterSortItem(shop, 0, `&name=${encodeURIComponent(mug)}`))!;
  backend.failNext({ path: '/items/variants/:companyId/:itemId', status: 500, times: 2 });
  draw(
    <ItemVariantPickerModal
      selectedItem={data![0]}
      setIsModalVisible={log('visible')}
      handleItemImport={log('chosen')}
      onModalClose={log('left')}
    />,
  );
  await press(t('RETRY'));
  await press('زرد');
  await press(t('CLOSE'));
  expect(calls).toEqual([`chosen ${mug} - زرد`, 'left undefined', 'visible false']);
});

test('a new item is made once, and handed over as a line with its VAT account', async () => {
  const onItemCreated = jest.fn<void, [Partial<Item>]>(() => void log('line')());
  draw(
    <QuickItemCreateModal
      onModalClose={log('closed')}
      setIsItemSelectModalVisible={log('picker')}
      onItemCreated={onItemCreated}
    />,
  );
  const write = (label: string, text: string) =>
    userEvent.type(screen.getByLabelText(new RegExp(`^${label}`), { selector: 'input' }), text);
  const choose = async (field: string, option: string) => {
    await press(startingWith(field));
    await userEvent.click(await screen.findByRole('option', { name: option }));
  };
  const canSave = async () => (await button(t('SAVE'))).getAttribute('aria-disabled') !== 'true';

  await choose(t('SELECT_VAT_RATE'), '10');
  await write(t('itemName'), 'چای');
  await write(t('quantityStock'), '9'.repeat(20));
  expect(await canSave()).toBe(false);
  // A service has no stock that could be wrong.
  await choose(t('type'), t('SERVICE'));
  expect(screen.queryByLabelText(new RegExp(`^${t('quantityStock')}`))).toBeNull();
  expect(await canSave()).toBe(true);
  await choose(t('type'), t('PRODUCT'));
  await userEvent.clear(screen.getByLabelText(new RegExp(`^${t('quantityStock')}`), { selector: 'input' }));
  await choose(t('DISCOUNT'), t('percent'));
  // A percentage of no price.
  expect(await canSave()).toBe(false);
  await write(t('pricePerUnit'), '۲۰۰۰');
  await write(t('discountPercent'), '25');
  await press(t('addOne'));
  await userEvent.click(screen.getByRole('switch', { name: t('DISPOSABLE_ITEM') }));

  backend.clearRequests();
  backend.failNext({ path: `/items/create/${shop}`, status: 400, body: { success: false, message: 'SERVER_FAULT' } });
  await press(t('SAVE'));
  await told('SERVER_FAULT');
  await userEvent.dblClick(await button(t('SAVE')));
  await waitFor(() => expect(calls).toEqual(['line undefined', 'picker true', 'closed undefined']));
  const sent = backend.requests().filter(({ method }) => method === 'POST');
  expect(sent).toHaveLength(2);
  expect(sent[1].body).toMatchObject({
    ...{ type: 'PRODUCT', name: 'چای', unitPrice: 2000, discountRate: 25, discountFlat: 0 },
    ...{ inventoryCount: 1, taxable: 10, purchaseTaxable: 0, purchaseUnitPrice: 0, doNotSave: true },
  });
  expect(onItemCreated.mock.calls[0][0]).toMatchObject({
    ...{ name: 'چای', taxable: '10', totalPrice: '1650', accCode: expect.any(Number), vatAccCode: expect.any(Number) },
  });
});
