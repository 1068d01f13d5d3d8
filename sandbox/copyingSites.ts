const siteOf = (name: string, lines: readonly string[]) => `<!doctype html>
<html lang="en">
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${name}</title>
<style>
  body { font: 16px/1.5 system-ui; margin: 0; padding: 32px 24px; background: #0d1b3e; color: #fff }
  h1 { font-size: 26px; line-height: 1.25; margin: 0 0 12px }
  p { padding: 14px 16px; border-radius: 12px; background: #fff2 }
</style>
<h1>${name}</h1>
${lines.map((line) => `<p>${line}</p>`).join('\n')}
</html>`;

/** Stand for the broker's sites that are for one way of copying each. */
export const copyingSites = {
  '/sites/pamm': siteOf('Managed accounts', [
    'Managers trade for you, and earn when you do.',
    'Every result is audited at the end of its settlement period.',
  ]),
  '/sites/copy-trading': siteOf('Copy trading', [
    'Follow traders with a record of years.',
    'Leave whenever you want: no account of your own is needed.',
  ]),
};
