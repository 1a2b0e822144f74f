import { StyleSheet, View } from 'react-native';
import { ChoiceField, ConnectOffer, paidByPeriod as PaidByPeriod, PaidService } from '@/blocks/UpSale';
import { Page } from '@/components';
import { TImage } from '@/components/images';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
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
      <PaidService code={IServices.GROUP_AUTO_CALLBACK}>
        {(service) => (
          <ConnectOffer
            title={texts.group.upsale.saveUpSaleText}
            services={[
              {
                name: `${upSale.autoRecall}:`,
                price: <PaidByPeriod service={service} showPerMonth={false} />,
              },
            ]}
            disabled={group === undefined || number === undefined}
            onConnect={onConnect}
          />
        )}
      </PaidService>
    </Page>
  );
}

const styles = StyleSheet.create({
  text: textStyles.paragraph,
  fields: { gap: 8 },
});
