/*
 * Serves a training plan as a PDF under an address of its own. documentAddress puts the order's
 * key into the link, and documentAnswer compares the key of a request with it before any plan is
 * read. Then contentOf turns the plan into finished text, and writePdf lays that text out, so the
 * drawing needs neither order nor context. An order without a plan has no address and no document.
 */
import type { PDFFont } from 'pdf-lib';

import { addDays, type CalendarDay } from '../../src/services/calendarDay.ts';
import { profileOf } from '../account/profiles.ts';
import type { Context, RunnerContext } from '../context.ts';
import type { Answer } from '../http/messages.ts';
import { titleOf, type WorkoutView } from '../workout/views.ts';
import { weeks } from '../workout/workouts.ts';
import { planById } from './catalogue.ts';
import { type Order, orders } from './orders.ts';
import { planOf } from './plan.ts';

/** Viewers and downloads send no token, and an order's id is in every shared link: the address holds a key of its own. */
export function documentAddress(context: RunnerContext, order: Order): string | null {
  if (!order.hasPlan) return null;
  // The first call stores a new key on the order and later calls reuse it, so links that were
  // handed out before go on working.
  const key = order.documentKey ?? orders(context).change(order.id, { documentKey: context.newId() }).documentKey;
  return `${context.address}/plans/${order.id}.pdf?key=${key}`;
}

export async function documentAnswer(context: Context, orderId: string, key: string | null): Promise<Answer> {
  const order = orders(context).get(orderId);
  if (!order?.hasPlan || !key || key !== order.documentKey) return { status: 404 };
  // A plain context names no runner, so the order's own is put in: contentOf needs it for the plan
  // and the profile.
  const body = await writePdf(contentOf({ ...context, runner: order.runner }, order));
  return { headers: { 'Content-Type': 'application/pdf', 'Cache-Control': 'no-store' }, body };
}

/**
 * A date such as 2027-03-10 is parsed as midnight UTC. Formatting in UTC too keeps it from turning
 * into 9 March where the server's zone lies to the west.
 */
const dayFormat = new Intl.DateTimeFormat('en-GB', {
  weekday: 'short',
  day: 'numeric',
  month: 'short',
  timeZone: 'UTC',
});
const dayText = (day: string) => dayFormat.format(new Date(day));
const weekText = (monday: CalendarDay) => `${dayText(monday)} – ${dayText(addDays(monday, 6))}`;

/** Day, workout, duration, and what has become of it. */
type Line = [string, string, string, string];

function linesOf(day: WorkoutView): Line[] {
  if (day.__typename === 'Rest') return [];
  // Resolvers may answer later; these two never do.
  const { date, durationFormatted } = day as { date?: string; durationFormatted?: string };
  return [
    [
      date ? dayText(date) : '',
      titleOf(day),
      durationFormatted ?? '',
      day.completed ? 'Done' : day.skipped ? 'Skipped' : '',
    ],
  ];
}

function contentOf(context: RunnerContext, order: Order) {
  const planWeeks = planOf(context, order)!.weeks;
  return {
    title: order.customPlanName || planById(order.planId)?.shortPlanName || 'Training plan',
    subtitle: `${planWeeks.length} weeks for ${profileOf(context).name}, by Kelvo`,
    weeks: planWeeks.map(({ id, title, totalDistanceFormatted, days }) => ({
      heading: `${title}  ·  ${totalDistanceFormatted}  ·  ${weekText(weeks(context).get(id)!.monday)}`,
      lines: days.flatMap(linesOf),
    })),
  };
}

/** A4, in points. */
const PAGE: [number, number] = [595, 842];
const MARGIN = 48;
const LINE = 18;
const COLUMNS = [0, 90, 330, 450];

/** The built-in fonts have Western European letters only, and the library refuses any other. */
function printable(text: string, font: PDFFont): string {
  const known = font.getCharacterSet();
  // Array.from goes by code points, so an emoji of two UTF-16 units becomes one question mark, not
  // two.
  return Array.from(text, (letter) => (known.includes(letter.codePointAt(0)!) ? letter : '?')).join('');
}

async function writePdf(content: ReturnType<typeof contentOf>): Promise<Buffer> {
  // It would hold up every start of the server.
  const { grayscale, PDFDocument, StandardFonts } = await import('pdf-lib');
  const pdf = await PDFDocument.create();
  pdf.setTitle(content.title);
  const plain = await pdf.embedFont(StandardFonts.Helvetica);
  const bold = await pdf.embedFont(StandardFonts.HelveticaBold);

  let page = pdf.addPage(PAGE);
  let y = PAGE[1] - MARGIN - LINE;
  // Reads page and y when it is called, so a page break or a step down takes effect on the next
  // text.
  const write = (text: string, font: PDFFont, size: number, x = 0) =>
    page.drawText(printable(text, font), { x: MARGIN + x, y, font, size });

  write(content.title, bold, 24);
  y -= 1.5 * LINE;
  write(content.subtitle, plain, 12);
  y -= 2 * LINE;
  for (const { heading, lines } of content.weeks) {
    // A week stays on one page.
    if (y - lines.length * LINE < MARGIN) {
      // Each line takes 18 points: a week of 7 needs 126, so it starts a new page once y is below
      // 174. In a PDF y counts from the bottom, and here it begins at 842 - 48 - 18 = 776.
      page = pdf.addPage(PAGE);
      y = PAGE[1] - MARGIN - LINE;
    }
    // Drawn before the heading, since what comes later in a PDF lies on top.
    page.drawRectangle({
      x: MARGIN - 6,
      y: y - 6,
      width: PAGE[0] - 2 * MARGIN + 12,
      height: 20,
      color: grayscale(0.92),
    });
    write(heading, bold, 12);
    y -= LINE + 4;
    for (const line of lines) {
      line.forEach((text, column) => write(text, plain, 11, COLUMNS[column]));
      y -= LINE;
    }
    y -= LINE / 2;
  }
  return Buffer.from(await pdf.save());
}
