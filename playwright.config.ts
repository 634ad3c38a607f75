import { defineConfig } from '@playwright/test'
import { userAgents } from './preview/phones'
import { findChromium } from './scripts/chromium.mjs'

/** Screens are tested as they are released; the controls' gallery exists on the development server only. */
const releasePort = Number(process.env.RELEASE_PORT ?? 4610)
const galleryPort = releasePort + 1
const server = '--bypass-lock --host 127.0.0.1 --strictPort'

export default defineConfig({
  testDir: 'tests',
  timeout: 30_000,
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // A test that fails once is tried again; the report then lists it as flaky.
  retries: 1,
  reporter: [['list']],
  use: {
    viewport: { width: 375, height: 667 },
    // The stand-in native app has the bar at the foot that goes with it.
    userAgent: userAgents.iPhone,
    hasTouch: true,
    isMobile: true,
    deviceScaleFactor: 1,
    launchOptions: { executablePath: findChromium() },
    // A trace films every test, which costs as much as the test itself.
    trace: 'on-first-retry',
  },
  projects: [
    {
      name: 'screens',
      testIgnore: 'controls-*.spec.ts',
      use: { baseURL: `http://127.0.0.1:${releasePort}` },
    },
    {
      name: 'controls',
      testMatch: 'controls-*.spec.ts',
      use: { baseURL: `http://127.0.0.1:${galleryPort}` },
    },
  ],
  webServer: [
    {
      command: `npx vite preview ${server} --port ${releasePort}`,
      port: releasePort,
    },
    {
      command: `npx vite ${server} --port ${galleryPort}`,
      port: galleryPort,
    },
  ],
})
