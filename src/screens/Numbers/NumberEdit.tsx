/*
 * Edits the comment of one phone number, which arrives with its icon in the route parameters. The
 * field starts from the stored comment, and saving sends an update action whose outcome is read
 * from the store. Success shows a toast and goes back; a failure leaves the screen and the typed
 * text as they are. While the update is under way the form takes no touches.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CardField, IButtonType, Page, SettingsGroup, ToastService, VeltoButton } from '@/components';
import { ETextColors } from '@/components/theme';
import { EStackNames } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import { IVRAC } from '@/store/actionCreatorIndex';
import { useOtherExchange } from '@/store/hooks/useOtherExchange';
import { useSend } from '@/store/hooks/useSend';
import { getNumberDescUpdateStatus, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { clearMarks } from '@/texts/format';

const { config, number, comment } = texts.dashboard.settings.connectedNumbers;
const { SIP, authService } = texts.api;
const loader = new Loader(ILoaderName.NumberDescUpdate);
const MAX_LENGTH = 40;

/** A number and what the company notes on it. */
export function NumberEdit({ navigation, route }: ScreenProps<'NumberEdit'>) {
  const { item, icon } = route.params;
  const chosenId = useSelector(getProductId);
  // While the account is read again none is chosen.
  const [productId] = useState(chosenId);
  useOtherExchange(() => navigation.goBack());
  // The list can pass texts that carry search marks. Uncleared, they would show in the field and
  // be saved as part of the comment. A nullish result becomes '', so the comparison that disables
  // the button works on two strings.
  const stored = clearMarks(item.number_desc) ?? '';
  const [commentValue, setCommentValue] = useState(stored);

  const { send, isSending } = useSend({
    loader,
    // A reply can arrive and still be a refusal, so the status code in the store decides, not the
    // arrival.
    isAccepted: (state) => getNumberDescUpdateStatus(state) === authService.codes.success,
    onDone: () => {
      ToastService.getInstance().show(texts.global.editSuccess);
      navigation.goBack();
    },
    failedText: texts.global.editError,
  });
  // The button is disabled while the text equals the stored one, so typing the old comment back
  // disables it again. An emptied field differs from a stored comment and is sent as ''.
  const save = () => {
    // A number of type SIP sends the SIP constant even if it has a region_id; another one sends
    // its region_id, or '' when that is null.
    const regionKey = item.number_type === SIP ? SIP : (item.region_id ?? '');
    // Uses the exchange held since the screen opened, not the one chosen now, so the update goes
    // to the number's owner.
    send(IVRAC.numberDescUpdateStart(item.abonent_id ?? '', commentValue, regionKey, productId));
  };

  return (
    <Page isTransparent title={config} contentStyle={styles.page}>
      <View style={[styles.form, isSending && styles.locked]}>
        <SettingsGroup title={number}>
          <CardField
            leftIcon={icon}
            editable={false}
            value={clearMarks(item.number_title)}
            style={styles.number}
          />
        </SettingsGroup>
        <SettingsGroup title={comment}>
          <CardField
            autoFocus
            multiline
            accessibilityLabel={comment}
            value={commentValue}
            onChangeText={setCommentValue}
            maxLength={MAX_LENGTH}
            stackName={EStackNames.SettingsStack}
          />
        </SettingsGroup>
      </View>
      <View style={styles.room} />
      <VeltoButton
        type={IButtonType.main}
        title={texts.global.save}
        disabled={commentValue === stored}
        isLoading={isSending}
        onPress={save}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 16 },
  form: { gap: 16 },
  /** Among what scrolls the button stays above the keyboard, which opens with the page. */
  room: { flexGrow: 1 },
  locked: { pointerEvents: 'none' },
  number: { color: ETextColors.hint },
});
