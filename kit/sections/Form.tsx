/*
 * Runs a whole form from a static list of field descriptions, with a switch that disables it. The
 * switch and the form meet only in this component's state: the switch writes the flag and the form
 * reads it. A successful submit hands over the values, which are turned to JSON and printed under
 * the form.
 */
import { useState } from 'react';
import { TImage } from '@/components/images';
import { EInputAdditionalType, VeltoForm, type VeltoFormField } from '@/components/VeltoForm';
import { VeltoSwitch } from '@/components/VeltoSwitch';
import { ETextCategory, ETextColor, VeltoText } from '@/components/VeltoText';
import { getPhoneNumberFormatted } from '@/texts/format';
import { Example } from '../Example';

/**
 * Takes a plain string only, so the result below has to be serialized before it gets here.
 */
const Note = ({ children }: { children: string }) => (
  <VeltoText category={ETextCategory.caption} color={ETextColor.inactive} style={{ marginVertical: 8 }}>
    {children}
  </VeltoText>
);

/**
 * Built once at module level, so the form gets the same array on each render, also after the
 * switch or the result changes. The ids are distinct and tell the entries apart.
 */
const fields: VeltoFormField[] = [
  { id: 'name', title: 'Имя', leftIcon: TImage.ic_user, required: true, errorText: 'Укажите имя' },
  {
    id: 'phone',
    title: 'Мобильный телефон',
    keyboardType: 'phone-pad',
    // The arrow passes on the text alone, whatever else the form may hand to this callback.
    getPattern: (text) => getPhoneNumberFormatted(text),
    required: true,
    minLength: 13,
    errorText: 'Номер неполный',
    inputHint: 'На него придет код',
  },
  {
    id: 'optionalEmail',
    type: EInputAdditionalType.optionalInputWithCheckbox,
    checkboxText: 'Отправлять счета на почту',
    title: 'Email',
    pattern: /@/,
    errorText: 'В адресе нет @',
  },
  {
    id: 'optionalHint',
    type: EInputAdditionalType.inputHint,
    text: <Note>Файлы можно приложить позже.</Note>,
  },
  { id: 'files', type: EInputAdditionalType.files, title: 'Приложить файлы' },
];

export default function Form() {
  const [isDisabled, setIsDisabled] = useState(false);
  // Empty until the first success, and replaced as a whole by each later one.
  const [result, setResult] = useState('');
  return (
    <>
      <Example title="isDisabled">
        <VeltoSwitch accessibilityLabel="isDisabled" value={isDisabled} onValueChange={setIsDisabled} />
      </Example>
      <Example title="VeltoForm">
        <VeltoForm
          list={fields}
          submitTitle="Отправить"
          defaultEmptySubmit
          isDisabled={isDisabled}
          onSuccess={(values) => setResult(JSON.stringify(values))}
        />
        <Note>{result}</Note>
      </Example>
    </>
  );
}
