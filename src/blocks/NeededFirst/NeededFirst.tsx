/*
 * Shows a picture, a heading and a reason in the middle of a page, with the one action in the
 * footer. The texts, picture and action come from the caller; the component adds the permission
 * check that enables the button.
 */
import { StyleSheet, View } from 'react-native';
import { IButtonType, Page, VeltoButton, VeltoImage } from '@/components';
import type { TImage } from '@/components/images';
import { ETextColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { PermissionCode } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';

interface NeededFirstProps {
  /** Of the page that can't be used yet. */
  title: string;
  picture: TImage;
  /**
   * Shown as the heading of the content and announced as one, apart from the page's title.
   */
  missing: string;
  reason: string;
  buttonTitle: string;
  /** What making it takes. */
  permission: PermissionCode;
  onPress: () => void;
}

/** A page that can't be used before something else exists: says what, and leads to making it. */
export function NeededFirst({
  title,
  picture,
  missing,
  reason,
  buttonTitle,
  permission,
  onPress,
}: NeededFirstProps) {
  // Without the permission the button stays visible but disabled, so the user still sees what
  // would be needed.
  const canMake = usePermission(permission);
  return (
    <Page
      title={title}
      contentStyle={styles.content}
      footer={
        <VeltoButton type={IButtonType.main} title={buttonTitle} disabled={!canMake} onPress={onPress} />
      }
    >
      <VeltoImage name={picture} />
      <VeltoText accessibilityRole="header" style={styles.missing}>
        {missing}
      </VeltoText>
      <View style={styles.reason}>
        <View style={styles.bar} />
        <VeltoText style={styles.text}>{reason}</VeltoText>
      </View>
    </Page>
  );
}

/**
 * The bar has a width but no height: a row stretches its children by default, so the bar grows as
 * tall as the reason next to it.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', gap: 24, paddingBottom: 48 },
  missing: { ...textStyles.title, textAlign: 'center' },
  reason: { flexDirection: 'row', alignSelf: 'stretch', gap: 12 },
  bar: { width: 3, borderRadius: 2, backgroundColor: ETextColors.dark },
  text: { ...textStyles.paragraph, flex: 1 },
});
