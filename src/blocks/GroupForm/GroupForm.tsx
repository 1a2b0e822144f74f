import { useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { NoticeDialog } from '@/blocks/AccountNotice';
import { type InputRef, MainLoader, Page, PageScroll } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import type { Group } from '@/server/operations/models';
import { Device } from '@/services/Device';
import { PERMISSION } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';
import { melodiesAC } from '@/store/actionCreatorIndex';
import { useOtherExchange } from '@/store/hooks/useOtherExchange';
import { getCurrentProductInfo, getGroupById, getGroupsList, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { GroupFormView } from './GroupFormView';
import { getNeededPlan } from './neededPlan';
import { useGroupForm } from './useGroupForm';

const LOW_SCREEN = 400;
const FOCUS_DELAY_MS = 50;

export interface GroupFormProps {
  /** Of the screen that holds the form. */
  navigation: ScreenNavigation;
  /** Closes that screen; called once, when the group is saved, by the arrow and by a notice. */
  onLeave: (isCreated: boolean) => void;
  /** The group to change. Without one the form makes a new one. */
  group?: Group;
  onCreated?: () => void;
  onEditGroupSuccess?: (isDeleted: boolean) => void;
  /** Tells a page around it, which answers the system's back button, whether something would be lost. */
  onDraft?: (hasChanged: boolean) => void;
  /** The arrow of a page around it, which asks for its other tabs, too. */
  onBack?: () => void;
  /** Stands in a tab of another page. */
  isInner?: boolean;
  /** False while another tab is in front: what needs a larger plan here says nothing there. */
  isShown?: boolean;
}

/** Creates a group of employees, or changes one: who is called, in which order, and what the caller hears. */
export function GroupForm({
  navigation,
  onLeave,
  group,
  onCreated,
  onEditGroupSuccess,
  onDraft,
  onBack,
  isInner = false,
  isShown = true,
}: GroupFormProps) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const info = useSelector(getCurrentProductInfo);
  const groups = useSelector(getGroupsList);
  const currentGroup = useSelector(getGroupById(group?.id)) ?? group;
  const canCreate = usePermission(PERMISSION.CREATE_GROUP);
  const canDelete = usePermission(PERMISSION.CREATE_GROUP, undefined, false);
  const isEditMode = Boolean(group);
  const scroll = useRef<ScrollView>(null);
  const nameInput = useRef<InputRef>(null);
  const firstLoading = useRef(true);

  const { form, leave, goBack, save, isScreenInProgress, isSaved, ...rest } = useGroupForm({
    group,
    onCreated,
    onEditGroupSuccess,
    onDraft,
    onLeave,
    showTop: () => scroll.current?.scrollTo({ y: 0 }),
  });
  useOtherExchange(() => onLeave(false));
  const neededPlan = isEditMode ? undefined : getNeededPlan(info, groups);

  const getData = useHandler(() => {
    if (productId) dispatch(melodiesAC.receiveMelodiesStart(productId));
  });
  useEffect(getData, [getData]);

  /** On a low Android screen the form begins with the keyboard open. Later it is the keyboard that makes it low. */
  const focusOnLowScreen = (height: number) => {
    const isFirst = firstLoading.current;
    firstLoading.current = false;
    if (!isFirst || !Device.isAndroid || !isShown || neededPlan || height >= LOW_SCREEN) return;
    setTimeout(() => nameInput.current?.focus(), FOCUS_DELAY_MS);
  };

  return (
    <Page
      isInner={isInner}
      scrolls={false}
      title={isEditMode ? texts.group.editGroupTitle : texts.group.newGroup}
      rightNavBarItem={{ title: texts.global.save, disabled: !isEditMode && !canCreate, onPress: save }}
      backButtonAction={onBack ?? goBack}
    >
      <View style={styles.area} onLayout={({ nativeEvent }) => focusOnLowScreen(nativeEvent.layout.height)}>
        <PageScroll ref={scroll}>
          <GroupFormView
            {...rest}
            form={form}
            group={currentGroup}
            navigation={navigation}
            nameInput={nameInput}
            canDelete={canDelete}
          />
        </PageScroll>
        {isScreenInProgress && <MainLoader isBlur isContained />}
        {neededPlan && (
          <NoticeDialog type={neededPlan} isVisible={isShown && !isSaved} onRequestClose={leave} />
        )}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
