import { useState, type ComponentType } from 'react';

/** Sheets that lead to each other: `kind` names one, what it is about stands beside it. */
interface AnySheet {
  kind: string;
}

interface Entry<Sheet> {
  id: number;
  sheet: Sheet;
  isOpen: boolean;
}

export interface SheetActions<Sheet extends AnySheet> {
  /** Opens a sheet above the others. One that is open already stays as it is, after a hasty second press too. */
  open: (sheet: Sheet) => void;
  close: (kind: Sheet['kind']) => void;
  closeAll: (except?: Sheet['kind']) => void;
}

export interface SheetStack<Sheet extends AnySheet> extends SheetActions<Sheet> {
  entries: readonly Entry<Sheet>[];
  /** Closes one opening of a sheet, and none that came after it. */
  closeEntry: (id: number) => void;
}

/** What a sheet of the stack is given beside its own record. */
export interface StackedSheet<Sheet extends AnySheet> {
  isOpen: boolean;
  /** Closes this opening of the sheet as its user does, which can lead back to another. */
  onClose: () => void;
  sheets: SheetActions<Sheet>;
}

/** Longer than any sheet takes to leave the screen. */
const LEAVING = 1000;

let lastId = 0;

/** The sheets of a screen. Each opening starts afresh; a sheet that leaves shows what it showed. */
export function useSheetStack<Sheet extends AnySheet>(): SheetStack<Sheet> {
  const [entries, setEntries] = useState<readonly Entry<Sheet>[]>([]);
  const [actions] = useState((): Omit<SheetStack<Sheet>, 'entries'> => {
    function closeWhere(isMeant: (entry: Entry<Sheet>) => boolean) {
      const closed = new Set<number>();
      setEntries((entries) =>
        entries.map((entry) => {
          if (!entry.isOpen || !isMeant(entry)) return entry;
          closed.add(entry.id);
          return { ...entry, isOpen: false };
        }),
      );
      setTimeout(() => {
        setEntries((entries) => entries.filter(({ id }) => !closed.has(id)));
      }, LEAVING);
    }
    return {
      open(sheet) {
        const id = ++lastId;
        setEntries((entries) =>
          entries.some((entry) => entry.isOpen && entry.sheet.kind === sheet.kind)
            ? entries
            : [...entries, { id, sheet, isOpen: true }],
        );
      },
      close: (kind) => closeWhere(({ sheet }) => sheet.kind === kind),
      closeAll: (except) => closeWhere(({ sheet }) => sheet.kind !== except),
      closeEntry: (id) => closeWhere((entry) => entry.id === id),
    };
  });
  return { entries, ...actions };
}

/** The component that draws each kind of sheet. */
export type SheetViews<Sheet extends AnySheet> = {
  [Kind in Sheet['kind']]: ComponentType<Extract<Sheet, { kind: Kind }> & StackedSheet<Sheet>>;
};

interface SheetStackHostProps<Sheet extends AnySheet> {
  stack: SheetStack<Sheet>;
  views: SheetViews<Sheet>;
  /** The sheet that opens when the user closes this one, if it is not open beneath. */
  leadsBackTo?: (sheet: Sheet) => Sheet | undefined;
}

export function SheetStackHost<Sheet extends AnySheet>({
  stack: { entries, closeEntry, ...sheets },
  views,
  leadsBackTo,
}: SheetStackHostProps<Sheet>) {
  return entries.map(({ id, sheet, isOpen }) => {
    const View = views[sheet.kind as Sheet['kind']] as ComponentType<Sheet & StackedSheet<Sheet>>;
    const onClose = () => {
      if (!isOpen) return;
      closeEntry(id);
      const next = leadsBackTo?.(sheet);
      if (next) sheets.open(next);
    };
    return <View key={id} {...sheet} isOpen={isOpen} onClose={onClose} sheets={sheets} />;
  });
}
