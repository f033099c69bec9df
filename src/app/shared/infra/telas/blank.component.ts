import { Component } from '@angular/core';

/** Nothing to see: its route only brings every unclaimed address before the prefix guard. */
@Component({ template: '' })
export class BlankComponent {}
