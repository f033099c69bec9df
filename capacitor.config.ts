import type { CapacitorConfig } from '@capacitor/cli';

const config: CapacitorConfig = {
  appId: 'br.igreja.veredaviva',
  appName: 'Vereda Viva',
  webDir: 'dist/app',
  // By this marker the application knows that it runs as the phone build.
  appendUserAgent: 'orvalia-app',
  // Else a notice that starts the closed application on an iPhone never reaches the push client.
  ios: { handleApplicationNotifications: false },
  plugins: {
    // Requests leave through the phone's own transport, below the application's interceptors.
    CapacitorHttp: { enabled: true },
    SplashScreen: { launchAutoHide: false, backgroundColor: '#0f5c55' },
  },
};

export default config;
