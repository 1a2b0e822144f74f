/*
 * Shows the navigation bar in its main variants: back button, items on one or both sides, long
 * title, custom title view, delay and no buttons. The handlers lead to one counter, and the first
 * bar prints it in its title. A press on a lower bar can therefore be checked at the top of the
 * page.
 */
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TImage } from '@/components/images';
import { NavBar } from '@/components/navBar';
import { ETextCategory, ETextColor, VeltoText } from '@/components/VeltoText';
import { Example } from '../Example';

/** A header goes from edge to edge, and this page has a margin. */
const Bar = (props: ComponentProps<typeof NavBar>) => (
  <View style={styles.wide}>
    <NavBar {...props} />
  </View>
);

export default function Header() {
  // One counter for the whole page. After two presses on the settings icon and one on the back
  // button the first title ends in 3.
  const [presses, setPresses] = useState(0);
  // Adds to the value of the current render, so the handler is made anew each time the count
  // changes.
  const onPress = () => setPresses(presses + 1);
  // A base item that is used as it stands or spread and overridden. In the long title example the
  // later keys win: the title becomes «Готово», disabled is added and onPress stays.
  const text = { title: 'Сохранить', onPress };
  return (
    <>
      <Example title="Кнопка «Назад»">
        <Bar title={`Нажатий: ${presses}`} backButtonAction={onPress} />
      </Example>
      <Example title="Обе стороны">
        <Bar title="Голосовая почта" backButtonAction={onPress} rightNavBarItem={text} />
      </Example>
      <Example title="Свои кнопки, подзаголовок">
        <Bar
          title="ЛС 400100200"
          subTitle="Центральный офис"
          hidesBackButton
          leftNavBarItem={{ icon: TImage.ic_settings, onPress }}
          rightNavBarItem={{ icon: TImage.ic_message, onPress }}
          transparentWATS
        />
      </Example>
      <Example title="Длинный заголовок, недоступная кнопка">
        <Bar
          title="Очень длинный заголовок экрана настроек"
          hidesBackButton
          leftNavBarItem={{ title: 'Отмена', onPress }}
          rightNavBarItem={{ ...text, title: 'Готово', disabled: true }}
        />
      </Example>
      <Example title="Подпись и значок, titleView">
        <Bar
          hidesBackButton
          titleView={
            <VeltoText category={ETextCategory.body} color={ETextColor.accent}>
              titleView
            </VeltoText>
          }
          rightNavBarItem={{ title: 'Добавить', icon: TImage.plus, onPress }}
        />
      </Example>
      <Example title="isDelay">
        <Bar title="История" isDelay backButtonAction={onPress} />
      </Example>
      <Example title="Без кнопок">
        <Bar title="Вход" hidesBackButton isTransparent />
      </Example>
    </>
  );
}

/**
 * Cancels the page margin of 16 on both sides. If that margin changes, this number must change
 * with it, or the bars stop short of the edges or run past them.
 */
const styles = StyleSheet.create({ wide: { marginHorizontal: -16 } });
