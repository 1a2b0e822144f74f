/*
 * Shows the kinds and states of buttons, and the two other ways to make something pressable. One
 * counter lies behind the handlers: the buttons of the first group carry it in their titles, so a
 * press on the small button, the `Pressable` or the row of text can be seen there as well. The
 * countdown keeps apart from it and writes its title through a ref.
 */
import { useEffect, useRef, useState } from 'react';
import { Image } from 'react-native';
import { imageSizes, imageSources, TImage } from '@/components/images';
import { EGeneralColors } from '@/components/theme';
import { Pressable, touchableHOC } from '@/components/touchables';
import { type ButtonTitleHandle, IButtonSize, IButtonType, VeltoButton } from '@/components/VeltoButton';
import { VeltoText, type VeltoTextProps } from '@/components/VeltoText';
import { Example } from '../Example';

/**
 * Made once, outside the component. Made during a render, it would be a new component type each
 * time, and React would mount the text anew at each press.
 */
const TouchableText = touchableHOC<VeltoTextProps>(VeltoText);

/**
 * Changes the title once a second without any state, so the ticks don't render the button again
 * through React state here.
 */
function Countdown() {
  const title = useRef<ButtonTitleHandle>(null);
  useEffect(() => {
    let seconds = 59;
    const timer = setInterval(() => {
      // The number is read before it is lowered: the first tick, a second after mounting, writes
      // 59 and the next one 58. Until then the `title` prop stands. The handle may be null, and
      // then the tick writes nothing.
      title.current?.setText(`Отправить повторно через ${seconds--}`);
    }, 1000);
    // Without this the timer would go on after the section is left.
    return () => clearInterval(timer);
  }, []);
  return <VeltoButton disabled type={IButtonType.main} title="Отправить повторно" refText={title} />;
}

/**
 * A missing type is tried along with the named ones and takes the key `none`. Both groups may use
 * the same keys, since each is an array of its own.
 */
export default function Buttons() {
  const [presses, setPresses] = useState(0);
  // Counts from the latest value, so two presses before a render add two.
  const press = () => setPresses((count) => count + 1);
  return (
    <>
      {[undefined, ...Object.values(IButtonType)].map((type) => (
        <Example key={type ?? 'none'} title={type ?? 'без вида'}>
          <VeltoButton type={type} title={`Нажатий: ${presses}`} onPress={press} />
        </Example>
      ))}
      {[undefined, IButtonType.main, IButtonType.link].map((type) => (
        <Example key={type ?? 'none'} title={`${type ?? 'без вида'}, недоступна`}>
          <VeltoButton disabled type={type} title="Сохранить" onPress={press} />
        </Example>
      ))}
      <Example title="isLoading">
        <VeltoButton isLoading disabled type={IButtonType.empty} title="Сохранить" />
      </Example>
      <Example title="small, по ширине текста">
        <VeltoButton size={IButtonSize.small} stretch={false} title="Пополнить" onPress={press} />
      </Example>
      <Example title="leftView и длинный текст">
        <VeltoButton
          type={IButtonType.empty}
          title="Очень длинная подпись кнопки, которая не помещается в одну строку"
          leftView={
            <Image
              source={imageSources[TImage.ic_checked_round]}
              style={[imageSizes.ic_checked_round, { marginRight: 8 }]}
            />
          }
          onPress={press}
        />
      </Example>
      <Example title="refText">
        <Countdown />
      </Example>
      <Example title="Pressable">
        <Pressable activeOpacity={0.5} onPress={press}>
          <VeltoText>Настроить экран</VeltoText>
        </Pressable>
      </Example>
      <Example title="touchableHOC">
        <TouchableText
          touchableHandler={press}
          wrapperStyle={{ padding: 16, backgroundColor: EGeneralColors.white }}
        >
          Строка списка
        </TouchableText>
      </Example>
    </>
  );
}
