/** The home screen and its cards. */
export const home = {
  /** Only screen readers say it. */
  products: 'Виртуальные АТС',
  configure: 'Настроить экран',
  onboarding: 'Настройте отображение нужных информационных блоков на главном экране',
  reports: { title: 'Отчеты', all: 'Все', periods: ['Сегодня', 'Неделя', 'Месяц'] },
  empty: {
    CallsWidget: 'Нет ни одного вызова за последнюю неделю',
    GroupsWidget: 'Здесь появятся ваши группы',
    CallRecordsWidget: 'Нет ни одной записи за последнюю неделю',
    VoiceMailWidget: 'За последнюю неделю не поступало голосовой почты',
    SchemesWidget: 'Не создано схем IVR',
  },
  copied: 'Скопировано',
  analytics: {
    notCalledBack: 'Не перезвонили по пропущенным',
    open: 'Посмотреть аналитику',
    details: 'Подробнее',
  },
  update: {
    title: 'Доступна новая версия',
    optional: 'Хотите обновить приложение?',
    install: 'Установить',
    skip: 'Пропустить',
    mandatory: 'Для продолжения работы обновите приложение',
    continue: 'Продолжить',
    // Expects a percentage, not a share: 45 gives 'Скачано 45%', but 0.45 would read 'Скачано
    // 0.45%'. The value is neither rounded nor clamped, so 45.678 shows all its digits; a caller
    // that works out progress from byte counts should round it first and keep it between 0 and
    // 100.
    downloaded: (percent: number) => `Скачано ${percent}%`,
    installed: 'Обновление прошло успешно',
    restart: 'Приложение будет перезагружено',
  },
} as const;
