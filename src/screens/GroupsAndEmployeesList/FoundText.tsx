import { Fragment } from 'react';
import { EGeneralColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';

interface FoundTextProps {
  text: string;
  search?: string | null;
}

/** Stands inside another text and colours what is searched for, letter by letter as it was typed. */
export function FoundText({ text, search }: FoundTextProps) {
  if (!search) return text;
  return text.split(search).map((piece, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of one text never change places
    <Fragment key={index}>
      {index > 0 && <VeltoText style={{ color: EGeneralColors.primary }}>{search}</VeltoText>}
      {piece}
    </Fragment>
  ));
}
