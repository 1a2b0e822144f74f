/*
 * Tells the user that a choice needs the extended plan and offers the way to the list of plans.
 * The message can be used by itself as content, or inside the full-screen alert, which shows and
 * hides purely by whether it has a description.
 */
import { StyleSheet, View } from 'react-native';
import { EAlert, IButtonType, VeltoAlert, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { VeltoText } from '@/components/VeltoText';
import { NavigationService } from '@/navigation/NavigationService';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { UpSaleStyle } from './UpSaleStyle';

/**
 * The same title that UpSaleScreen gives its extended plan.
 */
const { title } = texts.group.upsale.needExpandATC;

/** Says what the extended plan is needed for. */
export const upSaleAlert = function UpSaleAlert({ description }: { description: string }) {
  return (
    <View style={styles.content}>
      <VeltoImage name={TImage.upsale_push_warning} style={UpSaleStyle.image} />
      <VeltoText accessibilityRole="header" style={UpSaleStyle.title}>
        {title}
      </VeltoText>
      <VeltoText style={UpSaleStyle.description}>{description}</VeltoText>
    </View>
  );
};

interface ExtendedPlanAlertProps {
  /** Shown as long as there is one. */
  description?: string;
  /**
   * The alert keeps no state of its own, so it stays up until the owner takes the description
   * away.
   */
  onClose: () => void;
}

/** Stands among a picker's children: a choice that needs the extended plan leads to the plans. */
export function ExtendedPlanAlert({ description, onClose }: ExtendedPlanAlertProps) {
  if (!description) return null;
  // JSX takes a tag in lower case for a built-in element, so the component needs a capitalised
  // name here.
  const Content = upSaleAlert;
  return (
    <VeltoAlert
      id={EAlert.prompt}
      os="android"
      isFullScreen
      content={<Content description={description} />}
      buttons={[
        { title: texts.global.later, type: IButtonType.empty },
        {
          title: texts.global.go,
          type: IButtonType.main,
          onPress: () => NavigationService.navigate(IScreensNames.AvailablePlanList),
        },
      ]}
      onRequestClose={onClose}
    />
  );
}

const styles = StyleSheet.create({ content: { alignItems: 'center' } });
