import type { Colors } from '@/components/theme/colors';

export type PageColors = Pick<(typeof Colors)['light'], 'background50' | 'text900'>;

interface PageContent {
  head?: string;
  style: string;
  body: string;
}

/** A web page that looks like a part of the app and can be enlarged five times. */
export const buildPage = (
  { background50, text900 }: PageColors,
  { head = '', style, body }: PageContent,
): string => `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=5, user-scalable=yes">
${head}<style>
body { margin: 0; background: ${background50}; color: ${text900}; font: 14px/1.6 system-ui, sans-serif; }
${style}
</style>
</head>
<body>${body}</body>
</html>`;
