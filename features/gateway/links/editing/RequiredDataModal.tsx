import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { PayerFormRow } from '@/features/gateway/links/linkRoutes';
import { switchRequired, switchRow } from '@/features/gateway/links/writing/payerForm';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FieldGroup } from '@/ui/cards/FieldGroup';
import { Switch } from '@/ui/choices/Switch';
import { AppIcon } from '@/ui/icons/AppIcon';
import { ModalPage } from '@/ui/pages/frames/ModalPage';
import { AppText } from '@/ui/text/AppText';

interface RequiredDataModalProps {
  isModalVisible: boolean;
  onModalClose: () => void;
  requiredData: readonly PayerFormRow[];
  /** Receives the rows when the user saves them. */
  setRequiredData: (rows: PayerFormRow[]) => void;
}

/** What payers are asked, for a page that shows the rest of a link. What isn't saved stays here until the page is left. */
export function RequiredDataModal({
  isModalVisible,
  onModalClose,
  requiredData,
  setRequiredData,
}: RequiredDataModalProps) {
  const { t } = useTranslation();
  const fixed = requiredData.filter(({ editable }) => !editable);
  const [rows, setRows] = useState(() => requiredData.filter(({ editable }) => editable));
  const replace = (place: number, row: PayerFormRow) =>
    setRows(rows.map((one, index) => (index === place ? row : one)));
  const handleSave = () => {
    setRequiredData([...fixed, ...rows]);
    onModalClose();
  };
  return isModalVisible ? (
    <ModalPage
      onClose={onModalClose}
      title={t('PAYMENT_FORM_DATA')}
      footer={<PrimaryButton title={t('SAVE')} onPress={handleSave} />}
    >
      {fixed.map((row) => (
        <QuestionCard key={row.title} row={row} />
      ))}
      {rows.map((row, place) => (
        <QuestionCard
          key={row.title}
          row={row}
          onEnable={() => replace(place, switchRow(row))}
          onRequire={() => replace(place, switchRequired(row))}
        />
      ))}
    </ModalPage>
  ) : null;
}

interface QuestionCardProps {
  row: PayerFormRow;
  /** A question without these stays as it is. */
  onEnable?: () => void;
  onRequire?: () => void;
}

const QuestionCard = observer(function QuestionCard({ row, onEnable, onRequire }: QuestionCardProps) {
  const { t } = useTranslation();
  const { title, enabled, required } = row;
  return (
    <FieldGroup>
      <View style={{ minHeight: 44, flexDirection: 'row', alignItems: 'center' }}>
        <AppText style={{ flex: 1, fontSize: 14, fontWeight: '700' }}>{title}</AppText>
        {onEnable ? <Switch label={title} isOn={enabled} onChange={onEnable} /> : null}
      </View>
      <Pressable
        accessibilityRole="checkbox"
        accessibilityLabel={`${title}, ${t('REQUIRED')}`}
        aria-checked={required}
        disabled={!onRequire || !enabled}
        onPress={onRequire}
        style={{ minHeight: 44, flexDirection: 'row', alignItems: 'center', opacity: enabled ? 1 : 0.5 }}
      >
        <AppText style={{ flex: 1 }}>{t('REQUIRED')}</AppText>
        <AppIcon name={required ? 'check-box-checked' : 'check-box-empty'} size={24} />
      </Pressable>
    </FieldGroup>
  );
});
