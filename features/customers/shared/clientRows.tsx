import { observer } from 'mobx-react-lite';
import type { CustomerAddress, CustomFieldValue } from '@/api/customers';
import { openTypedAddress } from '@/core/platform/openAddress';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { GreyRow } from '@/ui/cards/GreyRow';
import { Panel } from '@/ui/cards/Panel';
import { hasNonEmptyProperty } from '@/ui/lists/filters';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Heading } from '@/ui/text/Heading';
import { generateAddress } from './customerAddress';

/** A field that the business itself has added to its customers. */
export const CustomFieldRow = observer(function CustomFieldRow({ name, type, value }: CustomFieldValue) {
  const { t } = useTranslation();
  if (type === 'BOOLEAN') return <GreyRow title={name} value={t(value ? 'YES' : 'NO')} />;
  if (type === 'DATE') return <GreyRow title={name} valueType="date" value={value ? Number(value) : undefined} />;
  const text = String(value ?? '');
  if (type !== 'LINK' || !text) return <GreyRow title={name} value={text} />;
  return <GreyRow title={name} value={leftToRightText(text)} onPress={() => void openTypedAddress(text)} />;
});

/** An address in a card of its own; nothing without one. */
export const AddressBlock = observer(function AddressBlock({
  title,
  address,
}: {
  title: string;
  address?: CustomerAddress;
}) {
  const { t } = useTranslation();
  if (!address || !hasNonEmptyProperty(address)) return null;
  return (
    <Panel style={{ gap: 8, marginTop: 8 }}>
      <Heading size={14}>{title}</Heading>
      <GreyRow title={t('address')} value={generateAddress(address)} layout="column" />
      {address.zipCode ? <GreyRow title={t('zipCode')} value={leftToRightText(address.zipCode)} /> : null}
      {address.phone ? <GreyRow title={t('phone')} value={leftToRightText(address.phone)} /> : null}
    </Panel>
  );
});
