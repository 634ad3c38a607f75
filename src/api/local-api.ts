/** What the home gateway answers faster than the backend, by any part of the path. */
export const localApiRequest = ['realtime', 'control', 'host']
