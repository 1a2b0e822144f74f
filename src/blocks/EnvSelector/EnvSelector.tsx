/*
 * Shows a small panel in test builds and nothing in others. Its first row displays the environment
 * held in the store and opens an alert with one button per `IEnv` value. A press there runs
 * `pickEnv`, which closes the alert, waits for `ConfigService` and then tells the owner through
 * `afterChangeAction`. The other rows send a trial push and open the icons.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { EAlert, IButtonType, Pressable, VeltoAlertManager, VeltoButton } from '@/components';
import { EFontWeight, EGeneralColors, ETextCategory, ETextColor } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { NavigationService } from '@/navigation/NavigationService';
import { PushNotificationService } from '@/navigation/PushNotificationService';
import { BuildFlags } from '@/services/BuildFlags';
import { ConfigService } from '@/services/ConfigService';
import { IEnv } from '@/services/IEnv';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';

interface EnvSelectorProps {
  style?: StyleProp<ViewStyle>;
  afterChangeAction?: () => void;
}

/**
 * `navigateTo` returns a handler, so one made at module load serves both the long press and the
 * icons row.
 */
const openIcons = NavigationService.navigateTo(IScreensNames.IconsScreen);

/** The developers' panel of test builds: the servers in use, a trial push and the icons. */
export function EnvSelector({ style, afterChangeAction }: EnvSelectorProps) {
  // The hook must stay above the early return below, since React needs the same hooks in the same
  // order on every render.
  const currentEnv = useSelector((state: RootState) => state.app.env);
  if (!BuildFlags.IS_TEST_BUILD) return null;

  // Alerts close first, so the picker is gone while the change is awaited. `afterChangeAction`
  // runs only once `setEnv` has resolved; a rejection skips it.
  const pickEnv = async (env: IEnv) => {
    VeltoAlertManager.closeAllAlerts();
    await ConfigService.setEnv(env);
    afterChangeAction?.();
  };

  // The buttons come from `Object.values(IEnv)`, so a new member gets its button with no change
  // here. Each value is both the React key and, in capitals, the title.
  const openPicker = () =>
    VeltoAlertManager.addAlert({
      id: EAlert.env,
      title: texts.dashboard.settings.envPicker,
      content: (
        <View style={styles.picker}>
          {Object.values(IEnv).map((env) => (
            <VeltoButton
              key={env}
              type={IButtonType.empty}
              title={env.toUpperCase()}
              onPress={() => pickEnv(env)}
            />
          ))}
        </View>
      ),
    });

  return (
    <View style={[styles.panel, style]}>
      <Pressable onPress={openPicker} onLongPress={openIcons} style={styles.row}>
        <VeltoText category={ETextCategory.caption}>{texts.testTools.environment}</VeltoText>
        <VeltoText
          category={ETextCategory.caption}
          color={ETextColor.white}
          weight={EFontWeight.bold}
          style={styles.badge}
        >
          {currentEnv.toUpperCase()}
        </VeltoText>
      </Pressable>
      <Pressable onPress={PushNotificationService.testPush}>
        <VeltoText category={ETextCategory.caption}>{texts.testTools.push}</VeltoText>
      </Pressable>
      <Pressable onPress={openIcons}>
        <VeltoText category={ETextCategory.caption}>{texts.testTools.icons}</VeltoText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { alignItems: 'flex-end', gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  badge: {
    paddingHorizontal: 8,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: EGeneralColors.primary,
  },
  picker: { gap: 8, marginTop: 16 },
});
