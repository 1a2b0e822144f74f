import { Children, createContext, Fragment, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { EViewColors, StylesHelper } from '../theme';
import { GroupTitle } from './GroupTitle';

const RADIUS = StylesHelper.whiteCard.borderRadius;

const both = { borderRadius: RADIUS };
const square = { borderRadius: 0 };
const top = { ...square, borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS };
const bottom = { ...square, borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS };

/** How round a row with a colour of its own has to be, so that it stays within its card. */
export const RowCorners = createContext(both);

const getCorners = (index: number, count: number) => {
  if (count === 1) return both;
  if (index === 0) return top;
  return index === count - 1 ? bottom : square;
};

interface SettingsGroupProps {
  /** Without one it is a card alone. */
  title?: string;
  /** Where the texts of the rows begin, and with them the lines below: in all rows, or in each of them. */
  textStart?: number | readonly number[];
  children: ReactNode;
}

/** Settings that belong together: a title and a card of rows. */
export const SettingsGroup = ({ title, textStart = 16, children }: SettingsGroupProps) => (
  <View>
    {title && <GroupTitle style={styles.title}>{title}</GroupTitle>}
    <View style={styles.card}>
      {Children.toArray(children).map((row, index, rows) => (
        // A row keeps its state and the focus when one above it comes or goes.
        <Fragment key={isValidElement(row) ? row.key : index}>
          {index > 0 && (
            <View
              style={[
                styles.line,
                { marginLeft: typeof textStart === 'number' ? textStart : textStart[index - 1] },
              ]}
            />
          )}
          <RowCorners.Provider value={getCorners(index, rows.length)}>{row}</RowCorners.Provider>
        </Fragment>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  // In a page a title stands 14 below what is above it.
  title: { marginTop: -2, marginBottom: 7, marginHorizontal: 16 },
  card: StylesHelper.whiteCard,
  line: { height: 1, marginTop: -1, backgroundColor: EViewColors.lightBorder },
});
