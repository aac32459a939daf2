// Without its program the page stays as it is: then, or when it takes long, it can be started anew.
const canDraw = () => ['webgl2', 'webgl'].some((kind) => document.createElement('canvas').getContext(kind));
const offerAnotherTry = () =>
  document.querySelector(canDraw() ? '#loading button' : '#loading p')?.removeAttribute('hidden');
addEventListener('click', ({ target }) => target.closest('#loading button') && location.reload());
addEventListener('error', offerAnotherTry, true);
addEventListener('unhandledrejection', offerAnotherTry);
setTimeout(offerAnotherTry, 30_000);
