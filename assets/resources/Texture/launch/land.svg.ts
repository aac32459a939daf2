import land from '../scenery/land.svg.ts';

/** What lies far away needs few pixels, and the first picture must come soon. */
const light = (drawing: string) => drawing.replace('<svg ', '<svg data-scale="1" ');

export default {
  'hills-far': light(land['hills-far']),
  'hills-near': light(land['hills-near']),
  'cloud-1': light(land['cloud-1']),
  'cloud-2': light(land['cloud-2']),
  sun: land.sun,
};
