import { useEffect, useState } from 'react';

const TYPING_PAUSE = 300;

/** What is searched for: `terms` as the field and the tabs show it, `asked` as the list has it. */
export function useSearchTerms(lastTab: number) {
  const [terms, setTerms] = useState({
    /** Of the search. The same terms can be asked for again. */
    id: 0,
    /** The index of the symbol type. */
    tab: 0,
    keyword: '',
    /** Milliseconds in which more may be typed. */
    wait: 0,
  });
  const [asked, setAsked] = useState(terms);
  useEffect(() => {
    const timer = setTimeout(() => setAsked(terms), terms.wait);
    return () => clearTimeout(timer);
  }, [terms]);

  const next = (part: { tab?: number; keyword?: string }, wait = 0) =>
    setTerms((terms) => ({ ...terms, ...part, wait, id: terms.id + 1 }));
  return {
    terms,
    asked,
    /** Typing searches all symbols, which are those of the last tab. */
    type: (keyword: string) => next({ tab: lastTab, keyword }, TYPING_PAUSE),
    clear: () => next({ keyword: '' }),
    selectTab: (tab: number) => next({ tab }),
  };
}
