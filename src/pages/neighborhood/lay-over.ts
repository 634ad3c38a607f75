/** What was sent, as the reply has it. What the reply lacks stays as it was sent. */
export const layOver = <T extends object>(sent: T, reply?: Partial<T> | null): T => ({
  ...sent,
  ...Object.fromEntries(Object.entries(reply ?? {}).filter(([, value]) => value != null)),
})
