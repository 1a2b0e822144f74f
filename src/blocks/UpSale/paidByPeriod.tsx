import { memo } from 'react';
import { EGeneralColors, ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ProductService } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { withUnit } from '@/texts/format';

export interface PriceLook {
  /** The price of a month stands in a line of its own. */
  isBreak?: boolean;
  showPerMonth?: boolean;
  /** Nothing stands before it on its line. */
  isAlone?: boolean;
}

interface PaidByPeriodProps extends PriceLook {
  /** One that the exchange lacks has no price. */
  service?: Partial<ProductService>;
}

const { perDay, perMonth } = texts.global;

/** What a paid option costs. Stands inside another text. */
export const paidByPeriod = memo(function PaidByPeriod({
  service,
  isBreak = false,
  showPerMonth = true,
  isAlone = false,
}: PaidByPeriodProps) {
  if (!service?.code) return null;
  return (
    <VeltoText>
      <VeltoText
        style={{ color: EGeneralColors.primary }}
      >{`${isAlone ? '' : ' '}${withUnit(service.service_fee_by_day ?? 0, perDay)}`}</VeltoText>
      {showPerMonth && (
        <VeltoText style={{ color: ETextColors.hint }}>
          {` ${isBreak ? '\n' : ''}(${withUnit(service.service_fee ?? 0, perMonth)})`}
        </VeltoText>
      )}
    </VeltoText>
  );
});

export { paidByPeriod as PaidByPeriod };
