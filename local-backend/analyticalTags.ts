import type * as api from '@/api/analyticalTags';
import type { TagDefinition, TagValue } from '@/api/analyticalTags';
import { rowOf, rowsOf, type Business } from './server/businesses';
import { filled, flag, optional, read } from './server/input';
import { collection, newId, type Kept } from './server/records';
import { refuse } from './server/refusal';
import { allowedTo, get, type Answers } from './server/router';

const { del, post, put } = allowedTo('UPDATE_COMPANY_SETTINGS');

export const tagDefinitions = collection<Required<TagDefinition> & { companyId: string }>('tagDefinitions');

const definitionPath = '/accounting/analytical-tags/definitions/company/:companyId';
const valuePath = '/accounting/analytical-tags/values/company/:companyId/:valueId';

/** Changes one value of a business's tags, or takes it away when nothing is left of it. */
function changeValue(
  business: Kept<Business>,
  valueId: string,
  changed: (value: Kept<TagValue>) => TagValue | undefined,
) {
  const definition =
    rowsOf(business, tagDefinitions).find(({ tagValues }) => tagValues.some(({ _id }) => _id === valueId)) ??
    refuse('SERVER_RECORD_GONE', 404);
  const tagValues = definition.tagValues.flatMap((value) => (value._id === valueId ? (changed(value) ?? []) : value));
  tagDefinitions.put(definition, { tagValues });
}

/** Lines keep their tags even if these are deleted. */
export const analyticalTagRoutes: Answers<typeof api> = {
  getAllTagDefinitions: get(definitionPath, ({ business }) => ({
    data: rowsOf(business, tagDefinitions) as TagDefinition[],
  })),
  createTagDefinition: post('/accounting/analytical-tags/definitions', ({ inBusiness, body }) => {
    const sent = read(body, { companyId: filled, name: filled });
    const { _id: companyId } = inBusiness(sent.companyId);
    const tagDefinition = tagDefinitions.put({ ...sent, _id: newId(), companyId, tagValues: [] });
    return { data: { tagDefinition } };
  }),
  updateTagDefinition: put(`${definitionPath}/:definitionId`, ({ business, params, body }) => {
    tagDefinitions.put(rowOf(business, tagDefinitions, params.definitionId), read(body, { name: filled }));
  }),
  deleteTagDefinition: del(`${definitionPath}/:definitionId`, ({ business, params }) => {
    tagDefinitions.remove(rowOf(business, tagDefinitions, params.definitionId));
  }),
  createTagValue: post('/accounting/analytical-tags/values', ({ inBusiness, body }) => {
    const {
      companyId,
      tagDefinitionId,
      isActive = true,
      ...sent
    } = read(body, { companyId: filled, tagDefinitionId: filled, isActive: optional(flag), name: filled });
    const business = inBusiness(companyId);
    const definition = rowOf(business, tagDefinitions, tagDefinitionId);
    const value = { ...sent, _id: newId(), isActive };
    tagDefinitions.put(definition, { tagValues: [...definition.tagValues, value] });
  }),
  updateTagValue: put(valuePath, ({ business, params, body }) => {
    const changes = read(body, { name: filled });
    changeValue(business, params.valueId, (value) => ({ ...value, ...changes }));
  }),
  deleteTagValue: del(valuePath, ({ business, params }) => {
    changeValue(business, params.valueId, () => undefined);
  }),
  toggleTagValueStatus: put(`${valuePath}/toggle-active`, ({ business, params }) => {
    changeValue(business, params.valueId, (value) => ({ ...value, isActive: !value.isActive }));
  }),
};
