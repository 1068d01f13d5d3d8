import { createContext } from 'react';

/** Whether something is wrong with what the field around an input asks for; its frame shows it. */
export const WrongFieldContext = createContext(false);
