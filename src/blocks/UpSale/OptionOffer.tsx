import type { PaidServiceEntry } from '@/server/operations/models';
import { isSubscribed } from '@/store/product/options';
import type { IServices } from '@/texts/enums/services';
import { ConnectedNote } from './ConnectedNote';
import { ConnectOffer } from './ConnectOffer';
import { PaidService } from './PaidService';
import { PaidByPeriod, type PriceLook } from './paidByPeriod';

interface OptionOfferProps extends PriceLook {
  code?: IServices;
  /** Above what will be connected. */
  title: string;
  /** Of the option, up to its price. */
  name: string;
  /** What is connected along for a group. None for an option of the whole exchange, which is sold once. */
  along?: readonly PaidServiceEntry[];
  disabled?: boolean;
  onConnect: () => void;
}

/** Sells an option. What the exchange lacks has no price, and can't be connected. */
export const OptionOffer = ({
  code,
  title,
  name,
  along,
  disabled,
  onConnect,
  isAlone,
  ...look
}: OptionOfferProps) => (
  <PaidService code={code}>
    {(service) => {
      const isConnected = isSubscribed(service);
      if (isConnected && !along) return <ConnectedNote />;
      return (
        <ConnectOffer
          title={title}
          services={[
            // What another group has brought is paid for already.
            service.code && !isConnected
              ? { name, price: <PaidByPeriod {...look} isAlone={isAlone} service={service} /> }
              : { name: name.replace(/: *$/, ''), price: null },
            ...(along ?? []).map((other) => ({
              name: `${other.title}:`,
              price: <PaidByPeriod {...look} service={other.service} />,
            })),
          ]}
          disabled={disabled || !service.code}
          onConnect={onConnect}
        />
      );
    }}
  </PaidService>
);
