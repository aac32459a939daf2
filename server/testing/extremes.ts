import type { Endpoint } from '../endpoint.ts';

// biome-ignore lint/suspicious/noExplicitAny: the inner form of a schema differs by its type
type Form = any;

/** The largest and strangest that a request's form lets through; every text has `odd` in it. */
export const extremeBody = ({ body }: Endpoint, odd: string) => extreme(body, odd);

function extreme(form: Form, odd: string): unknown {
  const [, ...rules] = form.pipe ?? [];
  const bound = (type: string) => rules.find((rule: Form) => rule.type === type)?.requirement;
  switch (form.type) {
    case 'object':
    case 'loose_object':
      return Object.fromEntries(
        Object.entries(form.entries).map(([name, entry]) => [name, extreme(entry, odd)]),
      );
    case 'record':
      return { [odd]: odd };
    case 'array':
      return [extreme(form.item, odd)];
    case 'optional':
    case 'nullable':
      return extreme(form.wrapped, odd);
    case 'picklist':
      return form.options.at(-1);
    case 'number':
      return bound('max_value');
    case 'string':
      return ['13800000000', '999999'].find((text) => bound('regex')?.test(text)) ?? odd;
    default:
      return true;
  }
}
