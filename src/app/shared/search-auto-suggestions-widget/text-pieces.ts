export interface TextPiece {
  text: string;
  isMatch: boolean;
}

/** Cuts a text at each place where the term stands, in whatever case. */
export function textPieces(text: string, term: string): TextPiece[] {
  if (!term) return [{ text, isMatch: false }];
  const pattern = term.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
  return text
    .split(new RegExp(`(${pattern})`, 'i'))
    .map((piece, index) => ({ text: piece, isMatch: index % 2 === 1 }))
    .filter((piece) => piece.text);
}
