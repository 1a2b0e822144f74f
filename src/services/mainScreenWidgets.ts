/** One card of the home screen. */
export interface MainScreenWidget {
  id: number;
  title: string;
  /** Tells which card it is. */
  tag: string;
  isActive: boolean;
  isCollapsed?: boolean;
}

const widget = (id: number, title: string, tag: string): MainScreenWidget => ({
  id,
  title,
  tag,
  isActive: true,
  isCollapsed: false,
});

/** The home screen as each sign-in finds it. */
export const list: readonly MainScreenWidget[] = [
  widget(1, 'Баланс', 'Balance'),
  widget(2, 'Отчеты', 'Calls'),
  widget(3, 'Бизнес-аналитика', 'BusinessAnalyticsWidget'),
  widget(4, 'Вызовы', 'CallsWidget'),
  widget(5, 'Группы', 'GroupsWidget'),
  widget(6, 'Записи', 'CallRecordsWidget'),
  widget(7, 'Голосовая почта', 'VoiceMailWidget'),
  widget(8, 'Схемы IVR', 'SchemesWidget'),
];
