/*
 * Picks one of two flows by createNewCode: making a code or checking the present one. Both end in
 * the same finish step.
 */
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { NewCode } from './NewCode';
import { VerifyCode } from './VerifyCode';

/** Everything a user does with his PIN code, but for unlocking the application. */
export function CreateShortCode({
  navigation,
  route,
}: ScreenProps<'CreateShortCodeLogin' | 'CreateShortCodeDashboard'>) {
  const { createNewCode, isLogin, onlyCode, pageTitle, successFunc, onSkip } = route.params;
  // At login a pageTitle is ignored.
  const title = isLogin ? texts.login.title : (pageTitle ?? texts.dashboard.settings.changeShortCode);
  // A given successFunc replaces the step back, so it has to leave the screen itself.
  const finish = successFunc ?? (() => navigation.goBack());

  return createNewCode ? (
    <NewCode title={title} hidesBackButton={isLogin} onSkip={isLogin ? onSkip : undefined} onSaved={finish} />
  ) : (
    <VerifyCode
      title={title}
      hidesBackButton={isLogin}
      instruction={pageTitle ? texts.extensionAuth.enterOldCode : texts.extensionAuth.auth.title}
      onlyCode={onlyCode}
      onAccepted={finish}
    />
  );
}
