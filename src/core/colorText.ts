const WHITE = 'ffffff';

/** Reads "#1A2B3C", with or without the "#"; anything else counts as white. */
export function hexToRgb(color: string): { r: number; g: number; b: number } {
  const value = parseInt(/^#?([\da-f]{6})$/i.exec(color)?.[1] ?? WHITE, 16);
  return { r: value >> 16, g: (value >> 8) & 0xff, b: value & 0xff };
}

export function hexToRgba(color: string, opacity = 1): string {
  const { r, g, b } = hexToRgb(color);
  return `rgba(${r}, ${g}, ${b}, ${opacity})`;
}
