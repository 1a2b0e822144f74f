/*
 * Shows one centred line of text, the caller's or a default from the catalogue.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import texts from '@/texts/catalogue';
import { EGeneralColors } from '../theme';

interface NoResultsProps {
  text?: string;
  style?: StyleProp<TextStyle>;
}

export const NoResults = memo(function NoResults({ text, style }: NoResultsProps) {
  // An empty string falls back to the default as well; the caller's style comes last and wins.
  return <Text style={[styles.text, style]}>{text || texts.global.noResults}</Text>;
});

const styles = StyleSheet.create({
  text: {
    marginTop: 16,
    marginHorizontal: 16,
    fontSize: 15,
    textAlign: 'center',
    color: EGeneralColors.secondary,
  },
});
