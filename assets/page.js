// What the page does before its program comes, or without it. The build translates this file for browsers of any age,
// and refuses what it can't translate, such as "const".

// What the program asks for: as old as the oldest Safari, Chrome and Firefox on which the game plays.
var isTooOld =
  !window.WebGL2RenderingContext || !CSS.supports('inset', '0') || !Intl.DateTimeFormat.prototype.formatRange;

var canDraw = () =>
  ['webgl2', 'webgl'].some((kind) => {
    var context = document.createElement('canvas').getContext(kind);
    // Phones have few, and take the game's own for one too many.
    context?.getExtension('WEBGL_lose_context')?.loseContext();
    return !!context;
  });
var offerAnotherTry = () => {
  // Once the game stands, its screens tell of failures.
  if (document.querySelector('#loading button[hidden]'))
    document
      .querySelector(isTooOld || !canDraw() ? '#loading p' : '#loading button')
      .removeAttribute('hidden');
};

var packaged = document.currentScript.dataset.packaged;
var tryAgain = () => {
  // From the worker, which then opens another version, or this one without what the device has of it.
  var told = packaged && navigator.serviceWorker?.controller && fetch(`failed?${packaged}`).catch(() => {});
  Promise.resolve(told).then(() => location.reload());
};

addEventListener('click', (event) => event.target.matches('#loading button') && tryAgain());
addEventListener('error', offerAnotherTry, true);
addEventListener('unhandledrejection', offerAnotherTry);
setTimeout(offerAnotherTry, 30_000);

if (isTooOld) offerAnotherTry();
// The youngest of the functions that have a stand-in. Written here, these come before the program.
else if (!URL.canParse)
  document.write(`<script type="module" src="${document.currentScript.dataset.standIns}"></script>`);
