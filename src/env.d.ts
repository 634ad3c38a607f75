/** True while the system runs in a plain browser, without the native app around it. */
declare const __DEBUG__: boolean
