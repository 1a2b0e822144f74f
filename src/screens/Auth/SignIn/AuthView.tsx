/*
 * Draws one form for two ways to sign in and decides which of them a press of the single button
 * means. A filled-in account wins over a number, unless the number was edited after that account
 * had been sent; isAccountSent and isPhoneMeant keep track of this. Edits and attempts are
 * reported to the parent, which owns the errors, the wait and the requests. A new error moves the
 * focus to the field to be typed again.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { IButtonType, type InputRef, VeltoTextInput, WaitButton } from '@/components';
import { useChange } from '@/components/hooks';
import { TImage } from '@/components/images';
import {
  EFontWeight,
  EGeneralColors,
  ETabBarColors,
  ETextCategory,
  ETextColor,
  EViewColors,
} from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { toOnlyDigits, typeMobile } from '@/texts/format';
import { HIDE_PASSWORD } from '@/texts/spoken';
import { ErrorText } from '../shared/ErrorText';
import { SideLink } from '../shared/SideLink';

/**
 * Lines with an even index are bold, so the hint alternates between bold and plain. Each line
 * after the first brings its own line break.
 */
const hint = texts.login.loginHint.map((line, index) => (
  <VeltoText
    key={line}
    category={Device.isSE ? ETextCategory.caption : ETextCategory.body}
    color={ETextColor.primary}
    weight={index % 2 === 0 ? EFontWeight.bold : undefined}
  >
    {index === 0 ? line : `\n${line}`}
  </VeltoText>
));

interface PhoneRefusal {
  title: string;
  message?: string;
}

/**
 * The alert role lets a screen reader announce the refusal when it appears.
 */
const PhoneError = ({ title, message }: PhoneRefusal) => (
  <View accessibilityRole="alert" style={styles.phoneError}>
    <VeltoText style={[styles.phoneErrorLine, styles.phoneErrorTitle]}>{title}</VeltoText>
    {message && (
      <VeltoText color={ETextColor.secondary} style={styles.phoneErrorLine}>
        {message}
      </VeltoText>
    )}
  </View>
);

/** Stands between the two ways to sign in. */
const Or = () => (
  <View style={styles.separator}>
    <View style={styles.line} />
    <VeltoText category={ETextCategory.caption} color={ETextColor.primary}>
      {texts.global.or}
    </VeltoText>
    <View style={styles.line} />
  </View>
);

export interface AuthViewProps {
  isAuthorising: boolean;
  isSendingCode: boolean;
  /** Seconds for which the server takes no further attempt. */
  wait: number;
  phoneError?: PhoneRefusal;
  loginError?: string;
  onEdit: () => void;
  /**
   * Called for an attempt even when the form is incomplete or a wait is running, but not during a
   * request.
   */
  onSubmit: () => void;
  onWaitEnd: () => void;
  login: (username: string, password: string) => void;
  sendCode: (phone: string) => void;
  goToPasswordRecovery: () => void;
}

export function AuthView(props: AuthViewProps) {
  const { isAuthorising, isSendingCode, wait, phoneError, loginError, onEdit } = props;
  const [phone, setPhone] = useState('');
  const [login, setLogin] = useState('');
  const [password, setPassword] = useState('');
  const [isPasswordShown, setIsPasswordShown] = useState(false);
  /** As account and password stand now. */
  const [isAccountSent, setIsAccountSent] = useState(false);
  // Matters only while both ways are filled in: with no account the number is used anyway.
  const [isPhoneMeant, setIsPhoneMeant] = useState(false);
  const phoneInput = useRef<InputRef>(null);
  const passwordInput = useRef<InputRef>(null);

  const isBusy = isAuthorising || isSendingCode;
  const hasAccount = Boolean(login && password);
  // Punctuation isn't a number: a lone '+' leaves this false.
  const hasPhone = Boolean(toOnlyDigits(phone));
  // A code being sent isn't covered here; submit stops on isBusy before it looks at this.
  const isValid = (hasPhone || hasAccount) && !wait && !isAuthorising;

  const edit = (setValue: (text: string) => void) => (text: string) => {
    onEdit();
    setValue(text);
  };
  const editPhone = edit((text) => {
    // typeMobile gets the former text along with the new one, so its result can depend on what was
    // changed.
    setPhone(typeMobile(phone, text));
    // Whoever types a number after his account was refused means that one.
    setIsPhoneMeant(isAccountSent);
  });
  // Makes a handler for the account or the password. A changed pair hasn't been sent yet, so both
  // marks are dropped and the account comes first again.
  const editAccount = (setValue: (text: string) => void) =>
    edit((text) => {
      setValue(text);
      setIsAccountSent(false);
      setIsPhoneMeant(false);
    });

  // After a refusal one types that anew.
  useChange(loginError, () => {
    // The error also changes when an edit withdraws it; without this test, typing in another field
    // would then lose the focus.
    if (loginError) passwordInput.current?.focus();
  });
  useChange(phoneError, () => {
    if (phoneError) phoneInput.current?.focus();
  });

  const submit = () => {
    Keyboard.dismiss();
    // The keyboard key calls this too, so a second request has to be stopped here and not just at
    // the button.
    if (isBusy) return;
    // Comes before the validity check, so that the parent can clear an old login error even if
    // nothing is sent.
    props.onSubmit();
    if (!isValid) return;
    // With 'demo', 'demon' and a number filled in, the first press logs in. If the number is then
    // typed again, isPhoneMeant turns true and the next press asks for a code; if the password is
    // changed instead, it logs in again.
    if (!hasAccount || (hasPhone && isPhoneMeant)) return props.sendCode(phone);
    // Marked on sending, not on refusal. The fields are disabled during the request, so a number
    // typed later is typed with the answer known.
    setIsAccountSent(true);
    props.login(login, password);
  };

  return (
    <View style={styles.form}>
      <VeltoTextInput
        ref={phoneInput}
        newStyle
        title={texts.global.mobile}
        leftIcon={TImage.ic_empty_phone}
        value={phone}
        onChangeText={editPhone}
        onSubmitEditing={submit}
        keyboardType="phone-pad"
        autoComplete="tel"
        returnKeyType="done"
        disabled={isBusy}
        showError={Boolean(phoneError)}
      />
      {phoneError && <PhoneError {...phoneError} />}
      <Or />
      <VeltoTextInput
        newStyle
        testID="LoginField"
        title={texts.global.loginWithSip}
        leftIcon={TImage.ic_user}
        rightIcon={TImage.ic_info}
        rightIconTintColor={ETabBarColors.iconInactive}
        rightIconHint={hint}
        rightIconLabel={texts.login.loginHint[0]}
        value={login}
        onChangeText={editAccount((text) => setLogin(text.trim()))}
        onSubmitEditing={() => passwordInput.current?.focus()}
        submitBehavior="submit"
        autoComplete="username"
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="next"
        disabled={isBusy}
        showError={Boolean(loginError)}
      />
      <View style={styles.password}>
        <VeltoTextInput
          ref={passwordInput}
          newStyle
          testID="PasswordField"
          title={texts.global.password}
          leftIcon={TImage.ic_empty_lock}
          rightIcon={TImage.ic_eye}
          rightIconTintColor={
            isPasswordShown ? ETabBarColors.iconInactiveOpacity : ETabBarColors.iconInactive
          }
          rightIconLabel={isPasswordShown ? HIDE_PASSWORD : undefined}
          onRightIconPress={() => setIsPasswordShown(!isPasswordShown)}
          value={password}
          onChangeText={editAccount(setPassword)}
          onSubmitEditing={submit}
          secureTextEntry={!isPasswordShown}
          autoComplete="current-password"
          autoCapitalize="none"
          returnKeyType="next"
          disabled={isBusy}
          showError={Boolean(loginError)}
        />
      </View>
      <ErrorText>{loginError}</ErrorText>
      {/* An answer that comes late would take the user away from the recovery, and mix up the two accounts. */}
      <SideLink onPress={props.goToPasswordRecovery} disabled={isBusy}>
        {texts.passwordRecovery.title}
      </SideLink>
      <WaitButton
        testID="LoginSuccessBtn"
        type={IButtonType.main}
        title={texts.global.in}
        wait={wait}
        getWaitTitle={texts.login.delay}
        onWaitEnd={props.onWaitEnd}
        disabled={!isValid}
        isLoading={isBusy}
        onPress={submit}
      />
    </View>
  );
}

/**
 * The two separator lines share the free width equally, which keeps the word between them centred.
 */
const styles = StyleSheet.create({
  form: { alignSelf: 'stretch' },
  phoneError: { marginTop: 8, marginHorizontal: 8 },
  phoneErrorLine: { fontSize: 15, lineHeight: 27 },
  phoneErrorTitle: { color: EGeneralColors.error },
  separator: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 48 },
  line: { flex: 1, height: 1, backgroundColor: EViewColors.border },
  password: { marginTop: 8 },
});
