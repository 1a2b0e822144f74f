import { ConnectOffer, paidByPeriod as PaidByPeriod, PaidService, useConnectOption } from '@/blocks/UpSale';
import { Page } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import { accountAC } from '@/store/actionCreatorIndex';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';

const loader = new Loader(ILoaderName.EnableBlackWhiteList);
const { title } = texts.blackListSubscribe;

/** Connects the black list for who wants to block a caller and lacks it. */
export function BlackListSubscribe({ navigation }: ScreenProps<'BlackListSubscribe'>) {
  const { connect, isConnecting } = useConnectOption({ loader, navigation, code: IServices.BW_LIST });
  return (
    <Page title={title} isBusy={isConnecting}>
      <PaidService code={IServices.BW_LIST}>
        {(service) => (
          <ConnectOffer
            title={texts.group.upsale.saveUpSaleText}
            services={[{ name: `${title}:`, price: <PaidByPeriod service={service} isBreak /> }]}
            onConnect={() => connect(accountAC.enableBlackWhiteListStart(loader))}
          />
        )}
      </PaidService>
    </Page>
  );
}
