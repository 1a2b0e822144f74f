/*
 * Lays out the offer from its props and keeps no state: a description, the group field, the
 * connect block and the modal for a bigger plan. Presses go back to the parent as callbacks. The
 * modal's visibility comes from `isPlanOffered`, so the parent has to clear that flag on both
 * declining and accepting.
 */
import { ChoiceField, OptionOffer, UpSaleScreen } from '@/blocks/UpSale';
import { Page } from '@/components';
import { TImage } from '@/components/images';
import { VeltoText } from '@/components/VeltoText';
import type { PaidServiceEntry } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import type { IServices } from '@/texts/enums/services';
import { offerStyles } from './offerStyles';

interface AlgorithmSubscribeViewProps {
  header: string;
  title: string;
  description: string;
  service?: IServices;
  group?: string | null;
  along: readonly PaidServiceEntry[];
  /**
   * False disables the connect block but not the group field, since choosing a group is part of
   * becoming ready.
   */
  isReady: boolean;
  /**
   * Concerns the whole page, unlike `isReady`.
   */
  isBusy: boolean;
  isPlanOffered: boolean;
  onChooseGroup: () => void;
  onConnect: () => void;
  onPlanDeclined: () => void;
  onPlanAccepted: () => void;
}

const { upSaleTitle, algorithm, needExpandATC } = texts.algorithmSubscribe;

export const AlgorithmSubscribeView = (props: AlgorithmSubscribeViewProps) => (
  <Page title={props.header} isBusy={props.isBusy}>
    <VeltoText style={offerStyles.text}>{props.description}</VeltoText>
    <ChoiceField
      label={texts.employees.groupChange}
      value={props.group}
      icon={TImage.ic_group}
      onPress={props.onChooseGroup}
    />
    <OptionOffer
      code={props.service}
      title={upSaleTitle}
      name={algorithm(props.title)}
      isAlone
      showPerMonth={false}
      along={props.along}
      disabled={!props.isReady}
      onConnect={props.onConnect}
    />
    <UpSaleScreen
      isModal
      isModalVisible={props.isPlanOffered}
      centered
      isCancelButton
      plan="extended"
      message={needExpandATC.description}
      cancelCallback={props.onPlanDeclined}
      onPress={props.onPlanAccepted}
    />
  </Page>
);
