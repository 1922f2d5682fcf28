/*
 * Changes a document's lines in a window, on a copy that leaves it only through onAccept. Each
 * form reports an edit with its lineId, and the handlers change that line in the state. At the
 * next drawing the document's discount is shared out anew over the current lines, and each form
 * gets its part. Lines, unfolded ids and kinds of discount are three separate states joined by
 * lineId, so that a deletion can't mix them up. Closing the window goes through useWindowQuestion,
 * while the cancel button calls onClose directly.
 */
import { useEffect, useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type FlatList } from 'react-native';
import type { VatAccount } from '@/api/registers';
import { hasChanged } from '@/core/hasChanged';
import { KeyboardAwareScrollView } from '@/core/platform/window/keyboard';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { distributeInvoiceDiscount } from '@/features/figures/documentArithmetic';
import { hasTrueProperty } from '@/ui/amounts/checks';
import { discountKindOf, type Discount, type DiscountKind } from '@/ui/amounts/discounts';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { HeaderNoTab } from '@/ui/pages/frames/HeaderNoTab';
import { ModalPage } from '@/ui/pages/frames/ModalPage';
import { useWindowQuestion } from '@/ui/pages/LeaveQuestion';
import { useKeyboardVisible } from '@/ui/pages/useKeyboardVisible';
import { changeLine, type FormLine } from './formLine';
import { InvoiceItemForm } from './InvoiceItemForm';

/**
 * The discount inherited here is the document's. Each line has its own under the same field names.
 */
interface ItemFormsModalProps extends Discount {
  /** As they are when the window opens: it works on a copy of its own. */
  items: FormLine[];
  /** The document's own: what was just chosen isn't among them yet. */
  documentItems: readonly FormLine[];
  /** The places of the lines that are open at first. */
  expandedIndices?: readonly number[];
  scrollToIndex?: number;
  vatList: readonly VatAccount[];
  isPurchase?: boolean;
  onAccept: (items: FormLine[]) => void;
  onClose: () => void;
}

/**
 * How long the list is left alone before it is scrolled to a line, in milliseconds.
 */
const SETTLING_MS = 300;

/** Changes a document's lines. */
export const ItemFormsModal = observer(function ItemFormsModal({
  items,
  documentItems,
  expandedIndices = [],
  scrollToIndex,
  vatList,
  discountFlat,
  discountRate,
  isPurchase = false,
  onAccept,
  onClose,
}: ItemFormsModalProps) {
  const { t } = useTranslation();
  const title = t(isPurchase ? 'ITEMS' : 'SELECTED_ITEMS');
  const isKeyboardVisible = useKeyboardVisible();
  const [lines, setLines] = useState(items);
  // Places become ids at once, as a deletion moves places: with A and B and the place 1, B stays
  // open after A is gone. Each place must exist in items, or reading its lineId throws.
  const [expanded, setExpanded] = useState(() => new Set(expandedIndices.map((index) => items[index].lineId)));
  /** Kept for each line, as emptying the amount must not change the kind of discount. */
  const [discountKinds, setDiscountKinds] = useState<Record<string, DiscountKind>>(() =>
    Object.fromEntries(items.map((line) => [line.lineId, discountKindOf(line)])),
  );

  // Compared with the document's lines and not with items, so that lines just chosen count as a
  // change even if nothing was typed.
  const { close, question } = useWindowQuestion(hasChanged(lines, documentItems), onClose);
  const list = useRef<FlatList<FormLine>>(null);
  const lineCount = lines.length;
  useEffect(() => {
    // A list throws when told to scroll beyond its last line, so such an index is passed over.
    if (scrollToIndex === undefined || scrollToIndex >= lineCount) return undefined;
    const timer = setTimeout(() => list.current?.scrollToIndex({ index: scrollToIndex, viewOffset: 16 }), SETTLING_MS);
    // Stops a scroll that is still waiting when the window closes or the target changes.
    return () => clearTimeout(timer);
  }, [scrollToIndex, lineCount]);

  // Starts from the state before and not from the lines last drawn, so that edits in quick
  // succession build on each other. The other lines remain the same objects, which lets their
  // memoized forms skip drawing.
  const handleItemEdit = useLatestCallback((lineId: string, patch: Partial<FormLine>) =>
    setLines((before) => before.map((line) => (line.lineId === lineId ? changeLine(line, patch) : line))),
  );
  // The kind is stored apart from the amounts, so both have to be updated here. It decides which
  // discount field is shown, while the amounts go through the same path as typing.
  const handleSelectDiscount = useLatestCallback((lineId: string, kind: DiscountKind) => {
    setDiscountKinds((before) => ({ ...before, [lineId]: kind }));
    if (kind === 'NONE') handleItemEdit(lineId, { discountRate: '', discountFlat: '' });
    else handleItemEdit(lineId, kind === 'flat' ? { discountRate: '0' } : { discountFlat: '0' });
  });
  // Goes by id, as the forms don't know their place in the list.
  const handleDeleteItem = useLatestCallback((lineId: string) =>
    setLines((before) => before.filter((line) => line.lineId !== lineId)),
  );
  const toggleExpanded = useLatestCallback((lineId: string) =>
    setExpanded((before) => {
      // A copy, because React compares state by identity and would not redraw for the same set.
      const after = new Set(before);
      // Deleting returns false when the id wasn't there, so one call both closes an open line and
      // finds out that a closed one has to be opened.
      if (!after.delete(lineId)) after.add(lineId);
      return after;
    }),
  );

  // Worked out from the lines as they are now, since changing or deleting one can alter the parts
  // of the others. The result is read by index and so follows the order of the lines.
  const shares = distributeInvoiceDiscount({ items: lines, discountFlat, discountRate });
  // One line with an error is enough to block accepting, even if it is collapsed or out of view.
  // An empty list blocks it as well.
  const hasErrors = lines.some(({ errors }) => hasTrueProperty(errors));
  // The list redraws its rows only when its own props change, so extraData has to name the other
  // values that renderItem reads. Leaving out expanded, for example, would let a press on a line's
  // head go without effect on the screen.
  return (
    <ModalPage
      onClose={close}
      title={title}
      header={
        <View>
          <HeaderNoTab noBack title={title} />
          {/* Laid over the header, so that the title stays in the middle. */}
          <View style={{ position: 'absolute', top: 0, bottom: 0, end: 16, justifyContent: 'center', zIndex: 1 }}>
            <TextButton
              title={t('cancel')}
              titleStyle={{ color: preferencesStore.NEWCOLORS.errorRed }}
              onPress={onClose}
            />
          </View>
        </View>
      }
      hasFlatlist
      footer={
        isKeyboardVisible ? null : (
          <PrimaryButton title={t('ACCEPT')} deactive={!lineCount || hasErrors} onPress={() => onAccept(lines)} />
        )
      }
    >
      <List
        ref={list}
        data={lines}
        extraData={[shares, expanded, discountKinds, vatList]}
        keyExtractor={({ lineId }) => lineId}
        // Keeps the field that is being typed in when it is scrolled out of view.
        removeClippedSubviews={false}
        renderScrollComponent={(props) => <KeyboardAwareScrollView {...props} bottomOffset={16} />}
        renderItem={({ item, index }) => (
          <InvoiceItemForm
            item={item}
            vatList={vatList}
            invoiceDiscountShare={shares[index]}
            isExpanded={expanded.has(item.lineId)}
            discountType={discountKinds[item.lineId]}
            isPurchase={isPurchase}
            onToggleExpanded={toggleExpanded}
            handleDeleteItem={handleDeleteItem}
            handleItemEdit={handleItemEdit}
            handleSelectDiscount={handleSelectDiscount}
          />
        )}
        contentContainerStyle={{ flexGrow: 1, gap: 12, padding: 16 }}
        emptyState={
          <View style={{ flex: 1, justifyContent: 'center' }}>
            <EmptyList title={t('noItem')} />
          </View>
        }
      />
      {question}
    </ModalPage>
  );
});
