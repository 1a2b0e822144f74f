/*
 * Shows a picture with a title and a hint below it, from fixed texts and without props or state.
 */
import { StyleSheet, View } from 'react-native';
import { VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { ETextCategory, ETextColor } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

/** Robots are made in a service of their own. */
export const AddRobotContent = () => (
  <View style={styles.content}>
    <VeltoImage name={TImage.robot_success} />
    <VeltoText category={ETextCategory.title} color={ETextColor.primary} style={styles.text}>
      {texts.employees.robotRole}
    </VeltoText>
    <VeltoText category={ETextCategory.body} color={ETextColor.secondary} style={styles.text}>
      {texts.employees.tryAddRobot}
    </VeltoText>
  </View>
);

/**
 * Centring the items places only their boxes; the lines of a wrapped text need textAlign as well.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16 },
  text: { textAlign: 'center' },
});
