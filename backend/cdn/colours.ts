/** Moves a colour towards another: 0 leaves it, 1 replaces it. */
export function mix(colour: string, other: string, amount: number): string {
  const channel = (hex: string, index: number) => parseInt(hex.slice(index * 2, index * 2 + 2), 16);
  const mixed = [0, 1, 2].map((index) =>
    Math.round(channel(colour, index) * (1 - amount) + channel(other, index) * amount)
      .toString(16)
      .padStart(2, '0'),
  );
  return mixed.join('');
}

export const paler = (colour: string, amount: number): string => mix(colour, 'ffffff', amount);
export const deeper = (colour: string, amount: number): string => mix(colour, '3a2a35', amount);
/** The brand's deep green with a breath of the colour, for white words to stand on. */
export const night = (colour: string, amount: number): string =>
  `#${mix(colour, '12403a', amount)}`;
export const light = (colour: string, amount: number): string => `#${paler(colour, amount)}`;
export const dark = (colour: string, amount: number): string => `#${deeper(colour, amount)}`;
