/*
 * Switches between the success and the failure page of a payment by one flag, with no payment
 * behind it.
 */
import { useState } from 'react';
import { TImage } from '@/components/images';
import { ResultPage } from '@/components/ResultPage';
import { IButtonType, VeltoButton } from '@/components/VeltoButton';

export const isPage = true;

/** Both outcomes of a payment; each button shows the other. */
export default function Results() {
  const [isPaid, setIsPaid] = useState(true);
  // Made once for both branches. Its title follows the outcome on show, and a press flips it:
  // «Закрыть» leads to the failure and «Повторить платёж» back to success.
  const button = (
    <VeltoButton
      type={IButtonType.main}
      title={isPaid ? 'Закрыть' : 'Повторить платёж'}
      onPress={() => setIsPaid(!isPaid)}
    />
  );
  return isPaid ? (
    <ResultPage title="Results" result="Ваш счет успешно пополнен" footer={button} />
  ) : (
    <ResultPage
      title="Results"
      image={TImage.ic_warning}
      result="Не удалось совершить оплату"
      details="Попробуйте повторить платёж"
      footer={button}
    />
  );
}
