import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { CheckRow } from '@/ui/choices/CheckRow';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { InputWithButton } from '@/ui/fields/InputWithButton';
import { ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { LoadFailed } from './LoadFailed';
import { useMadeRow } from './useMadeRow';
import type { useNewLabel } from './useNewLabel';

interface Label {
  _id: string;
  title: string;
}

interface LabelListProps {
  /** Nothing until they are known. */
  labels: readonly Label[] | undefined;
  hasFailed: boolean;
  onRetry: () => void;
  /** Ids of the ticked ones. */
  ticked: readonly string[];
  /** Also called when a ticked label has been deleted. An answer may come late: change what is ticked by then. */
  onTick: (id: string, isTicked: boolean) => void;
  newLabel: ReturnType<typeof useNewLabel>;
  /** Fails with the reason. */
  deleteLabel: (id: string) => Promise<unknown>;
  /** What is asked before a label is deleted. */
  question: { title: TextKey; message: TextKey };
  /** The question stays until the label is gone, and longer when that fails. */
  keepsQuestion?: boolean;
}

/** Labels to tick for a record. They can be made and deleted here too. */
export const LabelList = observer(function LabelList({
  labels,
  hasFailed,
  onRetry,
  ticked,
  onTick,
  newLabel,
  deleteLabel,
  question,
  keepsQuestion = false,
}: LabelListProps) {
  const { t } = useTranslation();
  const { title, setTitle } = newLabel;
  const [doomed, setDoomed] = useState<Label>();
  /** They are gone at once, though the list is still to be read again. */
  const [gone, setGone] = useState<string[]>([]);
  const creation = useBusy();
  const deletion = useBusy();

  const made = useMadeRow(labels?.map(({ _id }) => _id));

  const tell = (error: unknown) => toastMutationCatchError(error, ToastItAlert, t, 'problem');
  const handleCreate = () =>
    creation.run(async () => {
      made.expect();
      try {
        await newLabel.create();
      } catch (error) {
        tell(error);
      }
    });
  const handleDelete = ({ _id }: Label) =>
    deletion.run(async () => {
      if (!keepsQuestion) setDoomed(undefined);
      try {
        await deleteLabel(_id);
        setGone((ids) => [...ids, _id]);
        setDoomed(undefined);
        if (ticked.includes(_id)) onTick(_id, false);
      } catch (error) {
        tell(error);
      }
    });

  return (
    <>
      <InputWithButton
        placeholder={t('CREATE_NEW_LABEL')}
        value={title}
        onChangeText={setTitle}
        btnName="plus-square"
        isBtnDeactive={title.trim() === '' || creation.isBusy}
        isLoading={creation.isBusy}
        onPress={() => void handleCreate()}
        containerStyle={{ marginBottom: 16 }}
      />
      {hasFailed && !labels ? <LoadFailed onRetry={onRetry} /> : null}
      {(deletion.isBusy && !doomed) || (!labels && !hasFailed) ? (
        <Loading />
      ) : (
        labels?.map((label) =>
          gone.includes(label._id) ? null : (
            <View key={label._id} ref={label._id === made.madeId ? made.ref : undefined}>
              <CheckRow
                title={label.title}
                isChecked={ticked.includes(label._id)}
                onPress={() => onTick(label._id, !ticked.includes(label._id))}
              >
                <IconButton
                  icon="delete"
                  ink={preferencesStore.NEWCOLORS.errorRed}
                  label={`${t(question.title)} ${label.title}`}
                  onPress={() => setDoomed(label)}
                />
              </CheckRow>
            </View>
          ),
        )
      )}
      <ConfirmModal
        isModalVisible={doomed !== undefined}
        onModalClose={() => setDoomed(undefined)}
        alertTitle={t(question.title)}
        modalMessage={t(question.message)}
        actionButtonText={t('DELETE')}
        cancelButtonText={t('CANCEL')}
        isLoading={deletion.isBusy}
        handleConfirm={doomed && (() => void handleDelete(doomed))}
      />
    </>
  );
});
