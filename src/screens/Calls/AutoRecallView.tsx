/*
 * Lays out the offer: a description, a field for the group, a field for the number and the button
 * to connect. It holds no state; values come in through props and presses go back out through the
 * callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { ChoiceField, OptionOffer } from '@/blocks/UpSale';
import { Page } from '@/components';
import { TImage } from '@/components/images';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { PaidServiceEntry } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';

interface AutoRecallViewProps {
  /**
   * Undefined means that no group was found and disables the offer. Null does not: the group
   * exists but has no name. The same goes for `number`.
   */
  group?: string | null;
  number?: string | null;
  along: readonly PaidServiceEntry[];
  /**
   * Necessary but not sufficient: the offer also stays disabled until a group and a number are
   * there.
   */
  isAllowed: boolean;
  /**
   * Marks the whole page as busy, not just the button.
   */
  isConnecting: boolean;
  onChooseGroup: () => void;
  onChooseNumber: () => void;
  onConnect: () => void;
}

/**
 * Read once when the module loads, not at each render.
 */
const { title, description, upSale } = texts.autoRecall;

export function AutoRecallView(props: AutoRecallViewProps) {
  const { group, number, along, isAllowed, isConnecting, onChooseGroup, onChooseNumber, onConnect } = props;

  return (
    <Page title={title} isBusy={isConnecting}>
      <VeltoText style={styles.text}>{description}</VeltoText>
      <View style={styles.fields}>
        <ChoiceField
          label={texts.employees.groupChange}
          value={group}
          icon={TImage.ic_group}
          onPress={onChooseGroup}
        />
        <ChoiceField
          label={texts.group.recallNumber}
          value={number}
          icon={TImage.outgoing}
          onPress={onChooseNumber}
        />
      </View>
      <OptionOffer
        code={IServices.GROUP_AUTO_CALLBACK}
        title={texts.group.upsale.saveUpSaleText}
        name={`${upSale.autoRecall}:`}
        showPerMonth={false}
        along={along}
        disabled={!isAllowed || group === undefined || number === undefined}
        onConnect={onConnect}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  text: textStyles.paragraph,
  fields: { gap: 8 },
});
