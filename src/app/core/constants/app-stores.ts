import { AppConstants } from './app-constants';

/** Where the app can be had. */
export const appStores = [
  { name: 'Google Play', url: AppConstants.PLAY_STORE_SEARCH_URL },
  { name: 'App Store', url: AppConstants.APP_STORE_URL },
  { name: 'AppGallery', url: AppConstants.APP_GALLERY_URL },
] as const;
