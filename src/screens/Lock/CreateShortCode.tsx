import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { NewCode } from './NewCode';
import { VerifyCode } from './VerifyCode';

interface CreateShortCodeParams {
  /** Asks for a new code; otherwise for the one that is set. */
  createNewCode?: boolean;
  /** Part of a sign-in: there is no way back. */
  isLogin?: boolean;
  onlyCode?: boolean;
  pageTitle?: string;
  /** Called once the code is kept or right; without it the screen closes. */
  successFunc?: () => void;
  onSkip?: () => void;
}

/** Everything a user does with his PIN code, but for unlocking the application. */
export function CreateShortCode({ navigation, route }: ScreenProps<CreateShortCodeParams | undefined>) {
  const { createNewCode, isLogin, onlyCode, pageTitle, successFunc, onSkip } = route.params ?? {};
  const title = isLogin ? texts.login.title : (pageTitle ?? texts.dashboard.settings.changeShortCode);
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
