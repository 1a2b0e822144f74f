/*
 * Draws a group's name and, if it has one, its extension, with the search text coloured in both.
 * The group card and the onboarding's example share it.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { EFontWeight, ETextColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';
import { EEmptyGroup } from '@/texts/enums/dialAlgorithms';
import { FoundText } from './FoundText';

interface GroupHeaderProps {
  id?: string;
  name: string;
  extension?: string | null;
  filterString?: string | null;
  /** Said only of the employees without a group. */
  count?: number;
}

/**
 * The count needs both the id of the group for employees without one and a number above zero; a
 * count of 0 draws nothing. The example card passes no id, so it never shows a count.
 */
export const renderGroupHeader = memo(function GroupHeader(props: GroupHeaderProps) {
  const { id, name, extension, filterString, count } = props;
  return (
    <View style={styles.texts}>
      <VeltoText numberOfLines={2} style={styles.name}>
        <FoundText text={name} search={filterString} />
        {id === EEmptyGroup.emptyGroup && count ? (
          <VeltoText style={styles.count}>{` ${count}`}</VeltoText>
        ) : null}
      </VeltoText>
      {extension ? (
        <VeltoText style={styles.number}>
          {texts.employees.extendNumber('')}
          <FoundText text={extension} search={filterString} />
        </VeltoText>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  texts: { flex: 1, marginVertical: 12 },
  name: { ...textStyles.row, fontWeight: EFontWeight.bold },
  count: { fontWeight: EFontWeight.regular, color: ETextColors.hint },
  number: textStyles.caption,
});

/**
 * Both names mean the same memoised component: use it as an element, don't call it as a function.
 */
export { renderGroupHeader as GroupHeader };
