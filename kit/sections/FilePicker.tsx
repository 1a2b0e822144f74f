/*
 * Shows the multi-file picker on a white card and prints how many files it last reported. The
 * count stays undefined, and so prints as nothing, until the picker first calls back.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { FileMultiPicker } from '@/components/FileMultiPicker';
import { EGeneralColors } from '@/components/theme';
import { ETextCategory, VeltoText } from '@/components/VeltoText';
import { Example } from '../Example';

export default function FilePicker() {
  // Only the length is kept; the files themselves are dropped here.
  const [count, setCount] = useState<number>();
  return (
    <Example title="FileMultiPicker">
      <View style={{ padding: 16, borderRadius: 12, backgroundColor: EGeneralColors.white }}>
        <FileMultiPicker title="Прикрепить файл" setFiles={(files) => setCount(files.length)} />
        <VeltoText category={ETextCategory.caption}>Файлов в форме: {count}</VeltoText>
      </View>
    </Example>
  );
}
