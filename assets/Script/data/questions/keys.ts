/** Kinds of keys, as every key notice names them. */
export const KEYBOARD = {
  CUT: '切换',
  OK: '确定',
  DEL: '删除',
  NUM: '数字',
  SYMBOL: '符号',
  SKIP: '跳过',
} as const;

export type KeyKind = (typeof KEYBOARD)[keyof typeof KEYBOARD];

/** Signs to the nodes of their keys. The decimal point has a place of its own. */
export const SYMBOL_2_NODE: Readonly<Record<string, string>> = {
  '+': 'Symbol_1',
  '-': 'Symbol_2',
  '<': 'Symbol_3',
  '>': 'Symbol_4',
  '=': 'Symbol_5',
};

export const digitKey = (digit: string) => `Number_${digit}`;

/** Tells the answer boxes of a key, with its kind and sign. The controller raises it while it takes input. */
export const KEYBOARD_CLICK_EVENT = 'KEYBOARD_CLICK_EVENT';
