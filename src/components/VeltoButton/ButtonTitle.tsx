import { type Ref, useImperativeHandle, useState } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { useIsEnlarged } from '../hooks';

export interface ButtonTitleHandle {
  setText: (text: string) => void;
}

interface ButtonTitleProps {
  title?: string;
  style: StyleProp<TextStyle>;
  handle?: Ref<ButtonTitleHandle>;
}

/** A title whose text can be replaced from outside while the button around it stays as it is. */
export function ButtonTitle({ title = '', style, handle }: ButtonTitleProps) {
  const [replacement, setReplacement] = useState({ title, text: title });
  const isEnlarged = useIsEnlarged();
  useImperativeHandle(handle, () => ({ setText: (text) => setReplacement({ title, text }) }), [title]);
  return (
    <Text numberOfLines={isEnlarged ? undefined : 1} style={style}>
      {replacement.title === title ? replacement.text : title}
    </Text>
  );
}
