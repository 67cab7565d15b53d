import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/common';
import { FirebaseService } from '@app/core/cloud/firebase-service';
import { NotificationService } from '@app/core/cloud/notification-service';
import type { ModalResultRole } from '../modal/modal-options';
import { ModalService } from '../modal/modal-service';
import { AskNotificationPermissionComponent } from './ask-notification-permission-component';
import { AskNotificationPermissionListener } from './ask-notification-permission-listener';

describe('the invitation to switch notifications on', () => {
  let allowed: boolean;
  let initiative: { enabled: boolean } | null;
  let close: (result?: ModalResultRole) => void;
  const modals = { open: vi.fn() };
  const navigation = { navigateRoot: vi.fn() };

  beforeEach(() => {
    allowed = false;
    initiative = { enabled: true };
    modals.open.mockReset().mockImplementation(() => new Promise((resolve) => (close = resolve)));
    TestBed.configureTestingModule({
      providers: [
        { provide: FirebaseService, useValue: { getInitiativeKelvo: async () => initiative } },
        { provide: NotificationService, useValue: { hasPermission: async () => allowed } },
        { provide: ModalService, useValue: modals },
        { provide: NavController, useValue: navigation },
      ],
    });
  });

  function enterPage(inputs: { validateAtStart?: boolean; goHomeOnClose?: boolean } = {}) {
    const { componentRef } = TestBed.createComponent(AskNotificationPermissionComponent);
    Object.entries(inputs).forEach(([name, value]) => componentRef.setInput(name, value));
    const component = componentRef.instance;
    const permissions: boolean[] = [];
    component.notificationPermissionEmitter.subscribe((permission) => permissions.push(permission));
    return { permissions, entered: component.init(), comeBack: () => component['checkPermission'](true) };
  }

  it('opens when the permission is missing, and whoever closes it leaves for home', async () => {
    enterPage({ goHomeOnClose: true });
    await vi.waitFor(() => expect(modals.open).toHaveBeenCalled());
    close();
    await vi.waitFor(() => expect(navigation.navigateRoot).toHaveBeenCalledWith('/home'));
  });

  it.each([
    ['the bank does not ask for the permission', null, false],
    ['the permission is there', { enabled: true }, true],
  ])('never opens while %s', async (_name, configured, permission) => {
    initiative = configured;
    allowed = permission;
    const { permissions, entered } = enterPage();
    await entered;
    TestBed.inject(AskNotificationPermissionListener).askNotificationEventEmitter();
    expect(modals.open).not.toHaveBeenCalled();
    expect(permissions).toEqual([]);
  });

  it('waits for the page to ask, opens once, and tells when the permission has come', async () => {
    const { permissions, comeBack } = enterPage({ validateAtStart: false });
    await vi.waitFor(() => expect(permissions).toEqual([false]));
    expect(modals.open).not.toHaveBeenCalled();

    const listener = TestBed.inject(AskNotificationPermissionListener);
    listener.askNotificationEventEmitter();
    listener.askNotificationEventEmitter();
    expect(modals.open).toHaveBeenCalledOnce();

    allowed = true;
    await comeBack();
    expect(permissions).toEqual([false, true]);
    expect(modals.open.mock.lastCall![1].signal.aborted).toBe(true);
  });
});
