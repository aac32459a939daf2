import { fade, svg } from '../shapes.ts';

/** The large tick of scenes without a sheet. */
export default {
  tick: svg(
    96,
    100,
    `<defs>${fade('go', '#A6E65F', '#58C23F')}</defs><circle cx="48" cy="53" r="46" fill="#3A9A33"/><circle cx="48" cy="47" r="46" fill="#fff"/><circle cx="48" cy="47" r="39" fill="url(#go)"/><path d="M28 49 L42 63 L69 33" fill="none" stroke="#fff" stroke-width="13" stroke-linecap="round" stroke-linejoin="round"/>`,
  ),
};
