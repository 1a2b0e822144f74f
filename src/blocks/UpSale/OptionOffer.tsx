import type { IServices } from '@/texts/enums/services';
import { ConnectOffer } from './ConnectOffer';
import { PaidService } from './PaidService';
import { PaidByPeriod, type PriceLook } from './paidByPeriod';

interface OptionOfferProps extends PriceLook {
  code?: IServices;
  /** Above what will be connected. */
  title: string;
  /** Of the option, up to its price. */
  name: string;
  disabled?: boolean;
  onConnect: () => void;
}

/** Sells an option. What the exchange lacks has no price, and can't be connected. */
export const OptionOffer = ({ code, title, name, disabled, onConnect, ...look }: OptionOfferProps) => (
  <PaidService code={code}>
    {(service) => (
      <ConnectOffer
        title={title}
        services={[
          service.code
            ? { name, price: <PaidByPeriod {...look} service={service} /> }
            : { name: name.replace(/: *$/, ''), price: null },
        ]}
        disabled={disabled || !service.code}
        onConnect={onConnect}
      />
    )}
  </PaidService>
);
