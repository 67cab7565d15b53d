/*
 * Offers the push service's public members without any effect: an empty inbox, no permission, and
 * methods that do nothing or resolve at once. `keyof` leaves out private members, so a public one
 * added to the service must be added here to compile.
 */
import { computed, signal } from '@angular/core';
import type { NotificationService } from './notification-service';

const nothing = () => undefined;
const nothingLater = async () => undefined;

/** Stands in where nothing sends push messages: on a developer's own machine. */
export const NotificationServiceStub: Pick<NotificationService, keyof NotificationService> = {
  notificationList: signal([]),
  hasNewNotifications: computed(() => false),
  hasPermission: async () => false,
  grantPermission: nothingLater,
  registration: Promise.resolve(),
  requestPermission: nothingLater,
  removeNotificationToken: nothingLater,
  fetchNewNotifications: nothing,
  removeNotificationSubscription: nothing,
  markNotificationAsRead: nothingLater,
  deleteNotification: nothingLater,
  listenToTappedNotifications: nothing,
};
