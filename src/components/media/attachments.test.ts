import { parseAttachments } from './attachments';

test('sorts pictures from documents by the ending of the name', () => {
  const files = parseAttachments('/up/a.PNG,/up/terms.pdf ,https://host/letter.docx,scan,');
  expect(files.map(({ fileName, type, isImage }) => [fileName, type, isImage])).toEqual([
    ['a.PNG', 'png', true],
    ['terms.pdf', 'pdf', false],
    ['letter.docx', 'docx', false],
    ['scan', 'scan', false],
    ['', '', false],
  ]);
});
