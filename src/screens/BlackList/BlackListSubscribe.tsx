/*
 * Offers the black list option and sends the request that connects it. Pressing the offer calls
 * connect with the enabling action, and isConnecting keeps the page busy meanwhile.
 */
import { OptionOffer, useConnectOption } from '@/blocks/UpSale';
import { Page } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import { accountAC } from '@/store/actionCreatorIndex';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';

/**
 * One loader serves both useConnectOption and the dispatched action. With two different ones the
 * hook would be watching a request that nobody sent.
 */
const loader = new Loader(ILoaderName.EnableBlackWhiteList);
const { title } = texts.blackListSubscribe;

/** Connects the black list for who wants to block a caller and lacks it. */
export function BlackListSubscribe({ navigation }: ScreenProps<'BlackListSubscribe'>) {
  const { connect, isConnecting } = useConnectOption({ loader, navigation, code: IServices.BW_LIST });
  return (
    <Page title={title} isBusy={isConnecting}>
      <OptionOffer
        code={IServices.BW_LIST}
        title={texts.group.upsale.saveUpSaleText}
        name={`${title}:`}
        isBreak
        onConnect={() => connect(accountAC.enableBlackWhiteListStart(loader))}
      />
    </Page>
  );
}
