import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { BRANCH_PAGE_SIZE, getBranches, type BankBranch } from '@/api/bankServices';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SearchInput } from '@/ui/fields/SearchInput';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { noItemsFoundPicture } from '@/ui/lists/noItemsPicture';
import { RecordSkeleton } from '@/ui/lists/RecordSkeleton';
import { usePagedList } from '@/ui/lists/usePagedList';
import { Palette } from '@/ui/look/Palette';
import { StepHeading } from '@/ui/pages/frames/StepHeading';
import { AppText } from '@/ui/text/AppText';

const TYPING_PAUSE_MS = 700;

async function loadPage(page: number, search: string) {
  const reply = await getBranches(page, search);
  const { branches, totalRecord = 0 } = reply?.data?.result ?? {};
  return (
    reply && {
      ...reply,
      success: reply.success === true && Boolean(branches),
      data: branches,
      totalPages: Math.ceil(totalRecord / BRANCH_PAGE_SIZE),
    }
  );
}

const codeOf = ({ code }: BankBranch) => String(code);

interface BranchPickerProps {
  selectedBranch: BankBranch | undefined;
  setSelectedBranch: (branch: BankBranch) => void;
}

/** The partner bank's branches, to choose the one that will keep a deposit. It scrolls by itself. */
export const BranchPicker = observer(function BranchPicker({ selectedBranch, setSelectedBranch }: BranchPickerProps) {
  const { t } = useTranslation();
  const [text, setText] = useState('');
  const [term, setTerm] = useState('');
  const typed = text.trim();
  const { listProps, isLoading } = usePagedList({
    queryKey: ['branches', 'list', 'partner-bank', { term }],
    loadPage: (page) => loadPage(page, term),
    idOf: codeOf,
  });
  // What was found stays when the box is emptied by hand.
  useEffect(() => {
    if (!typed) return undefined;
    const timer = setTimeout(() => setTerm(typed), TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [typed]);
  const showAll = () => {
    setText('');
    setTerm('');
  };
  const isWaiting = isLoading || (typed !== '' && typed !== term);

  return (
    <View style={{ flex: 1 }}>
      <View style={{ gap: 8, padding: 16, paddingBottom: 0 }}>
        <StepHeading heading={t('SELECT_BRANCH')} description={t('SELECT_BRANCH_DESCRIPTION')} />
        <SearchInput
          value={text}
          onChangeText={setText}
          placeholder={t('SEARCH_BRANCH')}
          accessibilityLabel={t('SEARCH_BRANCH')}
          returnKeyType="search"
          automatedSearch
          handleClose={showAll}
        />
      </View>
      <List
        {...listProps}
        accessibilityRole="radiogroup"
        data={isWaiting ? [] : listProps.data}
        isLoading={isWaiting}
        hasFailed={!isWaiting && listProps.hasFailed}
        skeleton={<RecordSkeleton pictureSize={0} />}
        skeletonCount={3}
        extraData={selectedBranch}
        onRefresh={() => {
          showAll();
          if (!term) void listProps.onRefresh();
        }}
        renderItem={({ item }) => (
          <BranchCard
            branch={item}
            isSelected={item.code === selectedBranch?.code}
            onPress={() => setSelectedBranch(item)}
          />
        )}
        emptyState={
          <View style={{ alignItems: 'center' }}>
            <EmptyList imageSource={noItemsFoundPicture()} title={t(term ? 'NO_BRANCHES_FOUND' : 'nothingToShow')} />
          </View>
        }
        contentContainerStyle={{ gap: 12, padding: 16 }}
      />
    </View>
  );
});

interface BranchCardProps {
  branch: BankBranch;
  isSelected: boolean;
  onPress: () => void;
}

const BranchCard = observer(function BranchCard({ branch, isSelected, onPress }: BranchCardProps) {
  const { border, major, minor } = preferencesStore.NEWCOLORS;
  const { name, code, address, city } = branch;
  const color = isSelected ? Palette.neutralDarkest : minor;
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={({ pressed }) => ({
        gap: 8,
        padding: 16,
        borderWidth: 1,
        borderRadius: 16,
        borderColor: isSelected ? Palette.primaryDarker : border,
        backgroundColor: isSelected ? Palette.primaryLighter : major,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <AppText style={{ fontSize: 14, fontWeight: '900', color }}>{`${name} (${code})`}</AppText>
      {address ? <AppText style={{ color }}>{address}</AppText> : null}
      {city ? <AppText style={{ color }}>{city}</AppText> : null}
    </Pressable>
  );
});
