/** As `fetch`, for a body that takes its time: tells whenever a piece of it has left. */
export function upload(
  address: URL | string,
  { method = 'POST', headers, body, signal }: RequestInit,
  onPiece: () => void,
): Promise<Response> {
  const request = new XMLHttpRequest();
  request.open(method, address);
  for (const [name, value] of new Headers(headers)) request.setRequestHeader(name, value);
  request.upload.onprogress = onPiece;
  signal?.addEventListener('abort', () => request.abort());
  return new Promise((resolve, reject) => {
    request.onload = () => resolve(new Response(request.responseText, { status: request.status }));
    request.onerror = () => reject(new TypeError('the upload failed'));
    request.onabort = request.onerror;
    request.send(body as XMLHttpRequestBodyInit);
  });
}
