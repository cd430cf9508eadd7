export interface TextSizes {
  fontSize: number;
  lineHeight?: number;
}
