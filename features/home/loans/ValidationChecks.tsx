/*
 * Draws the validation picture, heading and checklist for both the second and the fourth request
 * step. Passing doneChecks switches it from a plain list to a progress view, in which each check
 * is either ticked or waiting with a spinner. It holds no progress itself; a new list from the
 * parent moves the ticks.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { LoanPanel } from './LoanPanel';
import { LOAN_VALIDATION_CHECKS } from './loanPlans';

/** What a request is checked for; once the checks run, which of them are done. */
export const ValidationChecks = observer(function ValidationChecks({ doneChecks }: { doneChecks?: string[] }) {
  const { t } = useTranslation();
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  // Each require keeps a literal path because the bundler resolves images statically; a path built
  // from isDarkmode would not be found. The gap of 0 overrides the 10 that LoanPanel sets, so the
  // rows touch and their lines divide them evenly.
  return (
    <View style={{ gap: 12 }}>
      <Picture
        source={isDarkmode ? require('@/assets/images/validation-dark.svg') : require('@/assets/images/validation.svg')}
        aria-hidden
        style={{ width: 200, height: 200, alignSelf: 'center' }}
      />
      <AppText style={{ fontSize: 16, fontWeight: '900', textAlign: 'center' }}>{t('VALIDATION')}</AppText>
      <AppText style={{ lineHeight: 22, textAlign: 'center' }}>{t('LOAN_VALIDATION_DESCRIPTION')}</AppText>
      <LoanPanel style={{ gap: 0, paddingVertical: 4 }}>
        {LOAN_VALIDATION_CHECKS.map((check, index) => {
          // Undefined when no list is passed, which counts as not done. With checks A and B and
          // the list ['A'], A is ticked and B has an empty box and a spinner; without a list, both
          // have empty boxes and no spinner.
          const isDone = doneChecks?.includes(check);
          // Index 0 gets no top border, so lines appear between rows and not above the first.
          return (
            <View
              key={check}
              style={{
                minHeight: 48,
                flexDirection: 'row',
                alignItems: 'center',
                gap: 12,
                borderTopWidth: index ? 1 : 0,
                borderColor: NEWCOLORS.border,
              }}
            >
              {isDone ? (
                <AppIcon name="check-box-checked" size={24} ink={NEWCOLORS.primary} />
              ) : (
                <AppIcon name="check-box-empty" size={24} />
              )}
              <AppText style={{ flex: 1 }}>{t(check)}</AppText>
              {doneChecks && !isDone ? (
                <View style={{ width: 25 }}>
                  <Loading small />
                </View>
              ) : null}
            </View>
          );
        })}
      </LoanPanel>
    </View>
  );
});
