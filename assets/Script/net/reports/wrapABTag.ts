import type { Endpoint } from '../transport/HttpAPI.ts';
import { tumi } from '../tumi.ts';

/** Adds the device's comparison group to an endpoint's path, once and for the rest of the run. */
export function wrapABTag(httpApi?: Endpoint): void {
  if (!httpApi?.api || httpApi.api.includes('abTag=')) return;
  const [path, query, ...more] = httpApi.api.split('?');
  if (more.length) return;
  httpApi.api = `${path}?${query ? `${query}&` : ''}abTag=${tumi.ABTag}`;
}
