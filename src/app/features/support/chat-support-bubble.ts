import { Component } from '@angular/core';

/** The chat head's place; it draws nothing until the support chat is connected. */
@Component({ selector: 'chat-support-bubble', template: '' })
export class ChatSupportBubble {}
