import type { Group, ProductInfo } from '@/server/operations/models';
import { baseLimit, extendedLimit, findOption, isSubscribed } from '@/store/product/options';
import { EEmptyGroup } from '@/texts/enums/dialAlgorithms';
import { IServices } from '@/texts/enums/services';

/**
 * The notice of the plan that a further group needs. Nobody is sent to buy one before his own plan is known. The
 * employees without a group stand among the groups, but are none.
 */
export function getNeededPlan(info: ProductInfo | null | undefined, groups: readonly Pick<Group, 'id'>[]) {
  if (!info) return undefined;
  const service = findOption(info, IServices.ALLOW_GROUPS);
  const count = groups.filter(({ id }) => id !== EEmptyGroup.emptyGroup).length;
  if (!isSubscribed(service)) return 'baseATS';
  if (service.limit_quantity === baseLimit && count >= baseLimit) return 'expandATS';
  if (service.limit_quantity === extendedLimit && count >= extendedLimit) return 'maxATS';
  return undefined;
}
