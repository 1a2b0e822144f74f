import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EGeneralColors } from '../theme';

/** The system no longer colours its status bar: this view under it does. */
export function VeltoStatusBar() {
  const { top } = useSafeAreaInsets();
  return (
    <>
      <StatusBar barStyle="dark-content" hidden={false} />
      <View style={[styles.background, { height: top }]} />
    </>
  );
}

const styles = StyleSheet.create({
  background: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: EGeneralColors.primaryWATSBackground,
  },
});
