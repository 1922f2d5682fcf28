/*
 * Draws one row of an account tree, either a branch that opens and closes or an account, with its
 * code, its name and, where given, its side, balance and menu button. The row keeps no state of
 * its own: `isOpen` comes in from the tree, and a press on a branch hands `state` back through
 * `onTurn`, after which the tree works out its rows again. `level` tells branch from account, and
 * so sets the indent, the frame and what a press does.
 */
import { observer } from 'mobx-react-lite';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import type { CoaNode } from '@/api/chartOfAccounts';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { signedAmountText } from '@/ui/amounts/businessCurrency';
import { SignedAmountText } from '@/ui/amounts/SignedAmountText';
import { IconButton } from '@/ui/buttons/IconButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import type { TreeRow } from './AccountTree';
import { childrenOf, type SelectedLevel } from '@/features/accounting/shared/coaTree';

/**
 * The row as `rowsOf` made it, spread into props, with the settings and callbacks that the rows of
 * a tree share.
 */
interface AccountTreeRowProps extends TreeRow {
  showsSide: boolean;
  onTurn: (state: string) => void;
  /**
   * Without it an account can't be pressed and isn't announced as a button.
   */
  onSelect?: (apiSlug: string, account: CoaNode) => void;
  onPressActions?: (node: SelectedLevel) => void;
}

const accounts = 3;
/**
 * Start margins by `level`, so there must be an entry for each level from 0 to 3.
 */
const indents = [0, 4, 8, 16];

/** A node of the chart: a branch that opens and closes, or an account that can be chosen. */
export const AccountTreeRow = observer(function AccountTreeRow({
  node,
  apiSlug,
  level,
  isOpen,
  isLast,
  state,
  showsSide,
  onTurn,
  onSelect,
  onPressActions,
}: AccountTreeRowProps) {
  const { t } = useTranslation();
  const { border, darkGray, neutralBody } = preferencesStore.NEWCOLORS;
  const name = t(node.name);
  const title = `${node.slug} - ${name}`;
  const isAccount = level === accounts;
  const text = { fontSize: 14, fontWeight: level === 0 ? '700' : '400' } as const;
  // Accounts stand as plain lines, the last of a group without a border below it; branches get a
  // rounded frame, which is filled at level 2.
  const box = isAccount
    ? { borderBottomWidth: isLast ? 0 : 1, borderColor: border }
    : [
        styles.box,
        { borderColor: level === 2 ? neutralBody : border },
        level === 2 && { backgroundColor: neutralBody },
      ];
  // Compared with undefined below, not tested for truth, so that a balance of 0 is shown too.
  const { currentBalance: balance } = node;
  const side = isAccount && showsSide ? t(node.debitCredit) : '';
  const label = side ? `${title}, ${side}` : title;
  const heading = (
    <>
      {/* Separate texts, as a name may run in another direction than the page. */}
      <AppText style={text}>{node.slug}</AppText>
      <AppText style={text}>-</AppText>
      <AppText style={[styles.name, text]}>{name}</AppText>
      {side ? <AppText style={{ fontSize: 12, color: darkGray }}>{side}</AppText> : null}
    </>
  );
  // Undefined for an account without `onSelect`, which disables the row. A branch passes `state`
  // and not `node._id`: in a tree that starts closed, the state of a detailed type ends with the
  // search term, as in "id-1100 1", and `turned` holds that form.
  const press = isAccount ? onSelect && (() => onSelect(apiSlug, node)) : () => onTurn(state);
  return (
    <View style={{ marginStart: indents[level] }}>
      <View style={[styles.row, box]}>
        <Pressable
          accessibilityRole={press ? 'button' : undefined}
          accessibilityLabel={balance === undefined ? label : `${label}, ${signedAmountText(balance)}`}
          aria-expanded={isAccount ? undefined : isOpen}
          disabled={!press}
          onPress={press}
          style={({ pressed }) => [styles.body, pressed && isAccount && { opacity: 0.5 }]}
        >
          {isAccount ? null : <AppIcon name={isOpen ? 'minus-square-o' : 'plus-square-o'} size={20} />}
          {balance === undefined ? (
            heading
          ) : (
            <View style={styles.withBalance}>
              <View style={styles.heading}>{heading}</View>
              <SignedAmountText style={[styles.balance, text]}>{balance}</SignedAmountText>
            </View>
          )}
        </Pressable>
        {onPressActions ? (
          <IconButton
            icon="dots-vertical"
            size={20}
            label={`${t('moreActions')}, ${title}`}
            onPress={() => onPressActions({ ...node, apiSlug })}
          />
        ) : null}
      </View>
      {level === 2 && isOpen && childrenOf(node).length === 0 ? (
        <AppText style={{ marginStart: 48, paddingVertical: 12 }}>{`- ${t('EMPTY')}`}</AppText>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  body: { flex: 1, minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 8 },
  // A balance that has no room beside the name stands below it.
  withBalance: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  heading: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  // In a browser a long word would reach into the balance.
  name: { flexShrink: 1, ...(Platform.OS === 'web' && { wordWrap: 'anywhere' }) },
  balance: { marginStart: 'auto', paddingEnd: 8 },
  box: { marginTop: 8, paddingStart: 8, borderWidth: 1, borderRadius: 10 },
});
