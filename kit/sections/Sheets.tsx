/*
 * Shows bottom sheets with pages and with pull-up stages, and an action menu whose items answer
 * with a toast. The two bottom sheets keep their own visibility and are opened and closed through
 * a ref, whereas the menu is shown by a flag held here. The content of a sheet is ordinary
 * children, so changing state in the parent changes an open sheet in place.
 */
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { TImage } from '@/components/images';
import { ToastService } from '@/components/ToastService';
import { EGeneralColors } from '@/components/theme';
import { VeltoActionSheet } from '@/components/VeltoActionSheet';
import { EAlert } from '@/components/VeltoAlert';
import { VeltoBottomSheet, type VeltoBottomSheetHandle } from '@/components/VeltoBottomSheet';
import { IButtonType, VeltoButton } from '@/components/VeltoButton';
import { ETextCategory, ETextColor, VeltoText } from '@/components/VeltoText';
import { VeltoTextInput } from '@/components/VeltoTextInput';
import { Example } from '../Example';

/**
 * One sheet plays both pages: the flag swaps the content and, with it, the title, the close
 * button, the extended buttons and the swipe option. Going back has two levels: from the second
 * page it returns to the first, and from the first it hides the sheet.
 */
function PagedSheet() {
  const sheet = useRef<VeltoBottomSheetHandle>(null);
  // Lives outside the sheet, so hiding the sheet does not reset it by itself.
  const [isSecond, setIsSecond] = useState(false);
  // Held here because the input is unmounted on the second page; the typed name is still there on
  // return.
  const [name, setName] = useState('');
  return (
    <>
      <VeltoButton
        title="Лист с двумя страницами"
        type={IButtonType.empty}
        onPress={() => sheet.current?.setVisible(true)}
      />
      <VeltoBottomSheet
        ref={sheet}
        bottomSheetId={EAlert.filterManagerHistory}
        title={isSecond ? 'Вызовы' : undefined}
        isPullButtonEnabled
        isCloseButtonEnabled={!isSecond}
        isExtendedButtons={isSecond}
        isSwipeChildren={isSecond}
        onSubmit={() => setIsSecond(false)}
        onBack={() => (isSecond ? setIsSecond(false) : sheet.current?.setVisible(false))}
      >
        <View style={{ gap: 16, padding: 16, paddingTop: isSecond ? 16 : 32 }}>
          {isSecond ? (
            <VeltoText category={ETextCategory.body} color={ETextColor.primary}>
              Смахните лист вниз, и он вернется на первую страницу.
            </VeltoText>
          ) : (
            <>
              <VeltoText category={ETextCategory.title} color={ETextColor.primary}>
                Фильтрация
              </VeltoText>
              <VeltoTextInput newStyle autoFocus title="Имя" value={name} onChangeText={setName} />
              <VeltoButton title="Вызовы" onPress={() => setIsSecond(true)} />
            </>
          )}
        </View>
      </VeltoBottomSheet>
    </>
  );
}

/**
 * Gives one sheet three contents for three heights: the short children, a scrollable expanded view
 * and a full view. The expanded text is repeated 40 times so that it is long enough to scroll.
 */
function PulledSheet() {
  const sheet = useRef<VeltoBottomSheetHandle>(null);
  // Called as a function, not used as a component. A component defined here would have a new type
  // on each render and be mounted again every time.
  const text = (children: string) => (
    <VeltoText category={ETextCategory.body} color={ETextColor.primary} style={{ padding: 24 }}>
      {children}
    </VeltoText>
  );
  return (
    <>
      <VeltoButton
        title="Лист, который тянется вверх"
        type={IButtonType.empty}
        onPress={() => sheet.current?.setVisible(true)}
      />
      <VeltoBottomSheet
        ref={sheet}
        bottomSheetId={EAlert.whatsNew}
        title="Что нового"
        isPullButtonEnabled
        expandView={
          <ScrollView>
            {text('Подробнее. Потяните еще раз, и текст займет весь экран. '.repeat(40))}
          </ScrollView>
        }
        fullView={text('Весь экран.')}
        onClose={() => sheet.current?.setVisible(false)}
      >
        {text('Коротко. Потяните вверх.')}
      </VeltoBottomSheet>
    </>
  );
}

/**
 * Each item's handler comes from one helper, so all of them close the menu in the same way. The
 * last item also sets a confirmation with its own title.
 */
function Menu() {
  const [visible, setVisible] = useState(false);
  const hide = () => setVisible(false);
  // Called while rendering, it only returns the handler; the toast waits for the press. For
  // example, act('Скопировано') gives a function that hides the menu and then shows «Скопировано».
  const act = (title: string) => () => {
    // Hides the menu before the toast is asked for, so the menu is already on its way out when the
    // message comes.
    hide();
    ToastService.getInstance().show(title);
  };
  return (
    <>
      <VeltoButton title="Действия" type={IButtonType.empty} onPress={() => setVisible(true)} />
      <VeltoActionSheet
        visible={visible}
        onRequestClose={hide}
        header={
          <VeltoText category={ETextCategory.title} color={ETextColor.primary}>
            +7 (812) 234-56-78
          </VeltoText>
        }
        btns={[
          { title: 'Перезвонить через V.Parlon', icon: 'parlonIcon', onPress: act('V.Parlon') },
          { title: 'Перезвонить с мобильного', icon: TImage.ic_phone, onPress: act('Мобильный') },
          { title: 'Заказать обратный звонок', icon: TImage.ic_callback, onPress: act('Обратный звонок') },
          { title: 'Скопировать номер', icon: TImage.ic_copy, subButton: true, onPress: act('Скопировано') },
          {
            title: 'Заблокировать',
            description: 'Звонки с номера не пройдут',
            icon: TImage.black_list,
            color: EGeneralColors.error,
            confirm: true,
            confirmTitle: 'Заблокировать номер?',
            onPress: act('Заблокирован'),
          },
        ]}
      />
    </>
  );
}

export default function Sheets() {
  return (
    <>
      <Example title="VeltoBottomSheet">
        <View style={{ gap: 8 }}>
          <PagedSheet />
          <PulledSheet />
        </View>
      </Example>
      <Example title="VeltoActionSheet">
        <Menu />
      </Example>
    </>
  );
}
