import { memo, type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { CloseButton, IButtonType, VeltoButton, VeltoImage, VeltoModal } from '@/components';
import { TImage } from '@/components/images';
import { VeltoText } from '@/components/VeltoText';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { ConfigService } from '@/services/ConfigService';
import { Device } from '@/services/Device';
import { appAC } from '@/store/actionCreatorIndex';
import texts from '@/texts/catalogue';
import { UpSaleStyle as styles } from './UpSaleStyle';

interface UpSaleScreenProps {
  icon?: TImage;
  /** The plan that is needed: gives the title, and is reported when seen. */
  plan?: keyof typeof plans;
  title?: string;
  /** A text, or one composed of several. */
  message?: ReactNode;
  buttonTitle?: string;
  disabled?: boolean;
  /** Without it the button opens the web cabinet, signed in. */
  onPress?: () => void;
  /** Another address to open signed in. */
  url?: string;
  /** Goes behind the ticket in that address, already in the form of a query. */
  urlQueries?: string;
  reportEvent?: TEvent;
  /** The cross, the second button, the dimmed screen and the phone's back button. */
  cancelCallback?: () => void;
  /** A second button in place of the cross. */
  isCancelButton?: boolean;
  cancelTitle?: string;
  /** Without a page of its own: inside a modal or another layout. */
  notContained?: boolean;
  isModal?: boolean;
  isModalVisible?: boolean;
  centered?: boolean;
}

const { needBaseATC, needExpandATC, needMaxATC } = texts.group.upsale;

const plans = {
  basic: { title: needBaseATC.title, event: TEvent.Upsale_Basic },
  extended: { title: needExpandATC.title, event: TEvent.Upsale_Extended },
  maximal: { title: needMaxATC.title, event: TEvent.Upsale_Maximal },
};

/** An offer of something that the company lacks, in place of what it would have opened or above it. */
export const upSaleScreen = memo(function UpSaleScreen({
  icon = TImage.upsale_push_warning,
  plan,
  title = plan && plans[plan].title,
  message,
  buttonTitle = texts.global.go,
  disabled,
  onPress,
  url,
  urlQueries,
  reportEvent,
  cancelCallback,
  isCancelButton = false,
  cancelTitle = texts.global.later,
  notContained = false,
  isModal = false,
  isModalVisible = false,
  centered = false,
}: UpSaleScreenProps) {
  const dispatch = useDispatch();
  const isSeen = !isModal || isModalVisible;

  useEffect(() => {
    if (isSeen && plan) AnalyticsService.reportEvent(plans[plan].event);
  }, [isSeen, plan]);

  const accept = () => {
    if (reportEvent) AnalyticsService.reportEvent(reportEvent);
    if (onPress) onPress();
    else
      dispatch(appAC.openLinkWithAuthorization(url || ConfigService.getEnvConfig().CLIENT_URL, urlQueries));
  };

  const card = (
    <View style={styles.contentWrapper(isModal)}>
      {cancelCallback && !isCancelButton && (
        <CloseButton
          onPress={cancelCallback}
          style={Device.isIOS ? styles.closeButtonIOS : styles.closeButtonAndroid}
        />
      )}
      <VeltoImage name={icon} style={styles.image} />
      {title && (
        <VeltoText accessibilityRole="header" style={styles.title}>
          {title}
        </VeltoText>
      )}
      {message && <VeltoText style={styles.description}>{message}</VeltoText>}
      <View style={styles.buttonsContainer}>
        {isCancelButton && (
          <>
            <VeltoButton
              type={IButtonType.empty}
              title={cancelTitle}
              onPress={cancelCallback}
              style={styles.button}
            />
            <View style={styles.separator} />
          </>
        )}
        <VeltoButton
          type={IButtonType.main}
          title={buttonTitle}
          disabled={disabled}
          onPress={accept}
          style={styles.button}
        />
      </View>
    </View>
  );

  if (isModal) {
    return (
      <VeltoModal visible={isModalVisible} label={title} onRequestClose={cancelCallback}>
        <View style={[styles.modalWrapper, centered && styles.centered]} pointerEvents="box-none">
          {card}
        </View>
      </VeltoModal>
    );
  }
  if (notContained) return card;
  return (
    <View style={styles.container}>
      <View style={[styles.content, centered && styles.centered]}>{card}</View>
    </View>
  );
});

export { upSaleScreen as UpSaleScreen };
