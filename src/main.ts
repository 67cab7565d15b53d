import '@capacitor/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { AppComponent } from './app/app-component';
import { appConfig } from './app/app.config';
import { answerBackGesture } from './app/core/phone/back-gesture';

// Any sooner, the font would take from the scripts' share of the line. Without it, text has another one.
document.fonts.load('1em "Montserrat Variable"').catch(() => undefined);
// Listens before the router does, which would turn the page.
answerBackGesture();
bootstrapApplication(AppComponent, appConfig).catch((failure) => console.error(failure));
