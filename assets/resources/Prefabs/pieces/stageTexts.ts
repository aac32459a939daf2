/** Only so that the fonts hold these characters. */
export const texts =
  '毛毛虫身上少了哪些数边的水果多选一选和个大问号是几敲最动物再来只共可以分成填把球踢进门清空确定';
