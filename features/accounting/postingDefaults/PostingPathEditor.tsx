import { observer } from 'mobx-react-lite';
import type { CoaNode, PostingRole } from '@/api/chartOfAccounts';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { childrenOf } from '@/features/accounting/shared/coaTree';
import { CASH_AND_CASH_EQUIVALENTS_ROLE, type PathDraft } from '@/features/accounting/shared/postingRoles';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SelectField } from '@/ui/choices/SelectField';
import { ReadOnlyRow } from '@/ui/fields/ReadOnlyRow';
import { RetryRow } from '@/ui/lists/RetryRow';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { changeLevel, neededSubLedger, nodeLabel, nodesAlong, pathLevels, whatIsMissing } from './pathDrafts';
import { mergeOrphan, type SubLedgerOption, type SubLedgerOptions } from './subLedgerOptions';

const levelTitles: TextKey[] = [
  'GENERAL_TYPE_LEVEL',
  'SUBSIDIARY_TYPE_LEVEL',
  'DETAILED_TYPE_LEVEL',
  'ACCOUNT_SLUG_LEVEL',
];
const LAST_LEVEL = 3;

interface PostingPathEditorProps {
  role: PostingRole;
  draft: PathDraft;
  generalTypes: readonly CoaNode[];
  subLedgers: SubLedgerOptions;
  onChange: (draft: PathDraft) => void;
  isSaving: boolean;
  onSave: () => void;
}

/** Leads from the general type down to the account that a role is posted to and, where it has records, to one of them. */
export const PostingPathEditor = observer(function PostingPathEditor({
  role,
  draft,
  generalTypes,
  subLedgers,
  onChange,
  isSaving,
  onSave,
}: PostingPathEditorProps) {
  const { t } = useTranslation();
  const nodes = nodesAlong(draft, generalTypes);
  const neededType = neededSubLedger(role, draft, generalTypes);
  const records = neededType && subLedgers.get(neededType);
  const recordOptions = mergeOrphan(records?.data ?? [], draft.accountSlug2);
  const missing = whatIsMissing(role, draft, generalTypes);

  /** The key makes each selector anew when the role or a level above it changes, so that no old choice stays. */
  const selector = (place: number, options: readonly SubLedgerOption[], title: TextKey) => {
    const level = pathLevels[place];
    return (
      <InlineSelector
        key={[role, ...pathLevels.slice(0, place).map((above) => draft[above])].join('/')}
        title={t(title)}
        items={options}
        selectedValue={draft[level].trim()}
        onSelect={(value) => onChange(changeLevel(role, draft, level, value, generalTypes))}
      />
    );
  };

  return (
    <>
      {levelTitles.map((title, place) => {
        if (place === LAST_LEVEL && role === CASH_AND_CASH_EQUIVALENTS_ROLE) {
          return <ReadOnlyRow key={title} title={t(title)} value="—" />;
        }
        const siblings = place === 0 ? generalTypes : nodes.length >= place ? childrenOf(nodes[place - 1]) : [];
        return selector(
          place,
          siblings.map((node) => ({ value: node.slug, label: nodeLabel(node) })),
          title,
        );
      })}
      {records?.isLoading ? <Loading small height={64} /> : null}
      {records?.error ? <RetryRow text={t(records.error.message)} onRetry={() => void records.refetch()} /> : null}
      {neededType && !records?.isLoading && recordOptions.length
        ? selector(pathLevels.length - 1, recordOptions, 'COA_COL_SUB_LEDGER')
        : null}
      {missing ? <AppText style={{ marginTop: 16, fontSize: 12 }}>{t(missing)}</AppText> : null}
      <PrimaryButton
        title={t('SAVE')}
        deactive={missing !== undefined}
        isLoading={isSaving}
        onPress={onSave}
        style={{ marginTop: 16 }}
      />
    </>
  );
});

interface InlineSelectorProps {
  title: string;
  items: readonly SubLedgerOption[];
  selectedValue: string;
  onSelect: (value: string) => void;
}

const MOST_WITHOUT_SEARCH = 5;

const InlineSelector = ({ title, items, selectedValue, onSelect }: InlineSelectorProps) => (
  <SelectField
    selectorTitle={title}
    items={items.map(({ label }) => label)}
    defaultValueByIndex={items.findIndex(({ value }) => value === selectedValue)}
    handleSelect={(_, index) => onSelect(items[index].value)}
    disabled={items.length === 0}
    searchable={items.length > MOST_WITHOUT_SEARCH}
  />
);
