import { Component } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { WidgetResultCode, WidgetStatus } from '@app/core/constants/widget-status';
import { UserService } from '@app/core/data/user-service';
import { ModalService } from '@app/shared/modal/modal-service';
import { Authorization } from './authorization';

const { success, failure } = WidgetResultCode;
const APPROVED = { status: success, message: WidgetStatus.authorized, details: { uuidTransaction: 'uuid' } };
const DONE = { code: '00' };

const getToken = vi.fn<() => Promise<string | undefined>>();
const validate = vi.fn<(approval: object) => Promise<object>>();
const finish = vi.fn();
const refused = vi.fn();
const openModal = vi.fn(() => new Promise(() => undefined));

@Component({ template: '' })
class Page {
  readonly authorization = new Authorization({
    transactionInfo: { operation: '', transactionType: '', transactionName: '', subTypeTransaction: '' },
    transactionData: () => ({}),
    getToken,
    doubt: 'balance',
    validate: (approval) => validate(approval),
    finish,
    refused,
  });
}

describe('the authorization of an operation', () => {
  let page: ComponentFixture<Page>;
  let authorization: Page['authorization'];

  beforeEach(async () => {
    vi.resetAllMocks();
    getToken.mockResolvedValue('token');
    validate.mockResolvedValue(DONE);
    TestBed.configureTestingModule({
      providers: [
        provideRouter([{ path: '**', component: Page }]),
        { provide: UserService, useValue: {} },
        { provide: ModalService, useValue: { open: openModal, closeShown: () => undefined } },
      ],
    });
    page = TestBed.createComponent(Page);
    ({ authorization } = page.componentInstance);
  });

  const settle = () => new Promise((resolve) => setTimeout(resolve));

  it('is validated once, however often the widget reports the approval', async () => {
    await authorization.start();
    authorization.pressButton('CÓDIGO SMS');
    authorization.pressButton('REENVIAR');
    authorization.follow(APPROVED);
    authorization.follow(APPROVED);
    expect(await authorization.start()).toBe(false);
    await settle();
    authorization.follow(APPROVED);
    expect(validate.mock.calls).toEqual([[{ token: 'token', uuidTransaction: 'uuid', method: 'SMS' }]]);
    expect(finish.mock.calls).toEqual([[DONE]]);
    expect(authorization.view()).toBe('authorized');
  });

  it.each([
    [success, WidgetStatus.initialized, 'widget'],
    [success, WidgetStatus.rejected, 'widget'],
    [failure, WidgetStatus.rejected, 'rejected'],
    [failure, WidgetStatus.canceled, 'canceled'],
    [failure, 'OTRO', 'widget'],
    ['TIMEOUT', WidgetStatus.authorized, 'failed'],
  ])('%s with %s shows "%s"', async (status, message, view) => {
    await authorization.start();
    authorization.follow({ status, message });
    expect(authorization.view()).toBe(view);
    expect(validate).not.toHaveBeenCalled();
  });

  it('asks for one token at a time, and offers another try when there is none', async () => {
    getToken.mockRejectedValueOnce(new Error('down'));
    expect(await Promise.all([authorization.start(), authorization.start()])).toEqual([false, false]);
    expect(getToken).toHaveBeenCalledOnce();
    expect(authorization.view()).toBe('failed');
    expect(refused).toHaveBeenCalledExactlyOnceWith(new Error('down'));
    expect(await authorization.start()).toBe(true);
  });

  it('advises to check the balance when the answer is lost, and offers no second try', async () => {
    validate.mockRejectedValue({ status: 0 });
    await authorization.start();
    authorization.follow(APPROVED);
    await settle();
    expect(authorization.view()).toBe('error');
    expect(openModal).toHaveBeenCalledOnce();
    expect(finish).not.toHaveBeenCalled();
  });

  it('may begin anew once the bank has answered', async () => {
    finish.mockImplementationOnce(() => authorization.start());
    await authorization.start();
    authorization.pressButton('CÓDIGO SMS');
    authorization.follow(APPROVED);
    await settle();
    expect(authorization.view()).toBe('widget');
    expect(authorization.method()).toBe('');
    authorization.follow(APPROVED);
    await settle();
    expect(validate).toHaveBeenCalledTimes(2);
    expect(authorization.view()).toBe('authorized');
  });

  it('is carried out if the bank has refused what it was at work on before', async () => {
    let refuse!: (answer: object) => void;
    validate.mockReturnValueOnce(new Promise((resolve) => (refuse = resolve)));
    await authorization.start();
    authorization.follow(APPROVED);
    const other = TestBed.createComponent(Page).componentInstance.authorization;
    await other.start();
    refuse({ code: '740' });
    await settle();
    other.follow(APPROVED);
    await settle();
    expect(other.view()).toBe('authorized');
  });

  it('tells the outcome to a customer who has left the page', async () => {
    await authorization.start();
    authorization.follow(APPROVED);
    page.destroy();
    await settle();
    expect(finish).toHaveBeenCalledOnce();
  });
});
