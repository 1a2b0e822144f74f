/*
 * Shows the theme's text categories and colours as they are at run time: the lists are read from
 * the imported objects, so a new category or colour appears without a change here. Each palette
 * becomes one example, with a row per colour that puts a sample beside its name and value.
 */
import { StyleSheet, View } from 'react-native';
import {
  EContactColors,
  EGeneralColors,
  ESwitchColor,
  ETabBarColors,
  ETextColors,
  EViewColors,
} from '@/components/theme';
import { ETextCategory, ETextColor, VeltoText } from '@/components/VeltoText';
import { Example } from '../Example';

/**
 * The shorthand keys double as titles and React keys, and the examples follow this order. A
 * palette has to be added here to be shown.
 */
const palettes = {
  EGeneralColors,
  EViewColors,
  ETextColors,
  ESwitchColor,
  EContactColors,
  ETabBarColors,
};

export default function Theme() {
  return (
    <>
      <Example title="ETextCategory">
        {Object.values(ETextCategory).map((category) => (
          <VeltoText key={category} category={category} color={ETextColor.primary}>
            {category}
          </VeltoText>
        ))}
      </Example>
      <Example title="Ссылка в тексте">
        <VeltoText category={ETextCategory.body} color={ETextColor.primary}>
          Подробнее: https://example.com/tariffs. Скидка 10% до конца месяца.
        </VeltoText>
      </Example>
      {Object.entries(palettes).map(([name, palette]) => (
        <Example key={name} title={name}>
          {Object.entries(palette).map(([color, value]) => (
            <View key={color} style={styles.row}>
              <View style={[styles.sample, { backgroundColor: value }]} />
              <VeltoText category={ETextCategory.caption} color={ETextColor.primary}>
                {`${color} ${value}`}
              </VeltoText>
            </View>
          ))}
        </Example>
      ))}
    </>
  );
}

/**
 * The border keeps a sample visible when its colour is that of the page behind it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 4 },
  sample: {
    width: 40,
    height: 24,
    marginRight: 12,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: EViewColors.border,
  },
});
