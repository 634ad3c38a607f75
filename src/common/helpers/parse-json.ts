/**
 * Reads an answer of the native app, which is JSON text as a rule and now and then the value itself.
 * What is empty, null or no JSON gives the fallback.
 */
export function parseJson<T>(text: unknown, fallback: T): T {
  if (typeof text !== 'string') return (text as T) ?? fallback
  try {
    return JSON.parse(text) ?? fallback
  } catch {
    return fallback
  }
}
