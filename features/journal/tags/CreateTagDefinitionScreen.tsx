import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { FormPage } from '@/ui/pages/frames/FormPage';
import { leaveUnasked } from '@/ui/pages/LeaveQuestion';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { Heading } from '@/ui/text/Heading';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { useCreateTagDefinition, useCreateTagValue } from './tagDefinitionQueries';

const PAUSE_MS = 1000;

/** One of the fields for values: there is always an empty one. */
interface ValueRow {
  id: number;
  text: string;
}

/** Creates a tag with its first values. */
export default observer(function CreateTagDefinitionScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { isBusy, run } = useBusy();
  const [name, setName] = useState('');
  const [rows, setRows] = useState<ValueRow[]>([{ id: 0, text: '' }]);
  const change = (next: ValueRow[]) => {
    const hasEmptyRow = next.some(({ text }) => text === '');
    setRows(hasEmptyRow ? next : [...next, { id: Math.max(...next.map(({ id }) => id)) + 1, text: '' }]);
  };
  const values = rows.map(({ text }) => text.trim()).filter(Boolean);

  const companyId = businessStore.selectedBusinessId;
  const { mutateAsync: createTagDefinition } = useCreateTagDefinition(companyId);
  const { mutateAsync: createTagValue } = useCreateTagValue(companyId);

  const createAll = async () => {
    const { data } = await createTagDefinition({ name: name.trim() });
    if (!data?.tagDefinition._id) throw new Error('problem');
    const refused: string[] = [];
    for (const [index, value] of values.entries()) {
      if (index > 0) await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
      try {
        await createTagValue({ tagDefinitionId: data.tagDefinition._id, name: value, isActive: true });
      } catch {
        refused.push(value);
      }
    }
    return refused;
  };
  const handleSubmit = () =>
    run(async (isHere) => {
      try {
        const refused = await createAll();
        if (refused.length) ToastItAlert(`${t('SOME_TAG_VALUES_REFUSED')} ${refused.join(' - ')}`);
        else ToastIt(t('TAG_DEFINITION_CREATED_SUCCESSFULLY'));
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
        return;
      }
      // The tag exists, even if some of its values couldn't be added.
      if (isHere()) leaveUnasked(() => navigation.goBack());
    });

  return (
    <FormPage
      title={t('CREATE_TAG_DEFINITION')}
      onSave={() => void handleSubmit()}
      saveTitle={t('create')}
      isSaving={isBusy}
      deactive={!name.trim() || !values.length}
      hasInput={values.length > 0}
    >
      <FloatingLabelInput required placeholder={t('TAG_DEFINITION_NAME')} value={name} onChangeText={setName} />
      <Heading size={14} style={{ marginTop: 24 }}>
        {t('TAG_VALUES')}
      </Heading>
      {rows.map(({ id, text }, index) => {
        const isLast = index === rows.length - 1;
        return (
          <View key={id} style={{ flexDirection: 'row', alignItems: 'flex-end', gap: 8 }}>
            <View style={{ flex: 1 }}>
              <FloatingLabelInput
                placeholder={t(isLast && index > 0 ? 'ADD_ANOTHER_TAG_VALUE' : 'TAG_VALUE_NAME')}
                value={text}
                onChangeText={(typed) => change(rows.map((row) => (row.id === id ? { id, text: typed } : row)))}
              />
            </View>
            {isLast ? null : (
              <IconButton
                icon="delete"
                ink={preferencesStore.NEWCOLORS.errorRed}
                label={`${t('delete')}, ${text}`}
                onPress={() => change(rows.filter((row) => row.id !== id))}
              />
            )}
          </View>
        );
      })}
    </FormPage>
  );
});
