import { EAvatarColors } from '../theme';

/** The initials that stand for a name. */
export const getShortTitle = (name: string) =>
  name
    .trim()
    .split(/\s+/)
    .slice(0, 2)
    .map((word) => word.charAt(0).toUpperCase())
    .join('');

function getHash(text: string) {
  let hash = 0;
  for (let index = 0; index < text.length; index++) hash = (hash * 31 + text.charCodeAt(index)) | 0;
  return String(hash);
}

/** The same name has the same colours on every screen. */
export function stringToColour(text: string) {
  const hash = getHash(text);
  if (hash.length < 3) return EAvatarColors[0];
  const value = Number(hash.charAt(2) + hash.charAt(1));
  if (value % 2 !== 0) return EAvatarColors[3];
  if (value % 3 !== 0) return EAvatarColors[2];
  return value % 5 === 0 ? EAvatarColors[0] : EAvatarColors[1];
}
