type TextRun = { text: string; kind: 'plain' | 'highlight' | 'link' };

/**
 * Cuts a text at the first place of its link and of its highlight. The runs together are the whole
 * text; where the two overlap, the characters belong to the link.
 */
export const cutIntoRuns = (content: string, link = '', highlight = ''): TextRun[] => {
  const spanOf = (part: string) => {
    const from = part ? content.indexOf(part) : -1;
    return { from, to: from < 0 ? -1 : from + part.length };
  };
  const linkSpan = spanOf(link);
  const highlightSpan = spanOf(highlight);
  const covers = ({ from, to }: typeof linkSpan, place: number) => place >= from && place < to;
  const kindAt = (place: number): TextRun['kind'] => {
    if (covers(linkSpan, place)) return 'link';
    return covers(highlightSpan, place) ? 'highlight' : 'plain';
  };

  const cuts = [0, linkSpan.from, linkSpan.to, highlightSpan.from, highlightSpan.to, content.length]
    .filter((place) => place >= 0)
    .sort((a, b) => a - b);
  const runs: TextRun[] = [];
  for (const [position, from] of cuts.entries()) {
    const text = content.slice(from, cuts[position + 1]);
    if (position === cuts.length - 1 || !text) continue;
    const kind = kindAt(from);
    const last = runs.at(-1);
    if (last?.kind === kind) last.text += text;
    else runs.push({ text, kind });
  }
  return runs;
};
