/*
 * Draws a card with a title, a description and a button for details, whose press goes straight to
 * the owner. It keeps no state and sells nothing itself. `memo` skips drawing it again while its
 * props stay the same.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { IButtonType, VeltoButton } from '@/components';
import { ETextCategory, ETextColor, EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

interface SubscribeBlockProps {
  title: string;
  description: string;
  /**
   * Applied after the card's own style, so it wins where both set the same property.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Props are compared by identity, so a function made anew at each render of the owner draws the
   * card again despite `memo`.
   */
  onPress: () => void;
}

/** Offers a paid option inside of a card. */
export const SubscribeBlock = memo(function SubscribeBlock(props: SubscribeBlockProps) {
  const { title, description, containerStyle, onPress } = props;
  return (
    <View style={[styles.card, containerStyle]}>
      <VeltoText category={ETextCategory.body} color={ETextColor.primary} style={styles.title}>
        {title}
      </VeltoText>
      <VeltoText category={ETextCategory.caption} color={ETextColor.secondary}>
        {description}
      </VeltoText>
      <VeltoButton
        stretch
        type={IButtonType.main}
        title={texts.global.detail}
        onPress={onPress}
        style={styles.button}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 8, backgroundColor: EViewColors.background },
  title: { lineHeight: 20 },
  button: { marginTop: 12 },
});
