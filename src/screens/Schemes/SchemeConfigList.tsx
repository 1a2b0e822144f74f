/*
 * Lists the steps a call goes through and lets them be reordered, opened, changed, removed and
 * added. The steps belong to the parent: each edit goes up as a function from the current steps or
 * attributes to the new ones, and returns as a new itemList. Kept here are just the ids of the
 * opened steps and whether the dialog for adding is shown. A fixed closing row under the list
 * marks the end of the call and is not a step, so it cannot be dragged.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DraggableList, IButtonType, VeltoButton, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EFontWeight, ETabBarColors, ETextCategory, ETextColor, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { IVRItemAttributes } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { AddItemModal } from './AddItemModal';
import { itemTexts } from './itemTexts';
import { SchemeConfigListItem } from './SchemeConfigListItem';
import { type DropItem, makeItem } from './schemeModel';

const { addItem, cancel, first, then } = texts.dashboard.settings.ivrSchemeCreate;
/**
 * Indexed by position: the step at 0 gets the first caption, the one at 1 the second, and from 2
 * on the lookup is undefined and no caption is drawn. Captions stay with the place, not with the
 * step, when the order changes.
 */
const captions = [first, then];

interface SchemeConfigListProps {
  itemList: readonly DropItem[];
  editable: boolean;
  /** Shows what the first step is made of. */
  isFirstOpened: boolean;
  /**
   * Takes a function rather than a list, so that adding and removing start from the newest steps
   * and not from those of an older render.
   */
  setItemList: (toItems: (items: readonly DropItem[]) => readonly DropItem[]) => void;
  setAttributes: (itemId: string, toAttributes: (attributes: IVRItemAttributes) => IVRItemAttributes) => void;
  /**
   * Receives the whole step, since what opens depends on its action.
   */
  onPressItem: (item: DropItem) => void;
}

/** What happens to a call, step after step. */
export function SchemeConfigList(props: SchemeConfigListProps) {
  const { itemList, editable, isFirstOpened, setItemList, setAttributes, onPressItem } = props;
  // Computed once, when the list is mounted: a later change of isFirstOpened or a new first step
  // opens nothing. Ids are kept rather than positions, so an opened step stays open when others
  // are added or removed around it. An empty list gives an empty array.
  const [opened, setOpened] = useState(() => (isFirstOpened ? itemList.slice(0, 1).map(({ id }) => id) : []));
  const [isAddItemVisible, setAddItemVisible] = useState(false);

  // Several steps may be open at once; opening one leaves the others as they are.
  const toggle = (id: string) =>
    setOpened((before) => (before.includes(id) ? before.filter((other) => other !== id) : [...before, id]));

  // Lifting a step folds all of them, so that rows of similar height are dragged. A reorder
  // replaces the list with the order the drag ended in, ignoring the argument. The switch for
  // wait_greeting_end negates the current value, so an undefined one becomes true. An added step
  // goes to the end and starts folded, because its id is not among the opened ones.
  return (
    <View>
      <DraggableList
        items={itemList}
        getKey={({ id }) => id}
        getName={({ properties }) => itemTexts[properties.action].title}
        canLift={() => editable}
        gap={8}
        onLift={() => setOpened([])}
        onReorder={(items) => setItemList(() => items)}
        renderAbove={(index) =>
          captions[index] && (
            <VeltoText
              category={ETextCategory.overline}
              color={ETextColor.secondary}
              style={[styles.caption, index > 0 && styles.nextCaption]}
            >
              {captions[index]}:
            </VeltoText>
          )
        }
        renderItem={(item, { handle }) => (
          <SchemeConfigListItem
            item={item}
            editable={editable}
            isOpened={opened.includes(item.id)}
            handle={handle}
            toggleOpened={() => toggle(item.id)}
            onPress={() => onPressItem(item)}
            switchWaitEnd={() =>
              setAttributes(item.id, (attributes) => ({
                ...attributes,
                wait_greeting_end: !attributes.wait_greeting_end,
              }))
            }
            remove={() => setItemList((items) => items.filter(({ id }) => id !== item.id))}
          />
        )}
      />
      <View style={styles.end}>
        <VeltoImage name={TImage.call} tintColor={ETabBarColors.iconInactive} style={styles.endIcon} />
        <VeltoText style={styles.endText}>{cancel}</VeltoText>
      </View>
      <VeltoButton
        type={IButtonType.empty}
        title={addItem}
        disabled={!editable}
        onPress={() => setAddItemVisible(true)}
        style={!editable && styles.locked}
      />
      <AddItemModal
        isVisible={isAddItemVisible}
        onClose={() => setAddItemVisible(false)}
        onAdd={(action) => setItemList((items) => [...items, makeItem({ action })])}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  locked: { opacity: 0.5 },
  caption: { marginTop: 16, marginBottom: 8 },
  nextCaption: { marginTop: 8 },
  end: { flexDirection: 'row', alignItems: 'center', minHeight: 68 },
  endIcon: { width: 24, height: 24, marginLeft: 8, marginRight: 12, transform: [{ rotate: '135deg' }] },
  endText: { ...textStyles.row, fontWeight: EFontWeight.semibold },
});
