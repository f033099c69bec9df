import { Component } from '@angular/core';

/** An empty page. Its route exists only so that every unknown address reaches the prefix guard. */
@Component({ template: '' })
export default class BlankComponent {}
