import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { TaskLabel } from '@/api/tasks';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import {
  useCreateTaskLabel,
  useDeleteTaskLabel,
  useTaskLabels,
  useUpdateTaskLabel,
} from '@/features/tasks/shared/taskLabelQueries';
import { IconButton } from '@/ui/buttons/IconButton';
import { NameDialog } from '@/ui/fields/NameDialog';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';

interface SheetLabelsProps {
  /** The id of the chosen label; empty for none. */
  taskLabel: string | undefined;
  onChange: (taskLabel: string) => void;
}

/** The labels as the sheets of a task show them: to be chosen, made, renamed, and deleted at the first press. */
export const SheetLabels = observer(function SheetLabels({ taskLabel, onChange }: SheetLabelsProps) {
  const { t } = useTranslation();
  const companyId = businessStore.selectedBusinessId;
  const { data: labels, isError, refetch } = useTaskLabels();
  const creation = useCreateTaskLabel(companyId);
  const renaming = useUpdateTaskLabel(companyId);
  const deletion = useDeleteTaskLabel(companyId);
  /** The label that is being named; without an id a new one. */
  const [named, setNamed] = useState<Partial<TaskLabel>>();

  const tell = (error: unknown) => toastMutationCatchError(error, ToastItAlert, t, 'problem');
  const handleName = async (title: string) => {
    try {
      await (named?._id ? renaming.mutateAsync({ _id: named._id, title }) : creation.mutateAsync(title));
      return true;
    } catch (error) {
      tell(error);
      return false;
    }
  };
  // Another one may have been chosen before a deletion is answered.
  const forget = useLatestCallback((id: string) => {
    if (id === taskLabel) onChange('');
  });
  const handleLabelDelete = async (id: string) => {
    try {
      await deletion.mutateAsync(id);
      forget(id);
    } catch (error) {
      tell(error);
    }
  };

  return (
    <>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
        <Heading size={14}>{`${t('taskLabel')}:`}</Heading>
        <IconButton icon="plus-circle" label={t('CREATE_NEW_LABEL')} onPress={() => setNamed({})} />
      </View>
      {isError && !labels ? <LoadFailed onRetry={() => void refetch()} /> : null}
      {deletion.isPending || (!labels && !isError) ? (
        <Loading height={56} />
      ) : (
        labels?.map((label) => (
          <LabelRow
            key={label._id}
            label={label}
            isChosen={label._id === taskLabel}
            onPress={() => onChange(label._id)}
            onRename={() => setNamed(label)}
            onDelete={() => void handleLabelDelete(label._id)}
          />
        ))
      )}
      {named !== undefined ? (
        <NameDialog
          onClose={() => setNamed(undefined)}
          title={t('taskLabel')}
          fieldTitle={t('labelTitle')}
          actionTitle={t(named?._id ? 'update' : 'add')}
          start={named?.title}
          onCreate={handleName}
          isSaving={creation.isPending || renaming.isPending}
        />
      ) : null}
    </>
  );
});

interface LabelRowProps {
  label: TaskLabel;
  isChosen: boolean;
  onPress: () => void;
  onRename: () => void;
  onDelete: () => void;
}

const LabelRow = observer(function LabelRow({ label, isChosen, onPress, onRename, onDelete }: LabelRowProps) {
  const { t } = useTranslation();
  const { primary, errorRed } = preferencesStore.NEWCOLORS;
  return (
    <View
      style={[
        { flexDirection: 'row', alignItems: 'center', borderStartWidth: 5, borderColor: 'transparent' },
        isChosen && { borderColor: primary, backgroundColor: Palette.primaryLighter },
      ]}
    >
      <Pressable
        accessibilityRole="radio"
        accessibilityLabel={label.title}
        aria-checked={isChosen}
        onPress={onPress}
        style={({ pressed }) => ({
          flex: 1,
          minHeight: 48,
          justifyContent: 'center',
          paddingStart: 12,
          opacity: pressed ? 0.5 : 1,
        })}
      >
        <AppText numberOfLines={1} style={isChosen && { color: Palette.neutralDarkest }}>
          {label.title}
        </AppText>
      </Pressable>
      <IconButton
        icon="edit-circle"
        ink={isChosen ? Palette.neutralDarkest : undefined}
        label={`${t('edit')} ${label.title}`}
        onPress={onRename}
      />
      <IconButton icon="delete-circle" ink={errorRed} label={`${t('delete')} ${label.title}`} onPress={onDelete} />
    </View>
  );
});
