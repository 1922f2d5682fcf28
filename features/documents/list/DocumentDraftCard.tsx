import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { removeDraft, type Draft, type DraftKind } from '@/core/stores/drafts';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { DocumentForm } from '@/features/documents/editor/documentForm';
import { InvoiceCardHead } from '@/features/documents/InvoiceCardParts';
import { billedFiguresOf } from '@/features/figures/documentArithmetic';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { IconButton } from '@/ui/buttons/IconButton';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import type { IconName } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';

export interface DocumentDraftCardProps {
  draft: Draft<DocumentForm>;
  /** Where the draft lies. */
  kind: DraftKind;
  icon?: IconName;
  /** Opens the editor. */
  open: (draft: Draft<DocumentForm>) => void;
}

/** A document that only this device knows yet. It is written on in the editor, or given up. */
export const DocumentDraftCard = observer(function DocumentDraftCard({
  draft,
  kind,
  icon,
  open,
}: DocumentDraftCardProps) {
  const { t } = useTranslation();
  const [isAsking, setIsAsking] = useState(false);
  const { border, errorRed, major } = preferencesStore.NEWCOLORS;
  const remove = async () => {
    const isRemoved = await removeDraft(kind, businessStore.selectedBusinessId, draft.uniqueId);
    if (!isRemoved) ToastItAlert(t('problem'));
  };
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        borderWidth: 1,
        borderRadius: 16,
        borderColor: border,
        backgroundColor: major,
      }}
    >
      <Pressable
        accessibilityRole="button"
        onPress={() => open(draft)}
        style={({ pressed }) => ({ flex: 1, padding: 12, opacity: pressed ? 0.5 : 1 })}
      >
        <InvoiceCardHead icon={icon} name={draft.selectedCustomer.customerDisplayName}>
          <AppText style={{ fontSize: 12, color: errorRed }}>{t('DRAFTED_INVOICE')}</AppText>
          <CurrencyText style={{ marginStart: 'auto', fontSize: 14, fontWeight: '700' }}>
            {billedFiguresOf(draft).total}
          </CurrencyText>
        </InvoiceCardHead>
      </Pressable>
      <IconButton icon="delete" label={t('DRAFT_DELETE')} onPress={() => setIsAsking(true)} />
      <ConfirmModal
        isModalVisible={isAsking}
        onModalClose={() => setIsAsking(false)}
        alertTitle={t('DRAFT_DELETE')}
        modalMessage={t('DRAFT_DELETE_ALERT')}
        cancelButtonText={t('cancel')}
        actionButtonText={t('delete')}
        handleConfirm={() => {
          setIsAsking(false);
          void remove();
        }}
      />
    </View>
  );
});
