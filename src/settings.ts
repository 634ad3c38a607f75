/** Everything an operator sets. */
export const settings = {
  /** Names this application to the backend; eight digits. */
  appId: '10000001',
  /** Where requests go while the native app names no backend. Reserved for documentation, so nothing answers. */
  fallbackServer: 'http://192.0.2.1',
  /** The scripts that carry calls to the native app, relative to the host page. */
  platformScripts: { android: 'bridge/message-channel.js', ios: 'bridge/message-channel.js' },
  /** Account of the mini program that takes payments and shows shared pages. */
  miniProgram: 'gh_000000000000',
  /** Page on which owners ask the operator for advice. */
  consultUrl: 'https://consult.example.com/owners',
  /** Telephone number of the service line; empty switches the dial buttons off. */
  hotline: '',
  /** Pictures of the carousel that shows what one can look like. */
  carouselPictures: ['demo/morning.svg', 'demo/noon.svg', 'demo/evening.svg'],
} as const
