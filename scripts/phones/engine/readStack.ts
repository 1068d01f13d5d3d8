import { SourceMap } from 'node:module';

/** How the engine writes a place in the app's code. */
const PLACE = /\(app:(\d+):(\d+)\)/g;

const isCall = (line: string) => /^ {4}(at|\.{3}) /.test(line);
const isOwnCall = (line: string) => isCall(line) && line.includes('(src/');

/** Finds the app's own files in what the engine says of an error. Calls in libraries tell little beside them. */
export function createStackReader(map: string): (error: string) => string {
  // Made for the first error, since it takes seconds.
  let sources: SourceMap | undefined;

  function nameFile(place: string, line: string, column: string): string {
    sources ??= new SourceMap(JSON.parse(map));
    const origin = sources.findOrigin(Number(line), Number(column));
    return 'fileName' in origin ? `(${origin.fileName.slice(1)}:${origin.lineNumber})` : place;
  }

  return (error) => {
    const lines = error.replace(PLACE, nameFile).split('\n');
    const shown = lines.some(isOwnCall)
      ? lines.filter((line) => !isCall(line) || isOwnCall(line))
      : lines;
    return shown.join('\n');
  };
}
