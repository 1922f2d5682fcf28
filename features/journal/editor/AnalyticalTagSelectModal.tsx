import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { VoucherLineTag } from '@/api/vouchers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TagChips } from '@/features/journal/tags/TagChips';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { Heading } from '@/ui/text/Heading';

interface AnalyticalTagSelectModalProps {
  /** Those that the line has. */
  selectedTags: readonly VoucherLineTag[];
  onSave: (analyticalTags: VoucherLineTag[]) => void;
  onModalClose: () => void;
}

/** Chooses the tags of a voucher's line. What is tapped counts once it is saved. */
export function AnalyticalTagSelectModal({ selectedTags, onSave, onModalClose }: AnalyticalTagSelectModalProps) {
  const { t } = useTranslation();
  // Includes tags that are switched off or deleted: they have no chip here, and stay on the line.
  const [analyticalTags, setAnalyticalTags] = useState([...selectedTags]);
  const isSame = (one: VoucherLineTag, other: VoucherLineTag) =>
    one.tagDefinitionId === other.tagDefinitionId && one.tagValueId === other.tagValueId;
  const has = (tag: VoucherLineTag) => analyticalTags.some((one) => isSame(one, tag));
  const toggleTagValue = (tag: VoucherLineTag) =>
    setAnalyticalTags(has(tag) ? analyticalTags.filter((one) => !isSame(one, tag)) : [...analyticalTags, tag]);
  return (
    <BottomSheetModal
      hasCloseBtn
      hasOwnScroll
      modalHeight="80%"
      label={t('SELECT_ANALYTICAL_TAGS')}
      onModalClose={onModalClose}
      style={{ padding: 0 }}
    >
      <Heading style={{ padding: 16, marginEnd: 40 }}>{t('SELECT_ANALYTICAL_TAGS')}</Heading>
      <ScrollView style={{ flexGrow: 1, flexShrink: 1 }} contentContainerStyle={{ padding: 16, paddingTop: 0 }}>
        <TagChips
          isSelected={({ _id: tagValueId }, { _id: tagDefinitionId }) => has({ tagDefinitionId, tagValueId })}
          onToggle={({ _id: tagValueId }, { _id: tagDefinitionId }) => toggleTagValue({ tagDefinitionId, tagValueId })}
        />
      </ScrollView>
      <View style={{ padding: 16 }}>
        <PrimaryButton title={t('save')} onPress={() => onSave(analyticalTags)} />
      </View>
    </BottomSheetModal>
  );
}
