/*
 * Lists the services with their prices and the terms in an info block, and puts the button that
 * agrees to them below. Prices come in as ready nodes and are drawn right after the name, so this
 * component neither loads nor formats them.
 */
import { type ReactNode, useId } from 'react';
import { View } from 'react-native';
import { IButtonType, VeltoButton } from '@/components';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';
import { InfoBlock, infoStyles } from './infoBlock';

/**
 * The `name` of a service is also the key of its row, so no two in one offer may share it.
 */
interface ConnectOfferProps {
  /** Above what will be connected. */
  title: string;
  /** The names end with a colon. */
  services: readonly { name: string; price: ReactNode }[];
  disabled?: boolean;
  onConnect: () => void;
}

/** What will be connected at what price, and the button that agrees to it. */
export function ConnectOffer({ title, services, disabled, onConnect }: ConnectOfferProps) {
  // Ties the terms to the button as its description for screen readers; a generated id keeps two
  // offers on one screen apart.
  const termsId = useId();
  return (
    <>
      <InfoBlock>
        <VeltoText style={[infoStyles.infoText, infoStyles.infoRowBottomMargin]}>{title}</VeltoText>
        {services.map(({ name, price }) => (
          <View key={name} style={[infoStyles.infoListRow, infoStyles.infoRowBottomMargin]}>
            <View style={infoStyles.infoListMarker} />
            <VeltoText style={infoStyles.infoText}>
              {name}
              {price}
            </VeltoText>
          </View>
        ))}
        <VeltoText nativeID={termsId} style={infoStyles.infoText}>
          {texts.autoRecall.upSale.terms}
        </VeltoText>
      </InfoBlock>
      <VeltoButton
        type={IButtonType.main}
        title={texts.history.subscribe}
        aria-describedby={termsId}
        disabled={disabled}
        onPress={onConnect}
      />
    </>
  );
}
