/*
 * Draws a titled description that folds to its first lines behind a more/less button. The full
 * text is drawn first, because it has to be on the page to be measured. Once its container has a
 * width and the fonts are loaded, one measurement decides whether a short version is stored. From
 * then on the button only flips between the two paragraphs.
 */
import {
  Component,
  DestroyRef,
  type ElementRef,
  afterNextRender,
  computed,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { VexaText } from '../../../../shared/text/vexa-text';
import { charactersOnLines } from './characters-on-lines';

const FOLDED_LINES = 3;
/** What the dots and the link take of the last line. */
const LINK_LENGTH = 9;

/**
 * A browser draws a run of white space as one blank, so the text is brought to that form before a
 * count of drawn characters is used as an index into it.
 */
const collapseWhiteSpace = (text: string): string => text.trim().replace(/\s+/g, ' ');

/** A text of which only the first lines stand there, until the customer wants more. */
@Component({
  selector: 'pd-paragraph-with-title',
  imports: [VexaText],
  template: `
    <vexa-text type="b2Bold">{{ data().title }}</vexa-text>
    @if (showFullText()) {
      <p #full class="b2Regular">{{ description() }}</p>
    } @else {
      <p class="b2Regular">{{ shortDescription() }}...</p>
    }
    @if (shortDescription()) {
      &ngsp;<button
        type="button"
        class="b2Regular"
        [attr.aria-expanded]="showFullText()"
        (click)="toggleFullText()"
      >
        {{ showFullText() ? 'less' : 'more' }}
      </button>
    }
  `,
  styles: `
    vexa-text {
      margin-bottom: var(--vexa-space-tiny);
    }
    p {
      display: inline;
      margin: 0;
    }
    button {
      position: relative;
      padding: 0;
      color: var(--vexa-color-positive);
    }
    /* Room for the thumb beyond the word. */
    button::after {
      position: absolute;
      inset: -12px;
      content: '';
    }
  `,
})
export class PdParagraphWithTitle {
  readonly data = input.required<{ title?: string; description?: string }>();

  private readonly full = viewChild.required<ElementRef<HTMLElement>>('full');
  protected readonly description = computed(() =>
    collapseWhiteSpace(this.data().description ?? ''),
  );
  /**
   * Empty means nothing was folded, and the template then leaves out the button.
   */
  protected readonly shortDescription = signal('');
  /**
   * Has to start as true: the measured paragraph exists only in that branch of the template.
   */
  protected readonly showFullText = signal(true);

  constructor() {
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => {
      const { nativeElement: paragraph } = this.full();
      // Lines are only known where the text is drawn, in its own typeface.
      const sizes = new ResizeObserver(() => {
        // While the container is hidden its width is 0 and no lines can be counted, so the
        // observer keeps waiting.
        if (!paragraph.parentElement?.offsetWidth) return;
        sizes.disconnect();
        void document.fonts.ready.then(() => this.createShortDescription(paragraph));
      });
      if (paragraph.parentElement) sizes.observe(paragraph.parentElement);
      destroyRef.onDestroy(() => sizes.disconnect());
    });
  }

  protected toggleFullText(): void {
    this.showFullText.update((isFull) => !isFull);
  }

  private createShortDescription(paragraph: HTMLElement): void {
    const text = this.description();
    const length = charactersOnLines(paragraph, FOLDED_LINES);
    // A text that fits stays whole, without a button.
    if (length >= text.length) return;
    // The last piece is dropped because the cut may fall inside a word. With a length of 120, the
    // first 111 characters are kept, less whatever follows their last blank.
    const words = text
      .slice(0, length - LINK_LENGTH)
      .split(' ')
      .slice(0, -1);
    this.shortDescription.set(words.join(' '));
    this.showFullText.set(false);
  }
}
