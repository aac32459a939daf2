type Keyed = Record<string, unknown>;

/** Names by which outside data could reach what all objects share. */
const UNSAFE = ['__proto__', 'constructor', 'prototype'];

function isObject(value: unknown): value is Keyed {
  return typeof value === 'object' && value !== null;
}

function ownKeys(value: object): string[] {
  return Object.keys(value).filter((key) => !UNSAFE.includes(key));
}

/**
 * Fills a record from a data row, in place. Fields that the row lacks go, columns that the record doesn't declare
 * come along; lists and objects fill the record's own, and are dropped where it has none.
 */
export function fillRecord(record: object | null | undefined, row: object): void {
  if (!record) return;
  const target = record as Keyed;
  const source = row as Keyed;
  for (const key of Object.keys(target)) {
    if (!Object.hasOwn(source, key) || source[key] === undefined) delete target[key];
  }
  if (Array.isArray(record) && Array.isArray(row)) record.length = Math.min(record.length, row.length);
  for (const key of ownKeys(source)) {
    const value = source[key];
    if (!isObject(value)) target[key] = value;
    else if (Object.hasOwn(target, key) && isObject(target[key])) fillRecord(target[key], value);
  }
}

/** A deep copy in plain lists and objects; `own` false takes inherited keys along, of the outermost object only. */
export function deepCopy<T>(value: T, own = true): T {
  if (Array.isArray(value)) return value.map((element) => deepCopy(element)) as T;
  if (!isObject(value)) return value;
  const copy: Keyed = {};
  for (const key in value) {
    if (UNSAFE.includes(key) || (own && !Object.hasOwn(value, key))) continue;
    copy[key] = deepCopy(value[key]);
  }
  return copy as T;
}

/** `second` with what only `first` has; objects that both have are merged the same way. */
export function mergeObjects(first: object, second: object): Keyed {
  const merged: Keyed = {};
  for (const key of ownKeys(second)) merged[key] = (second as Keyed)[key];
  for (const key of ownKeys(first)) {
    const value = (first as Keyed)[key];
    if (!Object.hasOwn(merged, key)) merged[key] = value;
    else if (isObject(value) && isObject(merged[key])) merged[key] = mergeObjects(value, merged[key]);
  }
  return merged;
}
