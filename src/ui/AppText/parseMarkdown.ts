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
  const runs: Run[] = [];
  let rest = text;
  for (let match = INLINE.exec(rest); match; match = INLINE.exec(rest)) {
    const [whole, escaped, label, link, bold, italic] = match;
    if (match.index) runs.push({ text: rest.slice(0, match.index), ...look });
    if (escaped) runs.push({ text: escaped, ...look });
    else if (label) runs.push(...parseRuns(label, { ...look, link }));
    else if (bold) runs.push(...parseRuns(bold, { ...look, bold: true }));
    else runs.push(...parseRuns(italic!, { ...look, italic: true }));
    rest = rest.slice(match.index + whole.length);
  }
  return rest ? [...runs, { text: rest, ...look }] : runs;
}
