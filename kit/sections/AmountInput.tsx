import { useState } from 'react';
import { AmountInput } from '@/components/AmountInput';
import { Example } from '../Example';

/** It takes the focus, so that it stands on a page of its own. */
export default function Amounts() {
  const [value, setValue] = useState('5200');
  return (
    <Example title="AmountInput">
      <AmountInput value={value} label="Сумма" onChangeText={setValue} />
    </Example>
  );
}
