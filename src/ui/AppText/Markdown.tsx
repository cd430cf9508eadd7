import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';

import { type Block, parseMarkdown, type Run } from './parseMarkdown';
import { WebLink } from './WebLink';

interface MarkdownProps {
  children: string;
  style: StyleProp<TextStyle>;
}

export function Markdown({ children, style }: MarkdownProps) {
  return (
    <View style={styles.blocks}>
      {parseMarkdown(children).map((block, index) => (
        <BlockView key={index} block={block} style={style} />
      ))}
    </View>
  );
}

function BlockView({ block, style }: { block: Block; style: StyleProp<TextStyle> }) {
  const text = (
    <Text
      accessibilityRole={block.kind === 'heading' ? 'header' : undefined}
      style={[styles.text, style, block.kind === 'heading' && styles.bold, block.marker && styles.itemText]}
    >
      {block.runs.map((run, index) => (
        <RunView key={index} run={run} />
      ))}
    </Text>
  );
  if (!block.marker) return text;
  return (
    <View style={styles.item}>
      <Text style={[styles.text, style]}>{block.marker}</Text>
      {text}
    </View>
  );
}

function RunView({ run }: { run: Run }) {
  const { text, bold, italic, link } = run;
  const style = [bold && styles.bold, italic && (bold ? styles.boldItalic : styles.italic)];
  if (!link) return <Text style={style}>{text}</Text>;
  return (
    <WebLink address={link} style={style} linkStyle={styles.link}>
      {text}
    </WebLink>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 8 },
  text: { fontFamily: 'Inter-Regular' },
  bold: { fontFamily: 'Inter-Bold', fontWeight: '700' },
  italic: { fontStyle: 'italic' },
  boldItalic: { fontFamily: 'Inter-BoldItalic', fontStyle: 'italic' },
  link: { textDecorationLine: 'underline' },
  item: { flexDirection: 'row', gap: 8 },
  itemText: { flexShrink: 1 },
});
