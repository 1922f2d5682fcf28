import { BRANCH_PAGE_SIZE, getBranches, type BankBranch } from '@/api/bankServices';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BankListPicker, pageOfBank, type BankList } from './BankListPicker';

const branchList: BankList<BankBranch> = {
  kind: 'branches',
  loadPage: async (page, term) => {
    const reply = await getBranches(page, term);
    const { branches, totalRecord } = reply?.data?.result ?? {};
    return pageOfBank(reply, branches, totalRecord, BRANCH_PAGE_SIZE);
  },
  cardOf: ({ code, name, address, city }) => ({
    id: String(code),
    title: `${name} (${code})`,
    lines: [address, city],
  }),
};

interface BranchPickerProps {
  selectedBranch: BankBranch | undefined;
  setSelectedBranch: (branch: BankBranch) => void;
}

/** The partner bank's branches, to choose the one that will keep a deposit. */
export function BranchPicker({ selectedBranch, setSelectedBranch }: BranchPickerProps) {
  const { t } = useTranslation();
  return (
    <BankListPicker
      list={branchList}
      heading={t('SELECT_BRANCH')}
      description={t('SELECT_BRANCH_DESCRIPTION')}
      searchLabel={t('SEARCH_BRANCH')}
      nothing={(term) => ({ title: t(term ? 'NO_BRANCHES_FOUND' : 'nothingToShow') })}
      chosen={selectedBranch}
      onChoose={setSelectedBranch}
    />
  );
}
