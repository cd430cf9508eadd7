export interface Run {
  text: string;
  bold?: boolean;
  italic?: boolean;
  link?: string;
}

export interface Block {
  kind: 'paragraph' | 'heading' | 'item';
  /** What stands before a list's item: a dot or its number. */
  marker?: string;
  runs: Run[];
}

const LIST_ITEM = /^\s*(?:[-*+]|(\d+[.)]))\s+(.*)$/;
const HEADING = /^#{1,6}\s+(.*)$/;
/** An escaped character, a link, bold, then italic text. */
const INLINE = /\\([\\`*_[\]()#+.!-])|\[([^\]]+)\]\(([^)\s]+)\)|\*\*(?=\S)(.+?)\*\*(?!\*)|\*(?=\S)(.+?)\*/;

/** Paragraphs, headings, lists, emphasis and links: what the app's texts and the coaches' notes use. */
export function parseMarkdown(text: string): Block[] {
  const blocks: Block[] = [];
  let openParagraph: string[] = [];
  const closeParagraph = () => {
    if (openParagraph.length) blocks.push({ kind: 'paragraph', runs: parseRuns(openParagraph.join('\n')) });
    openParagraph = [];
  };
  for (const line of text.split(/\r?\n/)) {
    const item = LIST_ITEM.exec(line);
    const heading = HEADING.exec(line);
    if (item || heading || !line.trim()) closeParagraph();
    if (item) blocks.push({ kind: 'item', marker: item[1] ?? '•', runs: parseRuns(item[2]!) });
    else if (heading) blocks.push({ kind: 'heading', runs: parseRuns(heading[1]!) });
    else if (line.trim()) openParagraph.push(line.trim());
  }
  closeParagraph();
  return blocks;
}

function parseRuns(text: string, look: Omit<Run, 'text'> = {}): Run[] {
  const match = INLINE.exec(text);
  if (!match) return text ? [{ text, ...look }] : [];
  const [whole, escaped, label, link, bold, italic] = match;
  const before = text.slice(0, match.index);
  const after = text.slice(match.index + whole.length);
  const inside = escaped
    ? [{ text: escaped, ...look }]
    : label
      ? parseRuns(label, { ...look, link })
      : bold
        ? parseRuns(bold, { ...look, bold: true })
        : parseRuns(italic!, { ...look, italic: true });
  return [...(before ? [{ text: before, ...look }] : []), ...inside, ...parseRuns(after, look)];
}
