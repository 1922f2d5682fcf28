import { useMemo, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { InvoiceItem } from '@/api/invoices';
import { hasChanged } from '@/core/hasChanged';
import { KeyboardAwareScrollView } from '@/core/platform/window/keyboard';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { Figure } from '@/features/figures/documentFigures';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { figureText } from '@/ui/fields/typedAmount';
import { List } from '@/ui/lists/List';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import { LeaveQuestion } from '@/ui/pages/LeaveQuestion';
import { AppText } from '@/ui/text/AppText';
import {
  aggregateQuantities,
  movedCount,
  movedLines,
  remainingQuantity,
  type MovedLine,
  type QuantityField,
} from './quantities';
import { QuantityRow, type QuantityTexts } from './QuantityRow';

interface QuantityStepProps<Field extends QuantityField> {
  field: Field;
  title: string;
  onCancel: () => void;
  texts: QuantityTexts & { heading: TextKey; description: TextKey; count: TextKey };
  /** The invoice's lines. */
  lines?: readonly InvoiceItem[];
  /** The lines of earlier deliveries or returns of the invoice. */
  earlier: readonly (Pick<InvoiceItem, '_id' | 'variantId'> & Partial<Record<Field, number>>)[];
  /** What the moved goods come to. */
  priceOf: (lines: MovedLine<Field>[]) => number;
  onNext: (lines: MovedLine<Field>[]) => void;
  /** How much of a line there is to move. */
  quantityOf?: (line: InvoiceItem) => Figure;
}

/** A line may come with a quantity to start from. */
const ownQuantity = (line: InvoiceItem, field: QuantityField) =>
  (line as Partial<Record<QuantityField, Figure>>)[field];

const noLines: readonly InvoiceItem[] = [];

/** How much of each of an invoice's lines is delivered, or comes back. The server sees to it that it isn't too much. */
export const QuantityStep = observer(function QuantityStep<Field extends QuantityField>({
  field,
  title,
  onCancel,
  texts,
  lines = noLines,
  earlier,
  priceOf,
  onNext,
  quantityOf = ({ quantity }) => quantity,
}: QuantityStepProps<Field>) {
  const { t } = useTranslation();
  const [initial] = useState(() => lines.map((line) => String(ownQuantity(line, field) || 0)));
  const [typed, setTyped] = useState(initial);
  const before = useMemo(() => aggregateQuantities(lines, earlier, field), [lines, earlier, field]);
  const [onChange] = useState(
    () => (index: number, text: string) =>
      setTyped((earlierTexts) => earlierTexts.map((one, place) => (place === index ? text : one))),
  );
  const moved = movedLines(lines, typed, field);
  const selectAll = () =>
    setTyped(
      lines.map((line, index) =>
        String(ownQuantity(line, field) || Math.max(remainingQuantity(quantityOf(line), before[index]), 0)),
      ),
    );
  return (
    <StepFrame
      title={title}
      onCancel={onCancel}
      heading={t(texts.heading)}
      description={t(texts.description)}
      hasFlatlist
      step={1}
      steps={2}
      isNextOff={!moved.length}
      onNext={() => onNext(moved)}
      footer={
        moved.length ? (
          <View
            style={{
              flexDirection: 'row',
              flexWrap: 'wrap',
              justifyContent: 'space-between',
              gap: 8,
              paddingHorizontal: 16,
              paddingVertical: 12,
              borderTopWidth: 1,
              borderColor: preferencesStore.NEWCOLORS.border,
            }}
          >
            <AppText
              style={{ fontWeight: '700' }}
            >{`${t(texts.count)}: ${figureText(movedCount(moved, field))}`}</AppText>
            <View style={{ flexDirection: 'row', gap: 4 }}>
              <AppText style={{ fontWeight: '700' }}>{`${t('TOTAL_PRICE')}:`}</AppText>
              <CurrencyText style={{ fontWeight: '700' }}>{priceOf(moved)}</CurrencyText>
            </View>
          </View>
        ) : null
      }
    >
      <List
        data={lines}
        extraData={typed}
        keyExtractor={(_line, index) => String(index)}
        // Keeps the field that is being typed in when it is scrolled out of view.
        removeClippedSubviews={false}
        renderScrollComponent={(props) => <KeyboardAwareScrollView {...props} bottomOffset={16} />}
        ListHeaderComponent={<SecondaryButton title={t('SELECT_ALL')} onPress={selectAll} />}
        renderItem={({ item, index }) => (
          <QuantityRow
            line={item}
            index={index}
            texts={texts}
            before={before[index]}
            now={typed[index]}
            onChange={onChange}
          />
        )}
        contentContainerStyle={{ gap: 12, padding: 16 }}
      />
      {/* This step lies below the second one, so its question also covers that. */}
      <LeaveQuestion isAsked={typed.some((text, index) => hasChanged(text, initial[index]))} />
    </StepFrame>
  );
});
