/** After a failed load: the request layer has told the resident; what is no reply of the backend is a fault of ours. */
export function reportFault(failure: unknown) {
  if (failure instanceof Error) console.error(failure)
}
