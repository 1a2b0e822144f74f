import type { ProductLoad } from '@/store/base/payloads';
import type { Loader } from '../loaders';
import type { QueryOptions } from '../requestOptions';
import { boolean, contract, list, number, record, required, text } from './contract';
import { field, literal, mutation, num, query } from './document';
import type { Product } from './models';
import { OUTCOME, OUTCOME_BY_FIELD } from './selections';

interface CurrentPlanLoad {
  product: Pick<Product, 'id'>;
  loader: Loader;
}

export const getCurrentTariffPlanQuery = ({ product }: Pick<CurrentPlanLoad, 'product'>) =>
  query(field('currentVersion', { product_id: product.id }, `product_id plan_id ${OUTCOME}`));

export const getCurrentTariffPlanQueryOptions = (args: CurrentPlanLoad): QueryOptions => ({
  query: getCurrentTariffPlanQuery(args),
  resultKey: 'currentVersion',
  loader: args.loader,
  validationModel: contract({
    product_id: required(text),
    plan_id: required(text),
    status: required(number),
  }),
  dataMapper: (_state, { currentVersion }) => ({ currentTariffPlan: currentVersion }),
});

export const getTariffInfoQuery = ({ productId }: Pick<ProductLoad, 'productId'>) =>
  query(
    field(
      'getTariffInfo',
      { product_id: num(productId) },
      `tariff_info {
        tariff_id can_show_tariff can_switch_tariff tariff_has_already_changed
        available_tariffs { tariff_id tariff_name calls_cost switch_cost subscribe_fee }
      }`,
    ),
  );

export const getTariffInfoQueryOptions = (args: ProductLoad): QueryOptions => ({
  query: getTariffInfoQuery(args),
  resultKey: 'getTariffInfo',
  loader: args.loader,
  validationModel: contract({
    tariff_info: record({
      tariff_id: text,
      can_show_tariff: required(boolean),
      can_switch_tariff: required(boolean),
      tariff_has_already_changed: required(boolean),
      available_tariffs: list(
        record({
          tariff_id: text,
          tariff_name: text,
          calls_cost: required(number),
          switch_cost: required(number),
          subscribe_fee: required(number),
        }),
      ),
    }),
  }),
  dataMapper: (_state, { getTariffInfo }) => ({ tariffInfo: getTariffInfo.tariff_info }),
});

type TariffSwitch = ProductLoad & { tariffId: string };

export const switchTariffQuery = ({ productId, tariffId }: Omit<TariffSwitch, 'loader'>) =>
  mutation(field('switchTariff', { product_id: num(productId), tariff_id: tariffId }, OUTCOME_BY_FIELD));

export const switchTariffQueryOptions = (args: TariffSwitch): QueryOptions => ({
  query: switchTariffQuery(args),
  resultKey: 'switchTariff',
  loader: args.loader,
});

export const getPlanInfoQuery = ({ productId }: Pick<ProductLoad, 'productId'>) =>
  query(
    field(
      'getPlanInfo',
      { product_id: num(productId) },
      `planInfo {
        plan_id plan_name abonent_fee can_show_plan
        available_plans {
          plan_id plan_name icon_name abonent_fee members_count additional_member_cost
          communication_channels_count switch_additional_services_cost switch_cost calls_unlimited_cost
          reasons unblocking_reasons
        }
      } ${OUTCOME_BY_FIELD}`,
    ),
  );

export const getPlanInfoQueryOptions = (args: ProductLoad): QueryOptions => ({
  query: getPlanInfoQuery(args),
  resultKey: 'getPlanInfo',
  loader: args.loader,
  validationModel: contract({
    planInfo: record({
      plan_id: text,
      plan_name: required(text),
      abonent_fee: required(number),
      can_show_plan: required(boolean),
    }),
  }),
  dataMapper: ({ graphAPI }, { getPlanInfo }) => ({
    planInfo: { ...graphAPI.data.planInfo, ...getPlanInfo.planInfo },
  }),
});

type PlanSwitch = ProductLoad & { planId: string };

export const switchPlanQuery = ({ productId, planId }: Omit<PlanSwitch, 'loader'>) =>
  mutation(field('switchPlan', { product_id: num(productId), plan_id: literal(planId) }, OUTCOME_BY_FIELD));

export const switchPlanQueryOptions = (args: PlanSwitch): QueryOptions => ({
  query: switchPlanQuery(args),
  resultKey: 'switchPlan',
  loader: args.loader,
});
