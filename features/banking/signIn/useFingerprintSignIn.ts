import { getNewTokens } from '@/api/bankSignIn';
import { canUseBiometrics } from '@/core/platform/biometrics';
import { isUnanswered } from '@/core/request/changes';
import { gsd as readTokens, rsd as removeTokens } from '@/core/request/bankVault';
import { bankMoment } from '@/core/request/neoBankApi';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

interface OtherWays {
  askNationalCode: () => void;
  handleLoginWithOauth: () => Promise<void>;
}

/**
 * Resumes the bank session that the vault keeps behind the fingerprint, and leads to the other ways in where there is
 * none. The form also tries it by itself when it opens.
 */
export function useFingerprintSignIn({ askNationalCode, handleLoginWithOauth }: OtherWays) {
  const unlocking = useBusy();
  const handleGetTokens = (isByUser: boolean) =>
    unlocking.run(async (isHere) => {
      const { cif, bankId } = businessStore.selectedBankDetailsObj;
      if (!cif) return;
      if (!(await canUseBiometrics())) {
        if (isHere()) askNationalCode();
        return;
      }
      const isSame = bankMoment();
      const stored = await readTokens(cif);
      if (!isSame()) return;
      businessStore.updateHasSavedTokenBiometrics(stored !== null);
      if (!stored) {
        businessStore.updateShouldRunBiometrics(false);
        if (isByUser) askNationalCode();
      }
      if (!stored || 'cancelled' in stored) return;

      const reply = await getNewTokens(stored.token, stored.refreshToken, bankId);
      if (reply?.success) return;
      // Without an answer the tokens may still be good.
      if (isUnanswered(reply)) {
        ToastItAlert(t('problem'));
        return;
      }
      businessStore.updateShouldRunBiometrics(false);
      await removeTokens(cif);
      if (isHere() && isSame()) await handleLoginWithOauth();
    });
  return { handleGetTokens, isUnlocking: unlocking.isBusy };
}
