import { installNativeShell, type NativeShellOptions } from './native-shell'

/** The page around this web view decides which phone it is, who uses it and how questions are answered. */
const { shellOptions, userAgent } = window.parent as unknown as {
  shellOptions: () => NativeShellOptions
  userAgent: () => string
}
Object.defineProperty(navigator, 'userAgent', { value: userAgent() })
installNativeShell(shellOptions())
import('@/main')
