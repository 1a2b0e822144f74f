import texts from '@/texts/catalogue';
import type { AuthAnswer, AuthResult } from './AuthAnswer';
import { getRefusal, type Handled } from './handled';

const { codes, noActiveProducts } = texts.api.authService;

const IN_BODY: Readonly<Record<number, string>> = {
  [codes.missingRequiredParameter]: 'Отсутствует обязательный параметр',
  [codes.invalidUsernamePasswordOrAccessCode]: 'Неверный лицевой счет или пароль',
  [codes.noEmailOrPhone]: 'Неверный номер лицевого счета или email',
};

const IN_ALERT: Readonly<Record<string, string>> = {
  [codes.notEnoughRights]:
    'Вход возможен только для владельца лицевого счета и сотрудников с ролями «Администратор», «Руководитель компании», «Руководитель группы».',
  [noActiveProducts]:
    'В настоящий момент мобильное приложение доступно только для пользователей, у которых есть ZEDI.',
};

const isHandled = (input: Handled): input is AuthResult => {
  const error = (input as Partial<AuthResult> | undefined)?.error;
  return Boolean(error?.inBody || error?.inAlert);
};

/** Finds the words for the answer to a sign-in, and where they are shown. */
export class AuthResponseHandler {
  private readonly inBody: Readonly<Record<string, string>>;

  constructor(extraInBody: Readonly<Record<number, string>> = {}) {
    this.inBody = { ...IN_BODY, ...extraInBody };
  }

  handle = (input: Handled): AuthResult => {
    if (isHandled(input)) return input;
    const answer = input as AuthAnswer;
    const result = String(answer?.result ?? '');
    if (this.inBody[result]) return { data: answer, error: { inBody: this.inBody[result] } };
    const refusal = getRefusal(input);
    if (refusal) return { data: refusal, error: {} };
    return { data: answer, error: IN_ALERT[result] ? { inAlert: IN_ALERT[result] } : {} };
  };
}
