import { memo } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { InvoiceItem } from '@/api/invoices';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { nameOfLine } from '@/features/documents/details/lineDescription';
import { LineName } from '@/features/documents/details/LineName';
import { numberOf } from '@/features/figures/documentFigures';
import { ItemPicture } from '@/features/items/shared/ItemPicture';
import { Stepper } from '@/ui/amounts/Stepper';
import { Panel } from '@/ui/cards/Panel';
import { figureText } from '@/ui/fields/typedAmount';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { remainingQuantity } from './quantities';

/** What the quantities of a line are called. */
export interface QuantityTexts {
  now: TextKey;
  before: TextKey;
  remaining: TextKey;
}

interface QuantityRowProps {
  line: InvoiceItem;
  index: number;
  texts: QuantityTexts;
  /** How much was moved earlier. */
  before: number;
  /** How much is moved now, as it was typed. */
  now: string;
  onChange: (index: number, text: string) => void;
}

/** One of the invoice's lines, with how much of it is moved now. An invoice may have hundreds, so only what changes is drawn. */
export const QuantityRow = memo(
  observer(function QuantityRow({ line, index, texts, before, now, onChange }: QuantityRowProps) {
    const { t } = useTranslation();
    const { errorRed } = preferencesStore.NEWCOLORS;
    const remaining = remainingQuantity(line.quantity, before, now);
    return (
      <Panel style={{ gap: 8 }}>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
          <ItemPicture item={line} size={53} />
          <View style={{ flex: 1, gap: 4 }}>
            <LineName line={line} />
            <AppText>{`${t('ITEM_QUANTITY_IN_INVOICE')}: ${figureText(line.quantity)}`}</AppText>
          </View>
        </View>
        <Stepper
          label={t(texts.now)}
          itemName={nameOfLine(line)}
          value={now}
          onChangeText={(text) => onChange(index, text)}
          canAddOne={remaining >= 1}
          canTakeOne={numberOf(now) >= 1}
        />
        <Quantity title={t(texts.before)} value={before} />
        <Quantity title={t(texts.remaining)} value={remaining} colour={remaining < 0 ? errorRed : undefined} />
      </Panel>
    );
  }),
);

const Quantity = observer(function Quantity({
  title,
  value,
  colour = preferencesStore.NEWCOLORS.neutralDarker,
}: {
  title: string;
  value: number;
  colour?: string;
}) {
  return (
    <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 8 }}>
      <AppText style={{ flexShrink: 1, color: colour }}>{title}</AppText>
      <AppText style={{ color: colour, fontWeight: '700' }}>
        {value < 0 ? leftToRightText(figureText(value)) : figureText(value)}
      </AppText>
    </View>
  );
});
