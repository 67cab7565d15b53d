import { Component, computed, model, output, resource, signal } from '@angular/core';
import { PrivateDirective } from '@app/core/analytics/private-directive';
import { AppConstants } from '@app/core/constants/app-constants';
import { type DeviceContactEntry, getContacts } from '@app/core/phone/contacts';
import { TakeOffAccentMark } from '@app/core/utils/texts';
import { FieldComponent } from '@app/shared/fields/field-component';
import { NumericOnlyDirective } from '@app/shared/fields/numeric-only-directive';
import { ContactBarComponent } from './contact-bar-component';

/** Asks who gets the money: somebody from the phone's address book, or any other number. */
@Component({
  selector: 'app-set-contact-number',
  imports: [FieldComponent, ContactBarComponent, NumericOnlyDirective, PrivateDirective],
  templateUrl: './set-contact-number-component.html',
  styleUrl: './set-contact-number-component.scss',
})
export class SetContactNumberComponent {
  /** 1 offers the contacts, 2 asks for a number. */
  readonly subStep = model(1);
  /** The number that the customer has chosen, as it was written. */
  readonly setContactEvent = output<string>();

  protected readonly contacts = resource({ loader: getContacts });
  /** Until the customer types, the contacts stand as in the address book. */
  protected readonly search = signal<string | undefined>(undefined);
  protected readonly found = computed(() => {
    const contacts = this.contacts.hasValue() ? this.contacts.value() : [];
    // Keyboards that complete a word add a blank.
    const search = this.search()?.trim();
    if (search === undefined) return contacts;
    return contacts
      .filter((contact) => isFound(contact, search))
      .sort((one, other) => one.name.localeCompare(other.name));
  });

  protected readonly phoneNumber = signal('');
  protected readonly phoneNumberLength = AppConstants.PHONE_NUMBER_LENGTH;
  protected readonly isValidNumber = computed(() => this.phoneNumber().length === this.phoneNumberLength);
}

/** By any part of the names or the number, however they are written. */
function isFound({ name, familyName, phoneNumber }: DeviceContactEntry, search: string): boolean {
  const plain = (text: string) => TakeOffAccentMark(text).toUpperCase();
  const dense = (text: string) => text.replace(/\s/g, '');
  return plain(`${name} ${familyName}`).includes(plain(search)) || dense(phoneNumber).includes(dense(search));
}
