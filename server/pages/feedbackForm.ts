import { html } from 'hono/html';

export const SCRIPT_PATH = '/ticket/form.js';

export const feedbackForm = (pass = '') => html`<form method="post" action="/ticket/apply">
  <input type="hidden" name="pass" value="${pass}" />
  <label>您想告诉我们什么？<textarea name="text" rows="7" maxlength="${LONGEST_FEEDBACK}" required></textarea></label>
  <label>联系方式（选填）<input name="contact" maxlength="100" autocomplete="tel" /></label>
  <output></output>
  <button>提交</button>
</form>
<script src="${SCRIPT_PATH}"></script>`;

export const LONGEST_FEEDBACK = 8000;

/** In the page: what was written stays there until it has arrived. A browser would open a page of its own over it. */
export const SCRIPT = `const form = document.querySelector('form');
const note = form.querySelector('output');
const button = form.querySelector('button');
form.addEventListener('submit', async (event) => {
  event.preventDefault();
  button.disabled = true;
  note.textContent = '';
  try {
    const answer = await fetch(form.action, { method: 'POST', body: new URLSearchParams(new FormData(form)) });
    const page = new DOMParser().parseFromString(await answer.text(), 'text/html');
    if (answer.ok) document.body.replaceWith(page.body);
    else note.textContent = page.querySelector('p').textContent;
  } catch {
    note.textContent = '没有发出去，您写的还在这里。请检查网络后再提交。';
  }
  button.disabled = false;
});
`;
