/*
 * Lets the user choose items and set a count for each, then hands on the lines with their total
 * price. The lines live in local state: the selection window adds to them, the cards change or
 * remove them, and the footer and the "next" button are worked out from them on each render.
 * Counts are kept as text during editing and become numbers only when the step is left.
 */
import { useState } from 'react';
import type { PaymentLink } from '@/api/gateway';
import { hasChanged } from '@/core/hasChanged';
import { sendAttributionEvent } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ItemSelectModal } from '@/features/documents/ItemSelectModal';
import type { SoldData } from '@/features/gateway/links/linkRoutes';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { Stepper } from '@/ui/amounts/Stepper';
import { IconTitleButton } from '@/ui/buttons/IconTitleButton';
import { GreyRow } from '@/ui/cards/GreyRow';
import { AppText } from '@/ui/text/AppText';
import { hasWrongCount, linesOfItems, priceOfLine, toItemLine, totalsOfLines, type ItemLine } from './itemLines';
import { ItemTotals } from './ItemTotals';
import { LinkStepFrame } from './LinkStepFrame';
import { RemovableGroup } from './RemovableGroup';

const STEP_TOKEN = process.env.EXPO_PUBLIC_PRODUCT_LINK_STEP_TOKEN ?? '';

export interface SoldStepProps {
  isEditing?: boolean;
  linkData?: PaymentLink;
  onNext: (sold: SoldData) => void;
}

/** The first step of a link that sells items: which, and how many of each. */
export function ItemsStep({ isEditing, linkData, onNext }: SoldStepProps) {
  const { t } = useTranslation();
  // The lines as the step began, built once and empty for a new link. Both the question about
  // leaving and the total price depend on comparing with them, so they must not follow later
  // edits.
  const [opened] = useState(() => (linkData?.itemsDetail ?? []).map(toItemLine));
  // A line is known by its place and not by its item. The same item can be added twice and gives
  // two cards, each with its own count, and removing one leaves the other.
  const [lines, setLines] = useState(opened);
  const [isChoosing, setIsChoosing] = useState(false);
  const handleNext = () => {
    sendAttributionEvent(STEP_TOKEN);
    // A new link always gets the total of its lines. A link that exists already gets undefined
    // while its lines equal the opened ones, and the new total as soon as a count changes or a
    // line is added. The presence of linkData decides this, not isEditing.
    onNext({
      itemsDetail: lines.map((line) => ({ ...line, count: Number(line.count) || 0 })),
      // A link without a price lets payers name the amount: it stays so while its items do.
      calculatedTotalPrice: linkData && !hasChanged(lines, opened) ? undefined : totalsOfLines(lines).price,
    });
  };
  return (
    <>
      <LinkStepFrame
        isEditing={isEditing}
        hasInput={hasChanged(lines, opened)}
        heading={t('SELECT_ITEMS_IN_PAYMENT_LINK')}
        description={t('SELECT_AND_CONFIGURE_ITEMS')}
        step={1}
        steps={4}
        isNextOff={!lines.length || hasWrongCount(lines)}
        onNext={handleNext}
        footer={<ItemTotals items={lines} />}
      >
        <IconTitleButton icon="plus-square" title={t('SELECT_ITEMS')} onPress={() => setIsChoosing(true)} />
        {lines.map((line, place) => (
          <ItemLineCard
            key={place}
            line={line}
            onCount={(count) => setLines(lines.map((one, index) => (index === place ? { ...one, count } : one)))}
            onDelete={() => setLines(lines.filter((_, index) => index !== place))}
          />
        ))}
      </LinkStepFrame>
      {isChoosing ? (
        <ItemSelectModal
          onModalClose={() => setIsChoosing(false)}
          handleItemsSelect={(items) => {
            // Added behind the present lines, so counts that were already set stay as they are.
            setLines([...lines, ...linesOfItems(items)]);
            // Takes the window out of the tree, so the next opening mounts it afresh.
            setIsChoosing(false);
          }}
          vatList={[]}
          hasCreateButton
        />
      ) : null}
    </>
  );
}

interface ItemLineCardProps {
  line: ItemLine;
  /**
   * Gets the raw text of the field, so an empty or half-typed count can stand there while the user
   * is typing.
   */
  onCount: (count: string) => void;
  onDelete: () => void;
}

/**
 * Checks its count by passing hasWrongCount a list of one, so a card shows its error by the same
 * rule that turns "next" off for the whole step. One can be taken away from a count of 2 but not
 * from 1: a line goes away through its remove button and not by counting down to 0.
 */
function ItemLineCard({ line, onCount, onDelete }: ItemLineCardProps) {
  const { t } = useTranslation();
  return (
    <RemovableGroup
      name={line.title}
      onRemove={onDelete}
      start={
        <>
          <AppText>{t('CALCULATED_PRICE')}</AppText>
          <RialAmountText style={{ flex: 1, fontWeight: '700' }}>{priceOfLine(line)}</RialAmountText>
        </>
      }
    >
      <GreyRow title={t('title')} value={line.title} />
      <Stepper
        label={t('COUNT')}
        itemName={line.title}
        value={line.count}
        onChangeText={(text) => onCount(text)}
        hasError={hasWrongCount([line])}
        canTakeOne={Number(line.count) > 1}
      />
    </RemovableGroup>
  );
}
