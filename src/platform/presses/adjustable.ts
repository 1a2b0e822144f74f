import type { AccessibilityActionEvent, ViewProps } from 'react-native';

/** For a control whose value a screen reader or a keyboard moves step by step. */
export const adjustable = (move: (steps: number) => void): ViewProps => ({
  accessible: true,
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
    move(nativeEvent.actionName === 'increment' ? 1 : -1),
});
