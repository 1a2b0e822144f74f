/*
 * Draws one group as a card that folds out into its members, split into blocks, with a title over
 * each block when a real group goes by priority. The card itself holds only whether it is open;
 * who is being dragged and what a press does come in through props. It hands its own view and the
 * view of each block to actions.setView, which ties a place on the screen to a group and a block.
 * The two buttons are exported because the onboarding draws them as well, without handlers.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GroupTitle, IButtonSize, IButtonType, Pressable, VeltoButton, VeltoImage } from '@/components';
import { useChange } from '@/components/hooks';
import { TImage } from '@/components/images';
import { EGeneralColors, EViewColors, StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { Device } from '@/services/Device';
import type { GroupListEntry } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { GroupHeader } from './GroupHeader';
import { MemberRow, type RowActions } from './MemberRow';
import { getDrawnBlocks, isByPriority, isPseudoGroup } from './moves';

/**
 * The card passes this same object on to its rows, hence the extension. Its identity has to stay
 * the same between renders, or the memo around cards and rows no longer saves any drawing.
 */
export interface CardActions extends RowActions {
  edit: (group: GroupListEntry) => void;
  goToSelectEmployee: (group: GroupListEntry) => void;
  /** The card, or the rows of one of its blocks: where they are decides what a row is dropped on. */
  setView: (view: View | null, groupId: string, block?: number) => void;
}

interface EmployeesGroupProps {
  group: GroupListEntry;
  /** Each card lies above those after it: what hangs below its edge must be seen. */
  level: number;
  filterString?: string | null;
  /**
   * True for every card while a row is dragged, not just for the card the row came from.
   */
  isDragging: boolean;
  /** Who was taken out of this very group. */
  activeId?: string;
  actions: CardActions;
}

/** A group that folds out into its members. */
export const EmployeesGroup = memo(function EmployeesGroup(props: EmployeesGroupProps) {
  const { group, level, filterString, isDragging, activeId, actions } = props;
  // A card that is first drawn during a search starts open, otherwise it starts closed.
  const [opened, setOpened] = useState(Boolean(filterString));
  const isReal = !isPseudoGroup(group);
  const hasPriorities = isByPriority(group);
  // A block has two names: its place in this array goes to setView and to the rows, while its id
  // is used for the title and the keys. Don't swap them.
  const blocks = getDrawnBlocks(group);
  // Stays falsy when the group has no algorithm, and the caption is then left out.
  const algorithm = group.dial_alg_group && texts.employees.dialAlgorithmTypes[group.dial_alg_group];
  // Looks at the first block only, and the header shows the number just for the employees without
  // a group. During a search only matches count: of five members with two visible it gives 2.
  const found = filterString
    ? blocks[0]?.employees.filter(({ isVisible }) => isVisible)
    : blocks[0]?.employees;

  // A new search text opens the card, even one that was closed by hand, so that the matches inside
  // are in sight.
  useChange(filterString, () => setOpened(filterString ? true : !opened));

  // Rows the search hides become null inside the map and are not filtered out beforehand, so index
  // and count still refer to the whole block: if only the last of three members matches, it keeps
  // index 2. collapsable={false} stops Android from flattening these plain views away, which would
  // leave the refs without a native view. React calls a ref with null when its view goes or its
  // callback is replaced, so setView has to accept null.
  return (
    <View
      ref={(view) => actions.setView(view, group.id)}
      collapsable={false}
      style={[styles.card, { zIndex: level }]}
    >
      <Pressable aria-expanded={opened} onPress={() => setOpened(!opened)} style={styles.head}>
        <GroupHeader
          id={group.id}
          name={group.name}
          extension={group.extension}
          filterString={filterString}
          count={found?.length}
        />
        <VeltoImage name={TImage.dropdown} style={[styles.arrow, opened && styles.turned]} />
      </Pressable>
      {opened && isReal && (
        <View style={styles.content}>
          {algorithm && (
            <VeltoText style={styles.algorithm}>{texts.employees.dialAlgorithm(algorithm)}</VeltoText>
          )}
          <GroupButtons onEdit={() => actions.edit(group)} onAdd={() => actions.goToSelectEmployee(group)} />
        </View>
      )}
      {opened &&
        blocks.map(({ id, employees }, block) => [
          isReal && hasPriorities && (
            <View key={`title${id}`} style={[styles.level, block > 0 && styles.nextLevel]}>
              <GroupTitle level={3} style={styles.levelText}>
                {texts.employees.priority(id)}
              </GroupTitle>
              <View style={styles.line} />
            </View>
          ),
          <View key={id} collapsable={false} ref={(view) => actions.setView(view, group.id, block)}>
            {employees.map((member, index) =>
              filterString && !member.isVisible ? null : (
                <MemberRow
                  key={member.id}
                  member={member}
                  groupId={group.id}
                  algorithm={group.dial_alg_group}
                  block={block}
                  index={index}
                  count={employees.length}
                  filterString={filterString}
                  isActive={activeId === member.id}
                  actions={actions}
                />
              ),
            )}
          </View>,
        ])}
      {opened && <View style={styles.end} />}
      {opened && isDragging && hasPriorities && (
        <View pointerEvents="none" style={styles.next}>
          <View style={styles.grown} />
          <VeltoText style={styles.nextText}>{texts.employees.addPriority}</VeltoText>
        </View>
      )}
    </View>
  );
});

interface GroupButtonsProps {
  onEdit?: () => void;
  onAdd?: () => void;
}

/** Without anything to do they only show what a card looks like. */
export const GroupButtons = ({ onEdit, onAdd }: GroupButtonsProps) => {
  // A missing handler disables the button but leaves it in place.
  const renderButton = (title: string, onPress?: () => void) => (
    <VeltoButton
      type={IButtonType.empty}
      size={IButtonSize.small}
      title={title}
      disabled={!onPress}
      onPress={onPress}
      style={styles.button}
      textStyle={styles.buttonText}
    />
  );
  return (
    <View style={styles.buttons}>
      {renderButton(texts.global.edit, onEdit)}
      {renderButton(texts.employees.addEmployee, onAdd)}
    </View>
  );
};

/**
 * How far an open card seems to grow while a row is dragged. The strip starts 12 above the card's
 * lower edge and is 24 high, so it covers the rounded corners and reaches 12 below, as far as the
 * gap between cards. Being absolute, it moves no rows during the drag.
 */
const GROWTH = 12;

const styles = StyleSheet.create({
  card: StylesHelper.whiteCard,
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 64, paddingLeft: 16, paddingRight: 16 },
  arrow: { width: 24, height: 24, marginLeft: 12 },
  turned: { transform: [{ rotate: '180deg' }] },
  content: { gap: 8, paddingHorizontal: 16, paddingBottom: 8 },
  algorithm: textStyles.caption,
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  /** Equally wide, where the longer title leaves the room for it. */
  button: Device.isSE
    ? { width: 'auto', flexGrow: 1, paddingHorizontal: 6 }
    : { flex: 1, flexBasis: 0, paddingHorizontal: 4 },
  buttonText: { fontSize: Device.isSE ? 12 : 13 },
  level: { paddingHorizontal: 16, paddingTop: 8 },
  nextLevel: { marginTop: 16 },
  levelText: { marginBottom: 10 },
  line: { height: 1, backgroundColor: EViewColors.border },
  end: { height: 16 },
  next: { position: 'absolute', top: '100%', left: 0, right: 0, marginTop: -GROWTH },
  grown: {
    height: 2 * GROWTH,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: EGeneralColors.white,
  },
  nextText: {
    ...textStyles.caption,
    paddingVertical: 9,
    textAlign: 'center',
    backgroundColor: EViewColors.background,
  },
});
