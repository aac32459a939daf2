/**
 * Parts of a character are drawn where they are on the whole character, each on a sheet of this size: so a part can
 * change its picture without moving. x and y are the sheet's point on which the character stands.
 */
export const SHEET = { size: 480, x: 240, y: 400 };
