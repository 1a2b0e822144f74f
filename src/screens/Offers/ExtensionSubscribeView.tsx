/*
 * Lays out the page that sells an extension: the lines of the offer, the two choice fields where
 * the service is for a group, then OptionOffer with the service's code. It keeps no state:
 * choices, the missing field and the busy mark come in as props, and presses go out through the
 * callbacks.
 */
import { View } from 'react-native';
import { ChoiceField, OptionOffer } from '@/blocks/UpSale';
import { getDotted, Page } from '@/components';
import { TImage } from '@/components/images';
import { VeltoText } from '@/components/VeltoText';
import type { PaidServiceEntry } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import type { IServices } from '@/texts/enums/services';
import { offerStyles } from './offerStyles';

interface ExtensionSubscribeViewProps {
  header: string;
  offer: { title: string; text: readonly string[] };
  /** Asks for a group, and for the number it calls back from. */
  isForGroup: boolean;
  service?: IServices;
  along?: readonly PaidServiceEntry[];
  /**
   * False disables the offer. A service for the whole exchange gets true from ExtensionSubscribe,
   * as there is no group to wait for.
   */
  isAllowed: boolean;
  group?: string | null;
  number?: string | null;
  /** What was left out at the last press. */
  lacking?: 'group' | 'number';
  isBusy: boolean;
  onChooseGroup: () => void;
  onChooseNumber: () => void;
  onConnect: () => void;
}

const { notEmptyMessage } = texts.global;

/**
 * Each line serves as its own React key, so the lines of one offer have to differ. Since lacking
 * names one field at most, the two fields never show the message together.
 */
export function ExtensionSubscribeView(props: ExtensionSubscribeViewProps) {
  const { offer, lacking } = props;
  return (
    <Page title={props.header} isBusy={props.isBusy}>
      {offer.text.map((line) => (
        <VeltoText key={line} style={offerStyles.text}>
          {getDotted(line)}
        </VeltoText>
      ))}
      {props.isForGroup && (
        <View style={offerStyles.fields}>
          <ChoiceField
            label={texts.employees.groupChange}
            value={props.group}
            icon={TImage.ic_group}
            error={lacking === 'group' ? notEmptyMessage : undefined}
            onPress={props.onChooseGroup}
          />
          <ChoiceField
            label={texts.group.recallNumber}
            value={props.number}
            icon={TImage.outgoing}
            error={lacking === 'number' ? notEmptyMessage : undefined}
            onPress={props.onChooseNumber}
          />
        </View>
      )}
      <OptionOffer
        code={props.service}
        title={texts.algorithmSubscribe.upSaleTitle}
        name={`${offer.title}:`}
        showPerMonth={false}
        along={props.along}
        disabled={!props.isAllowed}
        onConnect={props.onConnect}
      />
    </Page>
  );
}
