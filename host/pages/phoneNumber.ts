import { h } from './page.ts';

/** Enough for its owner to know it by: 138****5678. */
export const masked = (number: string) => number.replace(/^(\d{3})\d{4}/, '$1****');

/** As it is typed, pasted or filled in by the browser: "+86 138 0013 8000" too. */
export const plainNumber = (text: string) => text.replace(/\D/g, '').replace(/^(00)?86(?=1\d{10}$)/, '');

/**
 * A field for a parent's phone number. The one that was used here before is offered, but only who knows it can read it,
 * and nothing is sent to it until it was chosen.
 */
export function phoneNumberField(known: string | undefined) {
  const shown = known && masked(known);
  const input = h('input', {
    type: 'tel',
    autocomplete: 'tel-national',
    placeholder: '家长手机号',
    ariaLabel: '家长手机号',
    pattern: `1\\d{10}${shown ? `|${shown.replaceAll('*', '\\*')}` : ''}`,
    title: '11位手机号',
    required: true,
  });
  const offer = h('button', { type: 'button', className: 'host-plain host-offer' }, `还用 ${shown}`);
  offer.onclick = () => {
    input.value = shown!;
    offer.remove();
  };
  input.addEventListener('input', () => {
    offer.remove();
    // Of a number that was offered nobody can change a part: they don't see the rest.
    const plain = input.value.includes('*') ? '' : plainNumber(input.value);
    if (plain !== input.value) input.value = plain;
  });
  return {
    elements: shown ? [input, offer] : [input],
    number: () => (input.value === shown ? known! : input.value),
    isValid: () => input.reportValidity(),
  };
}
