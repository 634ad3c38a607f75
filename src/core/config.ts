/** Fixed when the system is built; a release build drops everything that hangs on it. */
export const isDebugModel = __DEBUG__
