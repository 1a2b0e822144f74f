/*
 * Builds the HTML pages and redirects that lie outside the application. `openPage` tries the
 * cabinet and site prefixes, then looks the exact path up in a table of gateway handlers. A
 * payment takes two steps: the first page registers it with the world's gateway and puts its id in
 * a link, and following that link finishes it and redirects. Each page carries a script that tells
 * the surrounding frame its address.
 */
import type { World } from './world';

/**
 * Writes the characters as numeric references, `<` as `&#60;`, which works in text as well as in
 * quoted attributes.
 */
const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (char) => `&#${char.charCodeAt(0)};`);

/** The browser application shows these pages in a frame and learns only from them where the user is or goes. */
const tellAddress = `
  const tell = (address) => parent !== window && parent.postMessage({ address }, '*');
  tell(location.href);
  addEventListener('click', (event) => {
    const { href } = event.target.closest('a') ?? {};
    if (parent === window || !href || /^https?:/.test(href)) return;
    event.preventDefault();
    tell(href);
  });
`;

/**
 * Only the title is escaped here. `content` goes in as markup, so whoever builds it has to escape
 * the values inside, as `link` and `table` do.
 */
const page = (title: string, content: string) => `<!doctype html>
<html lang="ru">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style>
  body { font: 16px/1.5 system-ui, sans-serif; margin: 24px; color: #263238 }
  a { display: block; margin: 12px 0; padding: 12px; border: 1px solid #43a047; border-radius: 8px; color: #2e7d32 }
  th { text-align: left; padding-right: 12px; font-weight: normal; color: #78848f }
  td { overflow-wrap: anywhere }
</style>
<h1>${escapeHtml(title)}</h1>
${content}
<script>${tellAddress}</script>
</html>`;

const link = (text: string, address: string) => `<a href="${escapeHtml(address)}">${escapeHtml(text)}</a>`;

const table = (rows: URLSearchParams) =>
  `<table>${[...rows].map(([name, value]) => `<tr><th>${escapeHtml(name)}<td>${escapeHtml(value)}`).join('')}</table>`;

/**
 * Carries either `html` or, for a redirect, `location` with no body.
 */
export interface Page {
  status: number;
  html?: string;
  location?: string;
}

const shown = (title: string, content: string): Page => ({ status: 200, html: page(title, content) });

const cardNumbers = { Visa: '400000******1234', Мир: '220000******5678', 'другую карту': '350000******9012' };

/**
 * The payment gateway. Its own addresses never hold the words by which the application knows that a
 * payment has ended.
 */
const gatewayPages: Record<string, (fields: URLSearchParams, world: World) => Page> = {
  '/gateway/payment/init': (fields, world) => {
    // The gateway keeps the amount and the return addresses; the link to the next step carries
    // only the id. A missing number field counts as 0.
    const id = world.gateway.begin({
      accountId: Number(fields.get('LMI_PAYMENT_NO')),
      amount: Number(fields.get('LMI_PAYMENT_AMOUNT')),
      returnTo: fields.get('LMI_SUCCESS_URL') ?? '/',
      returnRefused: fields.get('LMI_FAILURE_URL') ?? '/',
    });
    // Refusing leads straight to the failure address without calling `finish`, so the payment
    // stays open in the gateway.
    const choices = [
      link('Оплатить', `/gateway/payment/done?id=${id}`),
      link('Отказаться', fields.get('LMI_FAILURE_URL') ?? '/'),
      link('Открыть приложение банка', `bankapp://pay?id=${id}`),
      link(
        'Открыть приложение банка на Android',
        `intent://pay?id=${id}#Intent;scheme=bankapp;package=org.example;end`,
      ),
    ];
    return shown('Платежный шлюз', table(fields) + choices.join(''));
  },
  '/gateway/payment/done': (fields, world) => {
    // This has to come before the top-up: when `finish` returns nothing, the handler stops, so
    // reloading the address of a completed payment adds no money again.
    const payment = world.gateway.finish(fields.get('id') ?? '');
    if (!payment) {
      return shown('Платежный шлюз', 'Этот платеж уже проведен.');
    }
    const account = world.accountById(payment.accountId);
    // A declined account is sent to the refusal address with its balance untouched, though the
    // payment is already finished by then.
    if (account?.isDeclined) {
      return { status: 302, location: payment.returnRefused };
    }
    account?.topUp(payment.amount);
    return { status: 302, location: payment.returnTo };
  },
  '/gateway/direct/security/auth': (fields, world) => {
    // If either field is missing, the page ends here, before any card is offered to the gateway.
    if (!fields.get('sign') || !fields.get('iat')) {
      return shown('Привязка карты', 'Запрос не подписан.');
    }
    // Adds its own `?`, so `redirect_uri` has to come without a query: `/bind` becomes
    // `/bind?result=CANCEL`.
    const back = (query: string) => `${fields.get('redirect_uri') ?? '/'}?${query}`;
    // `offerCard` runs while the page is built, not on a click, so each view asks the gateway for
    // a code for every listed card.
    const cards = Object.entries(cardNumbers).map(([name, number]) =>
      link(`Привязать ${name}`, back(`code=${world.gateway.offerCard(number)}`)),
    );
    const ends = [link('Отменить', back('result=CANCEL')), link('Время вышло', back('result=EXPIRED'))];
    return shown('Привязка карты', table(fields) + [...cards, ...ends].join(''));
  },
};

/** Pages outside the application: the payment gateway, the web cabinet and the company's site. */
export const openPage = (
  path: string,
  fields: URLSearchParams,
  world: World,
  redeem: (ticket: string) => string | undefined,
): Page | undefined => {
  if (path.startsWith('/cabinet')) {
    // Without a login from `redeem`, the page still opens with status 200 and says that nobody is
    // signed in.
    const login = redeem(fields.get('auth_ticket') ?? '');
    const greeting = login ? `Вы вошли как ${escapeHtml(login)}.` : 'Вход не выполнен.';
    return shown('Личный кабинет', `<p>${greeting}</p><p>${escapeHtml(path)}</p>${table(fields)}`);
  }
  if (path.startsWith('/site')) {
    return shown('Сайт компании', `<p>${escapeHtml(path)}</p>`);
  }
  // An unlisted path gives undefined, which the operator turns into 404.
  return gatewayPages[path]?.(fields, world);
};
