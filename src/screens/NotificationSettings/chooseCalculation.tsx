/*
 * Offers automatic or manual calculation and reports the answer through onChange. On iOS an action
 * sheet names only the opposite mode and reports it at once; elsewhere an alert with radio buttons
 * gathers the mark, and its main button reports it. Cancelling reports nothing.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { EAlert, EDotType, IButtonType, VeltoAlertManager, VeltoRadioButton } from '@/components';
import { showActionSheet } from '@/platform/dialogs/dialogs';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

const { changeLimitBalanceType, changeBalanceTitleIOS, changeBalanceTitleAndroid, changeBalanceTitles } =
  texts.dashboard.settings;
const { cancel, choice } = texts.global;

interface ChoiceProps {
  isAutomatic: boolean;
  onChange: (isAutomatic: boolean) => void;
}

function Choice({ isAutomatic, onChange }: ChoiceProps) {
  // The prop gives only the first value; without this state the mark would not move, as a press
  // changes just a variable outside React.
  const [isChosen, setIsChosen] = useState(isAutomatic);
  const press = (isAuto: boolean) => () => {
    setIsChosen(isAuto);
    onChange(isAuto);
  };
  return (
    <View role="radiogroup">
      <VeltoRadioButton
        dotType={EDotType.dot}
        text={changeBalanceTitles.auto}
        isSelected={isChosen}
        onPress={press(true)}
        isLast
      />
      <VeltoRadioButton
        dotType={EDotType.dot}
        text={changeBalanceTitles.manual}
        isSelected={!isChosen}
        onPress={press(false)}
        isLast
      />
    </View>
  );
}

/** Asks who sets the critical balance: the server or the user. */
export function chooseCalculation({ isAutomatic, onChange }: ChoiceProps) {
  if (Device.isIOS) {
    // In automatic mode the one entry is for manual and reports false, and the other way round.
    showActionSheet({
      title: changeBalanceTitleIOS,
      buttons: [
        { text: changeLimitBalanceType(!isAutomatic), onPress: () => onChange(!isAutomatic) },
        { text: cancel, style: 'cancel' },
      ],
    });
    return;
  }
  // Shared by the radio buttons and the main button. It starts with the present mode, so
  // confirming without a mark reports that mode again, and onChange has to bear it.
  let chosen = isAutomatic;
  VeltoAlertManager.addAlert({
    id: EAlert.limitBalance,
    title: changeBalanceTitleAndroid,
    content: (
      <Choice
        isAutomatic={isAutomatic}
        onChange={(isAuto) => {
          chosen = isAuto;
        }}
      />
    ),
    buttons: [
      { title: cancel, type: IButtonType.empty },
      { title: choice, type: IButtonType.main, onPress: () => onChange(chosen) },
    ],
  });
}
