import { fromEvent } from 'rxjs';

/** Emit just before the phone's keyboard opens or closes; silent in a browser. */
export const keyboardWillShow = fromEvent(window, 'keyboardWillShow');
export const keyboardWillHide = fromEvent(window, 'keyboardWillHide');
