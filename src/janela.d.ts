/** Hooks between the host page's start-up cover (preloader.js) and the application. */
interface Window {
  appBootstrap?: () => void;
  hasVideoOrGifSplash?: boolean;
  orvVideoSplashInit?: () => void;
  videoEnded?: () => void;
}
