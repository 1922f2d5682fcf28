import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { FieldGroup } from '@/ui/cards/FieldGroup';
import { CompactDropdown } from '@/ui/choices/CompactDropdown';
import { RetryRow } from '@/ui/lists/RetryRow';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';

interface FramedChoiceProps {
  /** Already translated. */
  title: string;
  /** Text keys, or texts that are shown as they are. */
  items: readonly string[];
  /** The place of what is chosen; -1 for nothing. */
  chosen: number;
  onChoose: (place: number) => void;
  /** Takes the choice back. Then nothing chosen stands for all. */
  onClear?: () => void;
  /** Where the items come from. */
  source: { isLoading: boolean; error: unknown; refetch: () => unknown };
}

/** Chooses one of a few things that the server lists, in a frame under its title. */
export const FramedChoice = observer(function FramedChoice({
  title,
  items,
  chosen,
  onChoose,
  onClear,
  source: { isLoading, error, refetch },
}: FramedChoiceProps) {
  const { t } = useTranslation();
  const { errorRed } = preferencesStore.NEWCOLORS;
  return (
    <FieldGroup>
      <AppText style={{ marginBottom: 8, fontSize: 14, fontWeight: '500' }}>{title}</AppText>
      {isLoading ? <Loading small /> : null}
      {error && !isLoading ? <RetryRow text={t('problem')} onRetry={() => void refetch()} /> : null}
      {isLoading || error ? null : (
        <CompactDropdown
          hasBorder
          label={title}
          items={items}
          emptyText={onClear ? 'ALL' : 'select'}
          defaultValueByIndex={chosen}
          handleSelect={(_item, place) => onChoose(place)}
        />
      )}
      {onClear && chosen >= 0 ? (
        <TextButton
          title={t('clear')}
          titleStyle={{ fontSize: 12, color: errorRed }}
          onPress={onClear}
          style={{ alignSelf: 'flex-start' }}
        />
      ) : null}
    </FieldGroup>
  );
});
