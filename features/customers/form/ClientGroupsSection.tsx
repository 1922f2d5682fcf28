import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useCrmGroups } from '@/features/customers/shared/crmGroups';
import { AddButton } from '@/ui/buttons/AddButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { CollapsibleSection } from '@/ui/cards/CollapsibleSection';
import { SelectField } from '@/ui/choices/SelectField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { RetryRow } from '@/ui/lists/RetryRow';
import { AppText } from '@/ui/text/AppText';
import { categoryOfColleague, internalCategories } from './categories';
import { CheckRow } from '@/ui/choices/CheckRow';
import type { FormSectionProps } from './formSection';
import { withGroup } from './withGroup';

interface ClientGroupsSectionProps extends FormSectionProps {
  isEmployee: boolean;
  onOpenCreateModal: () => void;
  onOpenDeleteModal: (groupId: string) => void;
}

/** Where the person belongs: the groups of a customer, or what a colleague does. */
export const ClientGroupsSection = observer(function ClientGroupsSection({
  isExpanded,
  onToggle,
  formState,
  updateFormState,
  isEmployee,
  onOpenCreateModal,
  onOpenDeleteModal,
}: ClientGroupsSectionProps) {
  const { t } = useTranslation();
  const { groups, hasFailed, reload } = useCrmGroups(!isEmployee);
  const { customerCategory, employeeTitle, crmGroupId = [] } = formState;
  if (isEmployee) {
    return (
      <CollapsibleSection title={t('CONTACT_CATEGORY')} icon="info" isExpanded={isExpanded} onToggle={onToggle}>
        <AppText>{t('CRM_GROUPS_DESCRIPTION')}</AppText>
        <SelectField
          selectorTitle={t('CONTACT_CATEGORY')}
          items={internalCategories}
          defaultValueByIndex={internalCategories.indexOf(categoryOfColleague(customerCategory))}
          handleSelect={(category) => updateFormState({ customerCategory: category })}
        />
        <FloatingLabelInput
          placeholder={t('EMPLOYEE_TITLE')}
          value={employeeTitle}
          onChangeText={(text) => updateFormState({ employeeTitle: text })}
        />
      </CollapsibleSection>
    );
  }
  return (
    <CollapsibleSection title={t('CRM_GROUPS')} icon="crm-group" isExpanded={isExpanded} onToggle={onToggle}>
      <AppText style={{ marginBottom: 8 }}>{t('CRM_GROUPS_DESCRIPTION')}</AppText>
      {hasFailed ? <RetryRow text={t('GROUPS_NOT_LOADED')} onRetry={reload} /> : null}
      {groups.map(({ _id, title, count = 0 }) => {
        const isChosen = crmGroupId.includes(_id);
        return (
          <CheckRow
            key={_id}
            title={title}
            subtitle={`${count} ${t('MEMBER')}`}
            isChecked={isChosen}
            onPress={() => updateFormState({ crmGroupId: withGroup(crmGroupId, _id, !isChosen) })}
          >
            {businessStore.hasAuthority('DELETE_ALL_CUSTOMER') ? (
              <IconButton
                icon="delete"
                ink={preferencesStore.NEWCOLORS.errorRed}
                label={`${t('delete')} ${title}`}
                onPress={() => onOpenDeleteModal(_id)}
              />
            ) : null}
          </CheckRow>
        );
      })}
      <AddButton title={t('ADD_NEW_GROUP')} onPress={onOpenCreateModal} />
    </CollapsibleSection>
  );
});
