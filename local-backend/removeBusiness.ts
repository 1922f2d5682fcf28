import { catalogs } from './catalogue';
import { settleAll } from './gateway/settlements';
import { terminals } from './gateway/terminals';
import { businesses } from './server/businesses';
import { keepAddress } from './server/formerAddresses';
import { removeRecordsOf } from './server/records';

/** Deletes a business with all that belongs to it. Only the addresses that its customers know stay its owner's. */
export function removeBusiness(companyId: string) {
  settleAll(companyId);
  const [{ creatorUserId }] = businesses.remove({ _id: companyId });
  for (const { path } of catalogs.ofBusiness(companyId)) keepAddress('catalog', path, creatorUserId);
  for (const { identity } of terminals.ofBusiness(companyId)) keepAddress('pay', identity, creatorUserId);
  removeRecordsOf(companyId);
}
