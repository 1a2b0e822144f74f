/*
 * Lists alerts and toasts as buttons that open them. Two records map a button's title to what it
 * shows: an alert's payload goes to `VeltoAlertManager`, a toast's function is called as it is.
 * Nothing is drawn here besides the buttons; the hosts that `main.tsx` puts beside the kit do the
 * rest.
 */
import { View } from 'react-native';
import { TImage } from '@/components/images';
import { ToastService } from '@/components/ToastService';
import { type AlertPayload, EAlert, VeltoAlertManager } from '@/components/VeltoAlert';
import { IButtonType, VeltoButton } from '@/components/VeltoButton';
import { Example } from '../Example';

const toast = ToastService.getInstance();
/**
 * Kept outside the component, so the count goes on when the section is left and opened again. It
 * is raised before it is read: the first export says 1.
 */
let exports = 0;

/**
 * Two alerts below spread this payload and a third repeats its text, so a change here shows in all
 * three. The two that spread it share the handler and with it the counter.
 */
const question: AlertPayload = {
  title: 'Обратите внимание',
  content:
    'Будет выгружен отображаемый на экране список звонков: 86. При прокрутке экрана и подгрузке новых записей количество выгружаемых записей соответственно растет (срабатывает пагинация).',
  buttons: [
    { title: 'Экспорт', type: IButtonType.main, onPress: () => toast.show(`Начато экспортов: ${++exports}`) },
    { title: 'Отмена', type: IButtonType.error },
  ],
};

/**
 * The titles serve as React keys too and have to differ. An alert without buttons is given an
 * empty list, while others leave `buttons` out, which is a case of its own.
 */
const alerts: Record<string, AlertPayload> = {
  Вопрос: { ...question, id: EAlert.prompt },
  'Вид iOS': { ...question, os: 'ios' },
  'Во всю ширину': {
    title: 'Готово',
    content: 'Услуга подключена',
    image: TImage.ic_success,
    isFullScreen: true,
    isTextCenter: true,
    showCloseIcon: true,
    footerContent: 'Отключить ее можно в любое время',
  },
  'Длинный текст': { title: 'Условия', content: Array(12).fill(question.content).join('\n') },
  'Без кнопок': { title: 'Закрывается нажатием рядом', buttons: [] },
};

/**
 * The first toast leaves the second argument out and so shows the default; the other two pass
 * 5000.
 */
const toasts: Record<string, () => void> = {
  Короткое: () => toast.show('Скопировано'),
  Длинное: () => toast.show('Изменения сохранены, они начнут действовать через несколько минут', 5000),
  Ошибка: () => toast.showError('Ошибка при изменении данных', 5000),
};

export default function Alerts() {
  return (
    <>
      <Example title="VeltoAlert">
        <View style={{ gap: 8 }}>
          {Object.entries(alerts).map(([title, alert]) => (
            <VeltoButton
              key={title}
              title={title}
              type={IButtonType.empty}
              onPress={() => VeltoAlertManager.addAlert(alert)}
            />
          ))}
        </View>
      </Example>
      <Example title="ToastService">
        <View style={{ gap: 8 }}>
          {Object.entries(toasts).map(([title, show]) => (
            <VeltoButton key={title} title={title} type={IButtonType.empty} onPress={show} />
          ))}
        </View>
      </Example>
    </>
  );
}
