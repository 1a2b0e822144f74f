/**
 * The one import point of the kit for screens, blocks and the application's root. Within the kit its parts import one
 * another's folders. Texts (`VeltoText`), pictures, icons, theme, hooks and `switchRow` have import points of their own.
 * `TrackPlayerView`, the player of one recording, stands in `@/blocks/Player`: it fetches what it plays.
 */
export { TabBarIcon } from '@/navigation/TabBarNavigationOptionsService';
export { AmountInput, type AmountInputProps } from './AmountInput';
export { Avatar, getShortTitle, stringToColour } from './Avatar';
export { CallIcon } from './CallIcon';
export { CardSlice } from './CardSlice';
export {
  type Choice,
  type ChoiceId,
  ChoiceList,
  type ChoiceListProps,
  ChoicePage,
  type ChoicePageProps,
} from './ChoiceList';
export {
  type BarChartColumn,
  type BarChartSeries,
  LineChart,
  type LineChartColumn,
  type LineChartData,
  type LineChartProps,
  type LineChartSelection,
  PieChart,
  type PieChartProps,
  type PieSlice,
  StackedBarChart,
  type StackedBarChartProps,
  TooltipBaGraph,
  type TooltipBaGraphProps,
} from './charts';
export {
  DatePicker,
  type DatePickerHandle,
  type DatePickerResult,
  IDataPickerStatus,
  useDateDialog,
} from './DatePicker';
export {
  CollapsableContainer,
  DateRangePickers,
  type DateRangePickersProps,
  MonthCalendar,
  type MonthCalendarProps,
} from './DateRangePickers';
export { getDotted } from './DottedText';
export {
  DraggableList,
  type DraggableListProps,
  DragHandle,
  type DragHandleProps,
  type DragPlace,
} from './DraggableList';
export { Dropdown, type DropdownProps } from './Dropdown';
export {
  FileMultiPicker,
  type FileMultiPickerProps,
  getFileName,
  getFilePath,
  getFileType,
  getFileUniqueKey,
  onPressFile,
  onPressImage,
  type SetFiles,
  setFilesHandle,
  showFileName,
  transliterate,
} from './FileMultiPicker';
export { Gradient } from './Gradient';
export {
  IOSPickerAlertWrapper,
  type IOSPickerAlertWrapperProps,
  type IOSPickerButton,
} from './IOSPickerAlertWrapper';
export { AboveKeyboard, KeyboardAwareScrollView, useReveal } from './KeyboardAwareScrollView';
export { dismissKeyboard, KeyboardHideWrapper } from './KeyboardHideWrapper';
export { Loadable, type LoadableProps, LoadState, type LoadStateProps } from './Loadable';
export { LongCards, type LongCardsHandle, type LongCardsProps } from './LongCards';
export {
  type ListSection,
  ListSkeleton,
  LongList,
  type LongListProps,
  type Selection,
  StillList,
  useIsSelected,
  useSelection,
} from './LongList';
export { MainLoader, Spinner } from './MainLoader';
export { NoResults } from './NoResults';
export { Notice } from './Notice';
export { NavBar, type NavBarItem, type NavBarProps, navBar } from './navBar';
export { OutsidePress, type OutsidePressProps } from './OutsidePress';
export { Page, type PageProps, PageScroll, type PageScrollProps, useRefreshControl } from './Page';
export { PriceBadge } from './PriceBadge';
export { Promo } from './Promo';
export { Result, ResultPage, type ResultPageProps } from './ResultPage';
export { Retry } from './Retry';
export { SegmentedControl, type SegmentedControlProps } from './SegmentedControl';
export {
  CardLink,
  type CardLinkProps,
  CardNote,
  GroupTitle,
  MenuGroup,
  type MenuGroupProps,
  type MenuRow,
  RowCorners,
  SettingsGroup,
} from './SettingsGroup';
export { type Range, RangeSlider, type RangeSliderProps, Slider, type SliderProps } from './Slider';
export { SquareCheckbox, type SquareCheckboxProps } from './SquareCheckbox';
export { SwipeRow } from './SwipeRow';
export { TextLoader } from './TextLoader';
export { CountdownText, Timer, useCountdown, WaitButton } from './Timer';
export { READING_MS, ToastService } from './ToastService';
export {
  PRESSED_OPACITY,
  Pressable,
  type PressableProps,
  TouchableOpacity,
  touchableHOC,
} from './touchables';
export { type ActionSheetButton, VeltoActionSheet, type VeltoActionSheetProps } from './VeltoActionSheet';
export {
  type AlertButton,
  type AlertPayload,
  androidAlertStyles,
  askBeforeLoss,
  askInQueue,
  EAlert,
  useLeaving,
  VeltoAlert,
  VeltoAlertManager,
  VeltoAlerts,
} from './VeltoAlert';
export {
  AndroidButtons,
  AndroidHeader,
  androidButtons,
  androidHeader,
  CloseButton,
  closeButton,
  useSheetId,
  VeltoBottomSheet,
  type VeltoBottomSheetHandle,
  type VeltoBottomSheetProps,
} from './VeltoBottomSheet';
export {
  type ButtonTitleHandle,
  IButtonSize,
  IButtonType,
  VeltoButton,
  type VeltoButtonProps,
} from './VeltoButton';
export {
  EInputAdditionalType,
  type FormValue,
  VeltoForm,
  type VeltoFormField,
  type VeltoFormProps,
} from './VeltoForm';
export { VeltoHint } from './VeltoHint';
export { usePictureSize, VeltoImage } from './VeltoImage';
export { styles, VeltoLayout } from './VeltoLayout';
export { modalHOC, renderVeltoModal, VeltoModal, type VeltoModalProps } from './VeltoModal';
export { VeltoPicker, type VeltoPickerItem, type VeltoPickerProps } from './VeltoPicker';
export {
  EDotType,
  type RadioItemId,
  type RadioListGroup,
  type RadioListItem,
  VeltoRadioButton,
  type VeltoRadioButtonProps,
  VeltoRadioList,
  type VeltoRadioListProps,
} from './VeltoRadio';
export {
  findInList,
  SearchInput,
  VeltoSearch,
  VeltoSearchPanel,
  type VeltoSearchPanelProps,
  type VeltoSearchProps,
} from './VeltoSearch';
export {
  CallsSegment,
  type CallsSegmentProps,
  type SegmentButton,
  SegmentFrame,
  VeltoSegmentControl,
  type VeltoSegmentControlProps,
  VeltoSegmentedControlTab,
  type VeltoSegmentedControlTabProps,
} from './VeltoSegmentControl';
export { VeltoSeparator } from './VeltoSeparator';
export { VeltoStatusBar } from './VeltoStatusBar';
export { VeltoSwitch } from './VeltoSwitch';
export {
  ScrollableTabBar,
  type ScrollableTabBarProps,
  type SwipeTab,
  type SwipeTabBarProps,
  SwipeTabs,
  type SwipeTabsProps,
  VeltoTabBar,
  VeltoTabBarIOS,
  type VeltoTabBarProps,
} from './VeltoTabBar';
export {
  CardField,
  EErrorStyleType,
  type InputRef,
  refusedProps,
  VeltoTextInput,
  type VeltoTextInputProps,
} from './VeltoTextInput';
export { WithHide, withHide } from './withHide';
