import bars from '../ui/bars.svg.ts';

/** The loading bar once more, so that the first screen need not wait for all other pieces. */
export default { 'bar-track': bars['bar-track'], 'bar-fill': bars['bar-orange'] };
