import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { FormPartProps } from '@/features/customers/form/formSection';
import { withGroup } from '@/features/customers/form/withGroup';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { AppText } from '@/ui/text/AppText';
import { CrmGroupSelectModal } from './CrmGroupSelectModal';

/** The groups that a person is in, which a tap lets the user choose. */
export const GroupBox = observer(function GroupBox({ formState, updateFormState }: FormPartProps) {
  const { t } = useTranslation();
  const { border, major, neutralBody } = preferencesStore.NEWCOLORS;
  const [isChoosing, setIsChoosing] = useState(false);
  const groupIds = formState.crmGroupId ?? [];
  const titles = groupIds.flatMap((id) => businessStore.crmGroupList.find(({ _id }) => _id === id)?.title ?? []);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={[t('group'), ...titles].join(' ')}
        onPress={() => setIsChoosing(true)}
        style={({ pressed }) => ({
          minHeight: 48,
          marginTop: 16,
          flexDirection: 'row',
          flexWrap: 'wrap',
          alignItems: 'center',
          gap: 8,
          paddingHorizontal: 16,
          paddingVertical: 8,
          borderWidth: 1,
          borderRadius: 10,
          borderColor: border,
          backgroundColor: major,
          opacity: pressed ? 0.5 : 1,
        })}
      >
        <SvgIcon name="client-groups" size={20} />
        <AppText>{t('group')}</AppText>
        {titles.map((title) => (
          <View
            key={title}
            style={{ paddingHorizontal: 12, paddingVertical: 6, borderRadius: 16, backgroundColor: neutralBody }}
          >
            <AppText>{title}</AppText>
          </View>
        ))}
      </Pressable>
      {isChoosing ? (
        <CrmGroupSelectModal
          onModalClose={() => setIsChoosing(false)}
          selectedGroups={groupIds}
          handleGroupSelect={({ _id }, isSelected) =>
            updateFormState(({ crmGroupId = [] }) => ({ crmGroupId: withGroup(crmGroupId, _id, isSelected) }))
          }
        />
      ) : null}
    </>
  );
});
