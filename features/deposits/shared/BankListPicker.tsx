import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { preferencesStore } from '@/core/stores/preferences';
import { SearchInput } from '@/ui/fields/SearchInput';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List, type ListProps } from '@/ui/lists/List';
import { noItemsFoundPicture } from '@/ui/lists/noItemsPicture';
import { RecordSkeleton } from '@/ui/lists/RecordSkeleton';
import { usePagedList } from '@/ui/lists/usePagedList';
import { Palette } from '@/ui/look/Palette';
import { StepHeading } from '@/ui/pages/frames/StepHeading';
import { AppText } from '@/ui/text/AppText';

const TYPING_PAUSE_MS = 700;

/** How a row is shown, and told apart. */
interface BankListCardContent {
  id: string;
  title: string;
  /** At the end of the title's line. */
  aside?: string;
  lines?: (string | undefined)[];
}

/** One of the bank's public lists. It is made once, outside of all components. */
export interface BankList<Row> {
  /** What it holds: the cache knows it by this name. */
  kind: string;
  /** Gives a page, the first one being 0, of all rows or of those that fit the term. `pageOfBank` makes it. */
  loadPage: (page: number, term: string) => Promise<ReturnType<typeof pageOfBank<Row>>>;
  cardOf: (row: Row) => BankListCardContent;
}

/** A page of a list, out of the bank's reply: without rows it counts as failed. `total` counts the rows of all pages. */
export const pageOfBank = <Row,>(
  reply: ApiEnvelope | undefined,
  rows: Row[] | undefined,
  total: number | undefined,
  pageSize: number,
) =>
  reply && {
    ...reply,
    success: reply.success === true && Boolean(rows),
    data: rows,
    totalPages: Math.ceil((total ?? 0) / pageSize),
  };

interface ChoiceListProps<Row> extends Omit<ListProps<Row>, 'renderItem' | 'extraData'> {
  heading: string;
  description: string;
  /** The search box, above the rows. */
  search?: { text: string; setText: (text: string) => void; clear: () => void; label: string };
  cardOf: (row: Row) => BankListCardContent;
  chosen: Row | undefined;
  onChoose: (row: Row) => void;
}

/** Rows to choose one of, under what they are for. It scrolls by itself. */
export const BankChoiceList = observer(function BankChoiceList<Row>({
  heading,
  description,
  search,
  cardOf,
  chosen,
  onChoose,
  ...list
}: ChoiceListProps<Row>) {
  const chosenId = chosen && cardOf(chosen).id;
  return (
    <View style={{ flex: 1 }}>
      <View style={{ gap: 8, padding: 16, paddingBottom: 0 }}>
        <StepHeading heading={heading} description={description} />
        {search ? (
          <SearchInput
            value={search.text}
            onChangeText={search.setText}
            placeholder={search.label}
            accessibilityLabel={search.label}
            returnKeyType="search"
            automatedSearch
            handleClose={search.clear}
          />
        ) : null}
      </View>
      <List
        accessibilityRole="radiogroup"
        contentContainerStyle={{ gap: 12, padding: 16 }}
        {...list}
        extraData={chosenId}
        renderItem={({ item }) => {
          const content = cardOf(item);
          return <BankListCard {...content} isSelected={content.id === chosenId} onPress={() => onChoose(item)} />;
        }}
      />
    </View>
  );
});

interface NothingProps {
  picture?: number;
  title?: string;
}

/** What such a list shows without rows. */
export function NothingToChoose({ picture = noItemsFoundPicture(), title }: NothingProps) {
  return (
    <View style={{ alignItems: 'center' }}>
      <EmptyList imageSource={picture} title={title} />
    </View>
  );
}

interface BankListPickerProps<Row> extends Pick<
  ChoiceListProps<Row>,
  'heading' | 'description' | 'chosen' | 'onChoose'
> {
  list: BankList<Row>;
  /** What the search box asks for. Without it there is none. */
  searchLabel?: string;
  /** Says that there is nothing: for the term that was searched for, or at all when it is empty. */
  nothing: (term: string) => NothingProps;
}

/** One of the bank's lists, to search and to choose a row of. */
export const BankListPicker = observer(function BankListPicker<Row>({
  list: { kind, loadPage, cardOf },
  searchLabel,
  nothing,
  ...choice
}: BankListPickerProps<Row>) {
  const [text, setText] = useState('');
  const [term, setTerm] = useState('');
  const typed = text.trim();
  const { listProps, isLoading } = usePagedList({
    queryKey: [kind, 'list', 'partner-bank', { term }],
    loadPage: (page) => loadPage(page, term),
    idOf: (row) => cardOf(row).id,
  });
  // Emptying the box keeps the last result.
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
    <BankChoiceList
      {...listProps}
      {...choice}
      cardOf={cardOf}
      search={searchLabel ? { text, setText, clear: showAll, label: searchLabel } : undefined}
      data={isWaiting ? [] : listProps.data}
      isLoading={isWaiting}
      hasFailed={!isWaiting && listProps.hasFailed}
      skeleton={<RecordSkeleton pictureSize={0} />}
      skeletonCount={3}
      onRefresh={() => {
        showAll();
        if (!term) void listProps.onRefresh();
      }}
      emptyState={<NothingToChoose {...nothing(term)} />}
    />
  );
});

interface BankListCardProps extends Omit<BankListCardContent, 'id'> {
  isSelected: boolean;
  onPress: () => void;
}

/** A row of such a list. */
const BankListCard = observer(function BankListCard({
  title,
  aside,
  lines = [],
  isSelected,
  onPress,
}: BankListCardProps) {
  const { border, major, minor } = preferencesStore.NEWCOLORS;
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
      <View style={{ flexDirection: 'row', gap: 8 }}>
        <AppText style={{ flex: 1, fontSize: 14, fontWeight: '900', color }}>{title}</AppText>
        {aside ? <AppText style={{ color }}>{aside}</AppText> : null}
      </View>
      {lines.map((line) =>
        line ? (
          <AppText key={line} style={{ color }}>
            {line}
          </AppText>
        ) : null,
      )}
    </Pressable>
  );
});
