import { StyleSheet, View } from 'react-native';
import { ConnectOffer, paidByPeriod as PaidByPeriod } from '@/blocks/UpSale';
import { Page, VeltoTextInput } from '@/components';
import { TImage } from '@/components/images';
import { ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { UpSaleService } from '@/store/product/UpSaleService';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';

interface AutoRecallViewProps {
  group?: string | null;
  number?: string | null;
  isConnecting: boolean;
  onChooseGroup: () => void;
  onChooseNumber: () => void;
  onConnect: () => void;
}

const { title, description, upSale } = texts.autoRecall;

export function AutoRecallView(props: AutoRecallViewProps) {
  const { group, number, isConnecting, onChooseGroup, onChooseNumber, onConnect } = props;

  const drawChoice = (label: string, value: string | null | undefined, icon: TImage, choose: () => void) => (
    <VeltoTextInput
      newStyle
      isTouchable
      editable={false}
      title={label}
      value={value ?? texts.global.notChosen}
      leftIcon={icon}
      rightIcon={TImage.dropdown}
      onTouchablePress={choose}
    />
  );

  return (
    <Page title={title} isBusy={isConnecting}>
      <VeltoText style={styles.text}>{description}</VeltoText>
      <View style={styles.fields}>
        {drawChoice(texts.employees.groupChange, group, TImage.ic_group, onChooseGroup)}
        {drawChoice(texts.group.recallNumber, number, TImage.outgoing, onChooseNumber)}
      </View>
      <ConnectOffer
        title={texts.group.upsale.saveUpSaleText}
        services={[
          {
            name: `${upSale.autoRecall}:`,
            price: (
              <PaidByPeriod
                service={UpSaleService.getService(IServices.GROUP_AUTO_CALLBACK)}
                showPerMonth={false}
              />
            ),
          },
        ]}
        disabled={group === undefined || number === undefined}
        onConnect={onConnect}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 15, lineHeight: 22, color: ETextColors.dark },
  fields: { gap: 8 },
});
