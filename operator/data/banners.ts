interface Banner {
  route: string | null;
  /** One of this server's own pictures. */
  picture?: string;
  text1?: string;
  text2?: string;
  /** Of the company's site. */
  page?: string;
}

const offer = (route: string, text1: string, text2: string): Banner => ({
  route,
  text1,
  text2,
  picture: 'banner-callback.png',
});

/**
 * Of these the application shows the first that its exchange doesn't have yet. So what fits everyone comes
 * last.
 */
const banners: readonly Banner[] = [
  offer('record_unlimited', 'Запись разговоров', 'Чтобы контролировать качество обслуживания на 100%'),
  offer('autocallback', 'Перезвоним за вас', 'Автоматический перезвон по пропущенным'),
  offer('answ_calls', 'Кто меньше ответил', 'Меньше пропущенных с умным алгоритмом'),
  offer('blacklist', 'Черный список', 'Номера из списка всегда будут слышать «занято»'),
  { route: 'ba_lite', picture: 'banner-analytics.png' },
  offer('speech_analytics', 'Речевая аналитика', 'Поможет контролировать, что и как говорят сотрудники'),
  offer('auto_attendant', 'Автосекретарь', 'Ответит, когда сотрудник занят'),
  offer('integrations', 'API-интеграция', 'Легкая интеграция с популярными бизнес-приложениями'),
  { route: null, page: 'news' },
];

export const listBanners = (origin: string) =>
  banners.map(({ route, picture, text1, text2, page }, index) => ({
    id: String(index + 1),
    url: page ? `${origin}/site/${page}` : null,
    route,
    imageUrl: picture ? `${origin}/files/${picture}` : null,
    text1,
    text2,
    color1: text1 && '#2E7D32',
    color2: text1 && '#43A047',
  }));
