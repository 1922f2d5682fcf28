import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';
import type { Item } from '@/api/items';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { ItemPickerModal } from '@/features/items/shared/ItemPickerModal';
import { ItemVariantPickerModal } from '@/features/items/shared/ItemVariantPickerModal';
import { QuickItemCreateModal } from '@/features/items/shared/QuickItemCreateModal';
import { checkPersistedData, runStartupCheck } from '@/session/startupCheck';
import { Group, say } from '@/showcase/Group';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { ToastIt } from '@/ui/toasts/toasts';

async function startSession() {
  await checkPersistedData();
  if (userAccountStore.token) await runStartupCheck();
}

/** An item, then one of its variants, or a new item. */
function Items() {
  const [open, setOpen] = useState<'picker' | 'form'>();
  const [selectedItem, setSelectedItem] = useState<Item>();
  const set = (name: 'picker' | 'form') => (isOpen: boolean) =>
    setOpen((before) => (isOpen ? name : before === name ? undefined : before));
  const pick = ({ name, accCode }: { name?: string; accCode?: number }) => {
    setSelectedItem(undefined);
    ToastIt(`${name} ${accCode}`);
  };
  return (
    <Group name="ItemPickerModal">
      <SecondaryButton title={say('Choose an item', 'انتخاب کالا')} onPress={() => setOpen('picker')} />
      {open === 'picker' ? (
        <ItemPickerModal
          isModalVisible
          setIsModalVisible={set('picker')}
          handleItemSelect={(item) => (item.availableVariants?.length ? setSelectedItem(item) : pick(item))}
          setIsItemCreateModalVisible={set('form')}
        />
      ) : null}
      {selectedItem ? (
        <ItemVariantPickerModal
          selectedItem={selectedItem}
          isModalVisible
          setIsModalVisible={() => setSelectedItem(undefined)}
          handleItemImport={pick}
        />
      ) : null}
      {open === 'form' ? (
        <QuickItemCreateModal
          isModalVisible
          onModalClose={() => set('form')(false)}
          setIsItemSelectModalVisible={set('picker')}
          showIsInternalUseOnly
          onItemCreated={({ name, totalPrice }) => ToastIt(`${name} ${totalPrice}`)}
        />
      ) : null}
    </Group>
  );
}

/** Windows in which other areas choose a record. They show the data of whoever is signed in on this device. */
export default observer(function PickersSection() {
  useEffect(() => void startSession(), []);
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
      <Group name={businessStore.selectedBusinessData?.name ?? say('Nobody is signed in', 'کسی وارد نشده است')}>
        <Items />
      </Group>
    </ScrollView>
  );
});
