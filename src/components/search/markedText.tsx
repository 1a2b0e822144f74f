import type { ReactElement } from 'react';
import { type StyleProp, Text, type TextProps, type TextStyle } from 'react-native';
import texts from '@/texts/catalogue';
import { MARK, markMatches } from '@/texts/format';
import { EGeneralColors } from '../theme';

type Style = StyleProp<TextStyle>;

/** Draws one piece of a text that was split at its search marks: every second one is a match. */
export const drawPiece = (
  piece: string,
  index: number,
  color: string = EGeneralColors.primary,
  markStyle?: Style,
): ReactElement<TextProps> => (
  <Text key={`${piece}-${index}`} style={index % 2 ? [markStyle, { color }] : undefined}>
    {piece}
  </Text>
);

/** Draws a text whose search marks a list has set, the matches in colour. */
export function drawMarks(
  text: string | null | undefined,
  style?: Style,
  color?: string,
  markStyle?: Style,
): ReactElement {
  const pieces = text?.split(MARK) ?? [];
  return (
    <Text style={style}>
      {pieces.length > 1 ? pieces.map((piece, index) => drawPiece(piece, index, color, markStyle)) : text}
    </Text>
  );
}

/** Draws a text and colours what is searched for in it. A call without a number is a conference. */
export function markTextInclusion(
  text = '',
  search = '',
  style?: Style,
  color?: string,
  markStyle?: Style,
): ReactElement {
  if (!search) return <Text style={style}>{text || texts.history.audioConference}</Text>;
  return drawMarks(markMatches(text, search), style, color, markStyle);
}
