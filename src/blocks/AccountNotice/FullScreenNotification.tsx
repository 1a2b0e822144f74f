import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { IButtonType, PageScroll, Pressable, VeltoButton, VeltoImage, VeltoModal } from '@/components';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors, StylesHelper } from '@/components/theme';
import { safeOpenURL, VeltoText } from '@/components/VeltoText';
import { NavigationService } from '@/navigation/NavigationService';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { NavHeader } from './navHeader';
import { type IFullScreenNotificationType, type NoticeLine, notices } from './notices';

interface FullScreenNotificationProps {
  type: `${IFullScreenNotificationType}`;
  /** Without the account's number above. */
  headerHide?: boolean;
  /** Dims what lies around the card instead of covering it. */
  transparent?: boolean;
  isModal?: boolean;
  /** Of a modal. */
  isVisible?: boolean;
  isNativeModal?: boolean;
  /** A press beside the card, the phone's back button, and the first thing that a way out does. */
  onRequestClose?: () => void;
}

const { tel, telTo, mail, addMoney, go } = texts.global;

/** Says why something can't be done now, and offers the way out. */
export const FullScreenNotification = memo(function FullScreenNotification({
  type,
  headerHide = false,
  transparent = false,
  isModal = false,
  isVisible = false,
  isNativeModal,
  onRequestClose,
}: FullScreenNotificationProps) {
  const { title, icon, lines } = notices[type];

  const topUp = () => NavigationService.navigate(IScreensNames.PayMasterInit);
  const closeAndTopUp = () => {
    onRequestClose?.();
    // What the notice lay over closes first, or it would take the new screen along.
    NavigationService.resetScreenAngNavigate(undefined, IScreensNames.PayMasterInit, true);
  };
  const openPlans = () => {
    onRequestClose?.();
    NavigationService.navigate(IScreensNames.AvailablePlanList);
  };

  const drawLine = (line: NoticeLine) => {
    switch (line) {
      case 'phone':
        return (
          <VeltoText style={styles.link} onPress={() => safeOpenURL('support', `tel:${telTo}`)}>
            {tel}
          </VeltoText>
        );
      case 'mail':
        return (
          <VeltoText style={styles.link} onPress={() => safeOpenURL('support', `mailto:${mail}`)}>
            {mail}
          </VeltoText>
        );
      case 'topUp':
        return <VeltoButton type={IButtonType.main} title={addMoney} onPress={topUp} style={styles.button} />;
      case 'closeAndTopUp':
        return (
          <VeltoButton
            type={IButtonType.main}
            title={addMoney}
            onPress={closeAndTopUp}
            style={styles.button}
          />
        );
      case 'plans':
        return (
          <VeltoButton
            type={IButtonType.main}
            title={go}
            onPress={openPlans}
            style={[styles.button, styles.planButton]}
          />
        );
      default:
        return 'lead' in line ? (
          <VeltoText style={[styles.line, styles.lead]}>{line.lead}</VeltoText>
        ) : (
          <VeltoText style={[styles.line, styles.body]}>{line.body}</VeltoText>
        );
    }
  };

  const notice = (
    <View
      // With its own header it stands in the place of a screen.
      role={headerHide ? undefined : 'main'}
      style={[styles.screen, transparent && styles.transparent]}
    >
      {!headerHide && <NavHeader />}
      <PageScroll contentStyle={styles.area}>
        {onRequestClose && (
          <Pressable
            accessible={false}
            aria-hidden
            tabIndex={-1}
            activeOpacity={1}
            onPress={onRequestClose}
            style={StyleSheet.absoluteFill}
          />
        )}
        <View style={styles.card}>
          <VeltoImage name={icon} />
          <VeltoText accessibilityRole="header" aria-level={headerHide ? 2 : 1} style={styles.title}>
            {title}
          </VeltoText>
          {lines.map((line) => (
            <View key={typeof line === 'string' ? line : Object.values(line)[0]} style={styles.row}>
              {drawLine(line)}
            </View>
          ))}
        </View>
      </PageScroll>
    </View>
  );

  if (!isModal) return notice;
  return (
    <VeltoModal
      visible={isVisible}
      label={title}
      onRequestClose={onRequestClose}
      isNativeModal={isNativeModal}
      styles={styles.modal}
      transparent
    >
      {notice}
    </VeltoModal>
  );
});

/** The card's looks; the history's own notice of a blocked account shares them. */
export const styles = StyleSheet.create({
  modal: { flex: 1, width: '100%' },
  screen: { flex: 1, width: '100%', backgroundColor: EViewColors.background },
  transparent: { backgroundColor: EViewColors.backgroundBlur },
  area: { justifyContent: 'center' },
  card: {
    ...StylesHelper.layout.card,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 476,
    marginHorizontal: 0,
    marginVertical: 0,
    paddingVertical: 40,
    paddingHorizontal: Device.windowWidth <= 320 ? 15 : 25,
    borderRadius: 8,
  },
  title: {
    marginTop: 24,
    fontSize: 17,
    lineHeight: 22,
    fontWeight: EFontWeight.bold,
    textAlign: 'center',
    color: EGeneralColors.black,
  },
  row: { alignSelf: 'stretch', alignItems: 'center' },
  line: { fontSize: 15, lineHeight: 26, textAlign: 'center', color: ETextColors.dark },
  lead: { marginVertical: 16 },
  body: { marginTop: 24 },
  link: { fontSize: 15, lineHeight: 26, textAlign: 'center', color: ETextColors.link },
  button: { alignSelf: 'stretch', height: 40 },
  planButton: { marginTop: 16 },
});
