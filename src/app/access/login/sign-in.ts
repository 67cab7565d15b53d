/** What the login page does without until the customer has typed. Kept apart, so that the form opens without it. */
export { LoginEvents } from '@app/core/analytics/events/login-events';
export { FirebaseLoggerService } from '@app/core/analytics/firebase-logger-service';
export { GoogleAnalyticsService } from '@app/core/analytics/google-analytics-service';
export { FirebaseService } from '@app/core/cloud/firebase-service';
export { NotificationService } from '@app/core/cloud/notification-service';
export { MonitorInputService } from '@app/core/data/monitor-input-service';
export { HomeEntryService } from './home-entry-service';
export { SignInService } from './sign-in-service';
