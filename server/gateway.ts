/**
 * Posts to a service of the operator's and gives its reply. A refusal or silence gives nothing, and the log says so
 * under the name of the setting that holds the address; what was sent is never logged.
 */
export async function askGateway(
  name: 'TEXT_MESSAGE_GATEWAY' | 'PICTURE_JUDGE_GATEWAY',
  { address, key, seconds }: { address: string; key: string; seconds: number },
  body: object,
): Promise<Response | undefined> {
  try {
    const reply = await fetch(address, {
      method: 'POST',
      headers: { 'content-type': 'application/json', authorization: `Bearer ${key}` },
      body: JSON.stringify(body),
      signal: AbortSignal.timeout(seconds * 1000),
    });
    if (reply.ok) return reply;
    console.error(`${name} refused with ${reply.status} ${reply.statusText}`);
    await reply.body?.cancel();
  } catch (failure) {
    const { message, cause } = failure as Error;
    console.error(`${name} did not answer: ${cause instanceof Error ? cause.message : message}`);
  }
  return undefined;
}
