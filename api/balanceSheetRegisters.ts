import { apiRequest, path } from '@/core/request/apiRequest';
import { deletePicture, uploadPicture } from '@/core/request/pictureRequests';

/*
 * Registers of the business's liabilities, assets and equity. The three are alike, and each has labels, categories and
 * files of its own. No screen calls these.
 */

/** The fields depend on the form. */
export interface BalanceSheetRecord {
  _id?: string;
  number?: string;
  /** Addresses of files. */
  attachments?: string[];
  [field: string]: unknown;
}

interface RecordLabel {
  _id: string;
  name: string;
  color: string;
  autoAssignToNewRecords?: boolean;
}

interface RecordCategory {
  _id: string;
  title: string;
  subCategories?: unknown[];
}

interface RecordPage {
  items: BalanceSheetRecord[];
  totalPages: number;
}

type Kind = 'liability' | 'asset' | 'equity';
const capitalized = { liability: 'Liability', asset: 'Asset', equity: 'Equity' } as const;

function register(kind: Kind) {
  const word = capitalized[kind];
  const listPath = (companyId: string, page: number) => path`/${kind}/list/${companyId}?page=${page}&pageSize=10`;
  const filesPath = (companyId: string, recordId: string) =>
    path`/upload/chart-of-accounts/${kind}/${companyId}/${recordId}`;

  return {
    getLabelList: (companyId: string) =>
      apiRequest<{ itemInfo: RecordLabel[] }>(`get${word}LabelList`, { path: path`/${kind}-label/list/${companyId}` }),
    createLabel: (companyId: string, name: string, color: string, autoAssignToNewRecords?: boolean) =>
      apiRequest<{ itemInfo: RecordLabel }>(`create${word}Label`, {
        method: 'POST',
        path: path`/${kind}-label/create/${companyId}`,
        body: { name, color, autoAssignToNewRecords },
      }),
    updateLabel: (companyId: string, labelId: string, name: string, color: string, autoAssignToNewRecords?: boolean) =>
      apiRequest<{ itemInfo: RecordLabel }>(`update${word}Label`, {
        method: 'PUT',
        path: path`/${kind}-label/update/${companyId}/${labelId}`,
        body: { name, color, autoAssignToNewRecords },
      }),
    deleteLabel: (companyId: string, labelId: string) =>
      apiRequest(`delete${word}Label`, {
        method: 'DELETE',
        path: path`/${kind}-label/delete/${companyId}/${labelId}`,
      }),

    getDefaultCats: () =>
      apiRequest<{ itemInfo: RecordCategory[] }>(`get${word}DefaultCats`, {
        path: path`/${kind}-categories/default-list/`,
      }),
    getCustomCats: (companyId: string) =>
      apiRequest<{ itemInfo: RecordCategory[] }>(`get${word}CustomCats`, {
        path: path`/${kind}-categories/list/${companyId}`,
      }),
    createCustomCategory: (companyId: string, title: string, subCategories?: unknown[]) =>
      apiRequest<{ itemInfo: RecordCategory }>(`create${word}CustomCategory`, {
        method: 'POST',
        path: path`/${kind}-categories/create/${companyId}`,
        body: { title, subCategories },
      }),
    /** Takes the category's id last, where labels take theirs first. */
    updateCustomCategory: (
      companyId: string,
      title: string,
      subCategories: unknown[] | undefined,
      categoryId: string,
    ) =>
      apiRequest<{ itemInfo: RecordCategory }>(`update${word}CustomCategory`, {
        method: 'PUT',
        path: path`/${kind}-categories/update/${companyId}/${categoryId}`,
        body: { title, subCategories },
      }),

    /** The number of the next record. */
    getNumber: (companyId: string) =>
      apiRequest<{ itemInfo: string }>(`get${word}Number`, { path: path`/${kind}/number/${companyId}` }),
    create: (companyId: string, record: object) =>
      apiRequest<{ itemInfo: BalanceSheetRecord }>(`create${word}`, {
        method: 'POST',
        path: path`/${kind}/create/${companyId}`,
        body: record,
      }),
    update: (companyId: string, recordId: string, record: object) =>
      apiRequest<{ itemInfo: BalanceSheetRecord }>(`update${word}`, {
        method: 'PUT',
        path: path`/${kind}/update/${companyId}/${recordId}`,
        body: record,
      }),
    remove: (companyId: string, recordId: string) =>
      apiRequest(`delete${word}`, { method: 'DELETE', path: path`/${kind}/delete/${companyId}/${recordId}` }),
    duplicate: (companyId: string, recordId: string) =>
      apiRequest<{ itemInfo: BalanceSheetRecord }>(`duplicate${word}`, {
        method: 'POST',
        path: path`/${kind}/duplicate/${companyId}/${recordId}`,
      }),
    getList: (companyId: string, page = 0) =>
      apiRequest<RecordPage>(`get${word}List`, { path: listPath(companyId, page) }),
    /** `filterQuery` is empty, or pairs that begin with "&" and are escaped already. */
    filterSort: (companyId: string, page = 0, filterQuery = '') =>
      apiRequest<RecordPage>(`filterSort${word}`, { path: listPath(companyId, page) + filterQuery }),

    uploadAttachment: (companyId: string, recordId: string, uri: string, name: string, type: string) =>
      uploadPicture<{ itemInfo: BalanceSheetRecord }>(
        `upload${word}Attachment`,
        filesPath(companyId, recordId),
        uri,
        name,
        type,
      ),
    deleteAttachment: (companyId: string, recordId: string, url: string) =>
      deletePicture<{ itemInfo: BalanceSheetRecord }>(`delete${word}Attachment`, filesPath(companyId, recordId), url),
  };
}

const liabilities = register('liability');
export const getLiabilityLabelList = liabilities.getLabelList;
export const createLiabilityLabel = liabilities.createLabel;
export const updateLiabilityLabel = liabilities.updateLabel;
export const deleteLiabilityLabel = liabilities.deleteLabel;
export const getLiabilityDefaultCats = liabilities.getDefaultCats;
export const getLiabilityCustomCats = liabilities.getCustomCats;
export const createLiabilityCustomCategory = liabilities.createCustomCategory;
export const updateLiabilityCustomCategory = liabilities.updateCustomCategory;
export const getLiabilityNumber = liabilities.getNumber;
export const createLiability = liabilities.create;
export const updateLiability = liabilities.update;
export const deleteLiability = liabilities.remove;
export const duplicateLiability = liabilities.duplicate;
export const getLiabilityList = liabilities.getList;
export const filterSortLiability = liabilities.filterSort;
export const uploadLiabilityAttachment = liabilities.uploadAttachment;
export const deleteLiabilityAttachment = liabilities.deleteAttachment;

const assets = register('asset');
export const getAssetLabelList = assets.getLabelList;
export const createAssetLabel = assets.createLabel;
export const updateAssetLabel = assets.updateLabel;
export const deleteAssetLabel = assets.deleteLabel;
export const getAssetDefaultCats = assets.getDefaultCats;
export const getAssetCustomCats = assets.getCustomCats;
export const createAssetCustomCategory = assets.createCustomCategory;
export const updateAssetCustomCategory = assets.updateCustomCategory;
export const getAssetNumber = assets.getNumber;
export const createAsset = assets.create;
export const updateAsset = assets.update;
export const deleteAsset = assets.remove;
export const duplicateAsset = assets.duplicate;
export const getAssetList = assets.getList;
export const filterSortAsset = assets.filterSort;
export const uploadAssetAttachment = assets.uploadAttachment;
export const deleteAssetAttachment = assets.deleteAttachment;

const equityItems = register('equity');
export const getEquityLabelList = equityItems.getLabelList;
export const createEquityLabel = equityItems.createLabel;
export const updateEquityLabel = equityItems.updateLabel;
export const deleteEquityLabel = equityItems.deleteLabel;
export const getEquityDefaultCats = equityItems.getDefaultCats;
export const getEquityCustomCats = equityItems.getCustomCats;
export const createEquityCustomCategory = equityItems.createCustomCategory;
export const updateEquityCustomCategory = equityItems.updateCustomCategory;
export const getEquityNumber = equityItems.getNumber;
export const createEquity = equityItems.create;
export const updateEquity = equityItems.update;
export const deleteEquity = equityItems.remove;
export const duplicateEquity = equityItems.duplicate;
export const getEquityList = equityItems.getList;
export const filterSortEquity = equityItems.filterSort;
export const uploadEquityAttachment = equityItems.uploadAttachment;
export const deleteEquityAttachment = equityItems.deleteAttachment;
