const ADDRESS = /https?:\/\/\S+\.[a-zа-я]+\/?/gi;

interface TextRun {
  start: number;
  text: string;
  isLink: boolean;
}

/** Cuts a text into plain runs and web addresses; no character is lost. */
export const splitLinks = (text: string): TextRun[] => {
  const runs: TextRun[] = [];
  let end = 0;
  const push = (from: number, to: number, isLink: boolean) => {
    if (to > from) runs.push({ start: from, text: text.slice(from, to), isLink });
    end = to;
  };
  for (const match of text.matchAll(ADDRESS)) {
    push(end, match.index, false);
    push(match.index, match.index + match[0].length, true);
  }
  push(end, text.length, false);
  return runs;
};
