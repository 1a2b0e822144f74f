/*
 * Checks how messages of a support conversation become text, links and entries. The text cases pin
 * down what is kept of the markup, the long inputs guard the running time, and the last test
 * follows one request with its comments through toConversation.
 */
import { expect, it } from 'vitest';
import type { SupportRequest } from '@/server/operations/models';
import { splitMessage, toConversation, toPlainText } from './conversation';

// Entities are decoded after the tags are gone, so an escaped script tag stays visible as text. "a
// < b" survives because a tag needs a letter right behind the bracket. A link keeps its address
// only with one of the accepted schemes, so the javascript: and /help links leave just their
// words.
it.each([
  ['<p>Здравствуйте!</p> <p>Пришлите <b>снимок</b></p>', 'Здравствуйте!\nПришлите снимок'],
  ['Раз\\nдва &amp; три &gt; 1', 'Раз\nдва & три > 1'],
  ['&lt;script&gt;alert(1)&lt;/script&gt;', '<script>alert(1)</script>'],
  ['a < b и c > d', 'a < b и c > d'],
  [
    `Вот <a class="x" href="https://x.ru/?a=1&amp;b=2"><b>описание</b></a> и <a href='tel:+7 495 1'>номер</a>.`,
    'Вот описание https://x.ru/?a=1&b=2 и номер tel:+7%20495%201.',
  ],
  [
    '<a href="https://x.ru/">https://x.ru/</a>, <a href=mailto:a@x.ru>a@x.ru</a>',
    'https://x.ru/, mailto:a@x.ru',
  ],
  ['<a href="javascript:alert(1)">Нажмите</a> <a href="/help">сюда</a>', 'Нажмите сюда'],
])('draws %j as text', (message, text) => {
  expect(toPlainText(message)).toBe(text);
});

// Each part starts or continues something the patterns look for. A pattern that searched to the
// end again from each of 200,000 places would need billions of steps and miss the limit.
it.each(['<a href="https://x.ru/1">', '<a href="https://x.ru/1" ', '</a', '<', ' ', 'https://x.ru/...', '.'])(
  'draws a long text of nothing but %j without holding up the page',
  (part) => {
    const start = performance.now();
    // The opening paragraph supplies a real tag, "tel:" starts a link right before the run, and
    // the final "x" keeps trim from removing a run of spaces.
    splitMessage(toPlainText(`<p>Ссылка</p> tel:${part.repeat(200_000)}x`));
    expect(performance.now() - start).toBeLessThan(2000);
  },
);

// The percent sign stays in the address, while the full stop is cut off and opens the next plain
// run.
it('ends a link at a space, a line break and the end of its sentence', () => {
  expect(
    splitMessage('Смотрите https://example.ru/help?a=1&b=50%.\nДалее mailto:a@b.ru').map(({ text }) => text),
  ).toEqual(['Смотрите ', 'https://example.ru/help?a=1&b=50%', '.\nДалее ', 'mailto:a@b.ru']);
});

it('tells the sides apart and shows a file once, with the comment that brought it', () => {
  const photo = { id: '1', file_id: 'f1', filename: 'a.png', size: 5, download_url: 'https://x/1' };
  const request: SupportRequest = {
    id: '1',
    message: 'Не звонит',
    created_date: '2027-01-01 10:00:00',
    created_by: { full_name: 'Анна' },
    attachments: [photo, { ...photo, id: '2', file_id: 'f2', filename: 'b.png' }],
    comments: [
      { id: '1', created_date: '', message: 'Раз', created_by: { full_name: 'Мария' }, attachments: [photo] },
      { id: '2', created_date: '', message: 'Два', created_by: { full_name: 'Олег', account_id: '100' } },
      { id: '3', created_date: '', message: 'Три', contacts: { full_name: 'Анна' } },
    ],
  };
  const entries = toConversation(request, '100');
  // The request is always the customer's own. The first comment matches neither name nor account,
  // the second matches by account_id 100, the third by the name in contacts.
  expect(entries.map(({ isOwn }) => isOwn)).toEqual([true, false, true, true]);
  // a.png has the same file_id in the request and in the first comment, so it is left to the
  // comment.
  expect(entries.map(({ attachments }) => attachments.map(({ name }) => name))).toEqual([
    ['b.png'],
    ['a.png'],
    [],
    [],
  ]);
});
