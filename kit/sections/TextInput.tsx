/*
 * Lays out the kit's text field in one example per state, from empty and filled to failing,
 * read-only, touchable and disabled. Examples that show typing go through a small wrapper that
 * holds the text, while those that can't be edited or open something use the field directly. State
 * lives beside what uses it: the text in each wrapper, the visibility flags next to their buttons,
 * and one press counter at the top.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { TImage } from '@/components/images';
import { VeltoButton } from '@/components/VeltoButton';
import { VeltoHint } from '@/components/VeltoHint';
import { EErrorStyleType, VeltoTextInput, type VeltoTextInputProps } from '@/components/VeltoTextInput';
import { Example } from '../Example';

/**
 * The caller's value only seeds the state on the first render, so passing another one later
 * doesn't change the text. A missing value gets a default, so the state is a string from the
 * start.
 */
function Field({ value: first = '', ...props }: VeltoTextInputProps) {
  const [value, setValue] = useState(first);
  // The order of the props matters. newStyle stands before the spread, so an example can switch it
  // off, as the one with the former look does. value and onChangeText stand after it, so a caller
  // can't replace the handler that stores the text.
  return <VeltoTextInput newStyle {...props} value={value} onChangeText={setValue} />;
}

/**
 * The icon changes nothing but secureTextEntry. Field stays mounted across the change, so what was
 * typed is still there when it is shown or hidden.
 */
function Password() {
  const [isShown, setIsShown] = useState(false);
  return (
    <Field
      title="Пароль"
      value="12345678"
      secureTextEntry={!isShown}
      leftIcon={TImage.ic_empty_lock}
      rightIcon={TImage.ic_eye}
      onRightIconPress={() => setIsShown(!isShown)}
    />
  );
}

function Hint() {
  // Points at the View around the button, which the hint takes as its target. It is null until
  // that View mounts, and that happens before a press can show the hint.
  const target = useRef<View>(null);
  const [isShown, setIsShown] = useState(false);
  // Serves both the button and the hint's own request to close: a press opens the hint while
  // isShown is false, and either of the two turns it back.
  const toggle = () => setIsShown(!isShown);
  return (
    <View ref={target} style={{ width: 200 }}>
      <VeltoButton title="Показать подсказку" onPress={toggle} />
      <VeltoHint
        targetRef={target}
        visible={isShown}
        text="Низко на экране подсказка стоит над тем, что поясняет."
        cursorPositionLeftCorrection={200}
        onRequestClose={toggle}
      />
    </View>
  );
}

export default function TextInputs() {
  const [presses, setPresses] = useState(0);
  // Both touchable examples call this handler, but only the first shows the counter: one press on
  // each brings its text to "Нажатий: 2".
  const press = () => setPresses(presses + 1);
  return (
    <>
      <Example title="Пустое поле">
        <Field title="Мобильный телефон" leftIcon={TImage.ic_empty_phone} keyboardType="phone-pad" />
      </Example>
      <Example title="Значение и подсказка">
        <Field
          title="Лицевой счет, SIP-адрес"
          value="400100200"
          leftIcon={TImage.ic_user}
          rightIcon={TImage.ic_info}
          rightIconHint="Номер лицевого счета указан в договоре и в письме о подключении."
        />
      </Example>
      <Example title="Пароль">
        <Password />
      </Example>
      <Example title="Ошибка">
        <Field
          title="Email"
          value="anna@"
          showError
          errorText="Введите корректный email"
          leftIcon={TImage.ic_black_mail}
        />
      </Example>
      <Example title="Ошибка входа">
        <Field
          title="Лицевой счет"
          value="400"
          showError
          errorText="Неверный лицевой счет или пароль"
          errorStyleType={EErrorStyleType.login}
        />
      </Example>
      <Example title="Прежний вид с ошибкой">
        <Field
          newStyle={false}
          title="Номер"
          showError
          errorText="Неверный формат"
          leftIcon={TImage.ic_phone}
        />
      </Example>
      <Example title="Без подписи, с placeholder">
        <Field placeholder="Рабочий email" />
      </Example>
      <Example title="Целое число с окончанием">
        <Field title="Время ожидания" value="30" intOnly append="сек" />
      </Example>
      <Example title="Несколько строк">
        <Field
          multiline
          title="Комментарий"
          value="Перезвонить после обеда. Просили счет за июнь и договор на второй номер."
          leftIcon={TImage.ic_edit}
        />
      </Example>
      <Example title="Только чтение">
        <VeltoTextInput
          newStyle
          editable={false}
          title="Исключения"
          value="Анна Соколова, Дмитрий Орлов"
          count={2}
        />
      </Example>
      <Example title="Открывает другой экран">
        <VeltoTextInput
          newStyle
          isTouchable
          editable={false}
          title="Способ хранения"
          value={`Нажатий: ${presses}`}
          descriptionText="И отправлять на email"
          leftIcon={TImage.ic_cloud}
          rightIcon={TImage.ic_forward}
          onTouchablePress={press}
        />
      </Example>
      <Example title="Подпись и значение в строке">
        <VeltoTextInput
          newStyle
          isTouchable
          editable={false}
          title="Звонки в нерабочее время и по праздничным дням"
          rightText="Выкл."
          onTouchablePress={press}
        />
      </Example>
      <Example title="Недоступно, загружается">
        <Field disabled isLoading title="Регион" value="Москва" rightIcon={TImage.ic_forward} />
      </Example>
      <Example title="VeltoHint">
        <Hint />
      </Example>
    </>
  );
}
