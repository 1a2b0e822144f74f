import { StyleSheet } from 'react-native';
import { ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';

interface SideLinkProps {
  children: string;
  onPress: () => void;
}

/** The way out for who has forgotten what the fields above ask for. */
export const SideLink = ({ children, onPress }: SideLinkProps) => (
  <VeltoText accessibilityRole="link" onPress={onPress} style={styles.link}>
    {children}
  </VeltoText>
);

const styles = StyleSheet.create({
  link: {
    alignSelf: 'flex-end',
    paddingVertical: 9,
    marginBottom: 7,
    fontSize: 15,
    lineHeight: 26,
    color: ETextColors.link,
  },
});
