import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EGeneralColors } from '../theme';

/** The system leaves its status bar transparent: this view under it gives it a colour. */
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
