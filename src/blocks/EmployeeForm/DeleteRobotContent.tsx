/*
 * Renders a centred picture, a two-line title and a description below it. The title and the link
 * under it come from one catalogue string, and pressing the link hands its address to safeOpenURL.
 */
import { StyleSheet, View } from 'react-native';
import { VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { ETextCategory, ETextColor, ETextColors } from '@/components/theme';
import { safeOpenURL, VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

/**
 * Split once, when the module loads: the first line becomes the title, the second is both shown as
 * the link and opened by it. The string therefore needs its line break, and anything after a
 * second break is dropped.
 */
const [text, address] = texts.employees.tryDeleteRobot.split('\n');

/** Robots are managed by a service of their own. */
export const DeleteRobotContent = () => (
  <View style={styles.content}>
    <VeltoImage name={TImage.robot_failure} />
    <VeltoText category={ETextCategory.title} color={ETextColor.primary} style={styles.text}>
      {`${text}\n`}
      <VeltoText
        category={ETextCategory.title}
        accessibilityRole="link"
        onPress={() => safeOpenURL('robots', address)}
        style={styles.link}
      >
        {address}
      </VeltoText>
    </VeltoText>
    <VeltoText category={ETextCategory.body} color={ETextColor.secondary} style={styles.text}>
      {texts.employees.tryDeleteRobotDescription}
    </VeltoText>
  </View>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16 },
  text: { textAlign: 'center' },
  link: { color: ETextColors.link },
});
