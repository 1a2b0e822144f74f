/*
 * Makes sample support requests with their conversations and attachments, and holds the categories
 * and statuses that they refer to. createRequests steps back in time from `now`, picks subject,
 * status and category by taking turns, and asks conversation for comments and files. Nothing is
 * sorted: the order comes from the way the list is built.
 */
import { dateTimeText } from '../dates';

export interface Author {
  member_id: string;
  full_name: string;
  email: string;
  phone: string;
  account_id: string;
}

export interface Attachment {
  id: string;
  type: string;
  filename: string;
  size: number;
  /** A picture of ours, or what somebody has sent. */
  content: string | Uint8Array;
}

export interface SupportComment {
  id: string;
  created_date: string;
  created_by: Author;
  contacts: Pick<Author, 'full_name' | 'email' | 'phone'>;
  message: string;
  attachments: Attachment[];
}

/**
 * A request is also the first message of its own conversation, with author, text and files. Code
 * can therefore walk a request and its comments alike, as openAttachment does.
 */
export interface SupportRequest extends SupportComment {
  number: string;
  subject: string;
  status: { id: string; name: string };
  viewed: boolean;
  category: { id: string; name: string };
  comments: SupportComment[];
}

export const categories = [
  {
    name: 'Документы и оплата',
    items: [
      { id: '32fb670a-eb2c-403e-99e4-5012e7a8029f', name: 'Закрывающие документы' },
      { id: '5f0c2c5e-0a51-4f5c-9f0a-1f6f0a0c0001', name: 'Вопрос по оплате.' },
    ],
  },
  {
    name: 'Технические вопросы',
    items: [
      { id: '86a6b389-bdf1-4ce2-a2fb-c45b86381db9', name: 'Настройка оборудования' },
      { id: '12d82958-377e-4f44-a0c5-143caa89a4a1', name: 'Интеграция с внешней системой' },
      { id: '9540761a-7a94-4508-afe5-65e3fdedd9f3', name: 'Нет связи' },
      { id: 'c9ee2262-f955-4729-9f6d-1737ef89b0d7', name: 'Плохое качество связи' },
      { id: 'a5cc3888-4173-48b4-af58-b70e56ab1abc', name: 'Коллтрекинг' },
      { id: '83e4fae5-fff2-42fd-9239-38cec9923390', name: 'Другая техническая проблема' },
      { id: '2f7e04d6-2034-4751-ac44-fb95bfa08155', name: 'Предложение по доработке' },
    ],
  },
];

const statuses = [
  'Новое',
  'Ожидает ответа',
  'В работе',
  'Исследование',
  'Переоткрыто',
  'Решено',
  'Закрыто',
  'Отменено',
  'Передано партнеру',
];

/**
 * Equals the first entry of `statuses` with the id that createRequests gives it, position plus
 * one. Reordering that list would make the two disagree.
 */
export const newStatus = { id: '1', name: 'Новое' };

/**
 * Searches the items of both groups; an unknown id gives undefined.
 */
export const findCategory = (id: string) =>
  categories.flatMap(({ items }) => items).find((item) => item.id === id);

const subjects = [
  'Не регистрируется телефон',
  'Нужен акт сверки за прошлый квартал',
  '',
  'Пропадает звук во время разговора',
  'Как добавить номер в другом городе?',
];

const operator: Author = {
  member_id: '',
  full_name: 'Служба поддержки',
  email: '',
  phone: '',
  account_id: '',
};

/**
 * The content is just the file name: openAttachment reads a picture from disk when it finds text
 * here, and sends bytes as they are.
 */
const picture = (id: string, filename: string, size: number): Attachment => ({
  id,
  type: 'image/png',
  filename,
  size,
  content: filename,
});

const logLine = '12:00:00 REGISTER sip:office@sip.example.ru 401 Unauthorized\n';
/**
 * Forty lines of 61 characters make 2440, cut to 2048. They are plain ASCII, so the encoded length
 * is 2048 bytes as well, and document takes its size from there.
 */
const log = new TextEncoder().encode(logLine.repeat(40).slice(0, 2048));

const document = (id: string, filename: string): Attachment => ({
  id,
  type: 'text/plain',
  filename,
  size: log.length,
  content: log,
});

const minutes = 60 * 1000;
const hours = 60 * minutes;

/** Line breaks and special characters are written as the real server writes them. */
const conversation = (id: string, customer: Author, created: Date) => {
  // An attachment's id is the request's id with one digit appended: request 12 has photo 121. This
  // photo is listed in two comments and in the request itself, so one id occurs several times but
  // means the same file.
  const photo = picture(`${id}1`, 'photo-phone.png', 11981);
  const pictures = [
    photo,
    picture(`${id}2`, 'photo-settings.png', 15425),
    picture(`${id}3`, 'photo-invoice.png', 14863),
  ];
  // A line break in these texts is two characters, a backslash and the letter n, unlike the real
  // line break in a request's own message.
  const texts: [Author, string, Attachment[]][] = [
    [operator, '<p>Здравствуйте!</p> <p>Пришлите, пожалуйста, <b>снимок</b> настроек.</p>', []],
    [customer, 'Вот настройки и сам телефон\\nСпасибо &amp; жду', pictures],
    [customer, 'Вложения:', [photo, document(`${id}4`, 'Журнал телефона.txt')]],
    [operator, 'Инструкция: https://example.ru/help?a=1&amp;b=2 \\nДлина пароля &gt; 10', []],
  ];
  // A request from 10:00 gets comments at 10:20, 10:40, 11:00 and 11:20. The newest request is two
  // hours old, so even its last comment lies 40 minutes in the past.
  const comments = texts.map(([created_by, message, attachments], index): SupportComment => {
    const { full_name, email, phone } = created_by;
    return {
      id: `${id}-${index + 1}`,
      created_date: dateTimeText(new Date(created.getTime() + (index + 1) * 20 * minutes)),
      created_by,
      contacts: { full_name, email, phone },
      message,
      attachments,
    };
  });
  // What a comment brought is among the request's own files too.
  return { comments, attachments: [photo, document(`${id}5`, 'Модель телефона.txt')] };
};

/** Newest first; each request has the next status, and every third a conversation. */
export const createRequests = (amount: number, customer: Author, now: Date): SupportRequest[] => {
  const { full_name, email, phone } = customer;
  const items = categories.flatMap((group) => group.items);
  return Array.from({ length: amount }, (_, index) => {
    // Ids count down so that the newest request has the highest: an amount of 5 gives 5 to 1, and
    // numbers from SR-10005 to SR-10001.
    const id = String(amount - index);
    // The first three requests are 2, 33 and 64 hours old.
    const created = new Date(now.getTime() - (index * 31 + 2) * hours);
    // Nine statuses take turns, so the tenth request starts again with the first one. The stored
    // id is this position plus one.
    const status = index % statuses.length;
    // The two newest requests are not viewed yet. The spread at the end supplies both comments and
    // attachments, empty lists where there is no conversation.
    return {
      id,
      number: `SR-${String(10_000 + amount - index)}`,
      subject: subjects[index % subjects.length] ?? '',
      message: 'Здравствуйте! Помогите, пожалуйста, разобраться.\nТелефон стоит в офисе.',
      created_date: dateTimeText(created),
      created_by: customer,
      contacts: { full_name, email, phone },
      status: { id: String(status + 1), name: statuses[status] ?? '' },
      viewed: index > 1,
      category: items[index % items.length] ?? { id: '', name: '' },
      ...(index % 3 === 0 ? conversation(id, customer, created) : { comments: [], attachments: [] }),
    };
  });
};
