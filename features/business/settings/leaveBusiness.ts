import { deleteCompany, deleteStaffMember, getCompanyList } from '@/api/company';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';
import { handleBusinessSelect } from '@/features/business/shared/handleBusinessSelect';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';

/** Deletes the selected business for everybody. Tells whether it is gone. */
export async function handleBusinessDelete(): Promise<boolean> {
  const companyId = businessStore.selectedBusinessId;
  if (!companyId) return false;
  const reply = await deleteCompany(companyId);
  if (!reply?.success) {
    ToastItAlert(t('businessDeleteProblem'));
    return false;
  }
  await goOnWithout(companyId);
  ToastIt(t('businessDeleteSuccess'));
  return true;
}

/** Takes the user out of the selected business. Tells whether that is done. */
export async function handleBusinessLeave(): Promise<boolean> {
  const companyId = businessStore.selectedBusinessId;
  if (!companyId) return false;
  const reply = await deleteStaffMember(companyId, userAccountStore.id);
  if (!reply?.success) {
    ToastItAlert(t(reply?.message || 'problem'));
    return false;
  }
  await goOnWithout(companyId);
  ToastIt(t('BUSINESS_LEAVE_SUCCESS'));
  return true;
}

/** Selects the first business left, or none. The list at hand serves when the server's can't be loaded. */
async function goOnWithout(lostId: string): Promise<void> {
  const reply = await getCompanyList();
  const companies = (reply?.success && reply.items) || businessStore.businessData;
  const left = companies.filter(({ _id }) => _id !== lostId);
  businessStore.updateBusinessData(left);
  if (left.length === 0) businessStore.updateSelectedBusinessId('');
  else await handleBusinessSelect(left[0]._id);
}
