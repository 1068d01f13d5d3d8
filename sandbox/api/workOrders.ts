import type * as api from '../../src/core/api/workOrderApi';
import type { Member } from '../broker';
import { forMember, pageOf, Refusal, type Call, type Family } from '../reply';

import { drawScreenshot, SEEDED, TOPICS, TYPES, URGENCIES } from './workOrderSeeds';

const FILE_PATH = '/api/work_order/file';
const HOUR = 60 * 60;
const CLERK = 'Sam Support';

interface Ticket extends api.WorkOrder {
  status: number;
  /** Newest first. */
  steps: api.WorkOrderStep[];
}

type Message = Pick<api.WorkOrderStep, 'reply_content' | 'create_time'> & {
  by: 'member' | 'clerk';
  images?: string[];
};

const now = () => Math.floor(Date.now() / 1000);

export const createWorkOrderHandlers: Family = ({ broker, book }) => {
  const ticketsByMember = new Map<Member, Ticket[]>();
  let lastTicket = 5000;
  let lastStep = 70_000;

  const accountsOf = (member: Member): api.WorkOrderAccount[] =>
    book
      .accountsOf(member)
      .filter(({ isArchived }) => !isArchived)
      .map(({ mt_type, real, server_id, loginid }) => ({
        label: `${mt_type}-${real ? 'Live' : 'Demo'}`,
        value: `${server_id}-${loginid}`,
      }));
  /** Members who have traded for long have had questions before; newer ones have none yet. */
  const experienced = new Set(broker.members.filter((member) => accountsOf(member).length > 0));

  function write(
    account: string,
    urgency: unknown,
    type: unknown,
    details: Pick<Ticket, 'content' | 'images' | 'order_id' | 'create_time'>,
  ): Ticket {
    const { time, label } = URGENCIES.find(({ value }) => value === Number(urgency))!;
    return {
      id: ++lastTicket,
      account: account.split('-')[1] ?? '',
      status: 0,
      time,
      time_trans: label,
      type_trans: TYPES.find(({ value }) => value === Number(type))!.label,
      closed_user_name: '',
      evaluate_type: 0,
      evaluate_content: '',
      steps: [],
      ...details,
    };
  }

  function add(ticket: Ticket, { by, images = [], ...message }: Message): void {
    ticket.steps.unshift({
      id: ++lastStep,
      user_type: by === 'member' ? 1 : 2,
      reply_by_name: by === 'member' ? '' : CLERK,
      image_list: images.join(),
      ...message,
    });
    ticket.status = by === 'member' ? 0 : 1;
  }

  /** A clerk answers what is still open by then. */
  function waitForAnswer(member: Member, ticket: Ticket): void {
    const { length } = ticket.steps;
    book.openCase({ memberId: member.id, kind: 'workOrder' }, () => {
      if (ticket.status !== 0 || ticket.steps.length !== length) return;
      const reply_content = 'Thank you for your message. We have looked into it and are on it.';
      add(ticket, { by: 'clerk', reply_content, create_time: now() });
    });
  }

  function seed(member: Member, host = ''): Ticket[] {
    const accounts = accountsOf(member);
    const statuses = SEEDED.flatMap(({ status, count }) => Array<number>(count).fill(status));
    if (!experienced.has(member)) return [];
    const picture = `http://${host}${FILE_PATH}?path=/screenshot.png`;
    return statuses
      .map((status, index) => {
        const topic = TOPICS[index % TOPICS.length]!;
        const create_time = now() - (statuses.length - index) * 17 * HOUR;
        const account = accounts[index % accounts.length]!.value;
        const ticket = write(account, topic.urgency, topic.type, {
          content: topic.content,
          order_id: topic.orderNo ?? '',
          create_time,
          images: topic.hasPicture ? picture : '',
        });
        if (status === 0) return ticket;
        add(ticket, {
          by: 'clerk',
          reply_content: topic.answer,
          create_time: create_time + 2 * HOUR,
          images: topic.hasPicture ? [picture] : [],
        });
        const closing = { closed_user_name: member.nickname, evaluate_type: [5, 3, 1][index % 3] };
        return status === 9 ? Object.assign(ticket, { status, ...closing }) : ticket;
      })
      .reverse();
  }

  function ticketsOf({ member, headers }: Pick<Call, 'headers'> & { member: Member }): Ticket[] {
    const known = ticketsByMember.get(member) ?? seed(member, headers.host);
    ticketsByMember.set(member, known);
    return known;
  }

  function find(call: Pick<Call, 'headers'> & { member: Member; body: { id: unknown } }): Ticket {
    const ticket = ticketsOf(call).find(({ id }) => String(id) === String(call.body.id));
    if (!ticket) throw new Refusal(422, 'There is no such work order');
    return ticket;
  }

  function findOpen(call: Parameters<typeof find>[0]): Ticket {
    const ticket = find(call);
    if (ticket.status === 9) throw new Refusal(422, 'This work order is closed');
    return ticket;
  }

  const shown = ({ steps: _steps, ...ticket }: Ticket): api.WorkOrder => ticket;

  return {
    '/api/work_order/index': forMember<typeof api.getWorkOrders, Record<string, unknown>>(
      (call) => {
        const { id, status, page, page_size } = call.body;
        const tickets = ticketsOf(call);
        const count = (wanted: number) => tickets.filter(({ status }) => status === wanted).length;
        const found = tickets.filter((ticket) =>
          id === undefined
            ? status === '' || ticket.status === Number(status)
            : String(ticket.id) === String(id),
        );
        return {
          list: { list: pageOf(found, page, page_size).map(shown), total: found.length },
          num: {
            processing: count(0),
            processed: count(1),
            closed: count(9),
            total: tickets.length,
          },
        };
      },
    ),
    '/api/work_order/get_work_order_step': forMember<typeof api.getWorkOrderSteps>(
      (call) => find(call).steps,
    ),
    '/api/work_order/reopen_order': forMember<typeof api.reopenWorkOrder>((call) => {
      const ticket = find(call);
      if (ticket.status !== 9) throw new Refusal(422, 'This work order is open');
      const opening = { closed_user_name: '', evaluate_type: 0, evaluate_content: '' };
      Object.assign(ticket, { status: 0, ...opening });
      waitForAnswer(call.member, ticket);
      return true;
    }),
    '/api/work_order/close_order': forMember<typeof api.closeWorkOrder>((call) => {
      const { evaluate_type, evaluate_content } = call.body;
      const closing = { closed_user_name: call.member.nickname, evaluate_type, evaluate_content };
      Object.assign(findOpen(call), { status: 9, ...closing });
    }),
    '/api/work_order/reply': forMember<typeof api.replyToWorkOrder>((call) => {
      const { content, image_list } = call.body;
      const ticket = findOpen(call);
      const message = { reply_content: content, images: image_list, create_time: now() };
      add(ticket, { by: 'member', ...message });
      waitForAnswer(call.member, ticket);
    }),
    '/api/work_order/submit': forMember<typeof api.submitWorkOrder>((call) => {
      const { time, type, account, content, orderid, images } = call.body;
      const accounts = accountsOf(call.member).map(({ value }) => value);
      const isAboutOne = accounts.length === 0 ? account === '' : accounts.includes(account);
      if (!isAboutOne || !content.trim()) {
        throw new Refusal(422, 'The work order is incomplete');
      }
      const details = { content, order_id: orderid, images: images.join(), create_time: now() };
      const ticket = write(account, time, type, details);
      ticketsOf(call).unshift(ticket);
      waitForAnswer(call.member, ticket);
    }),
    '/api/work_order/config': forMember<typeof api.getWorkOrderConfig>(() => [
      { id: '1', value: URGENCIES.map(({ label, value }) => ({ label, value })) },
      { id: '2', value: TYPES },
    ]),
    '/api/work_order/account': forMember<typeof api.getWorkOrderAccounts>(({ member }) =>
      accountsOf(member),
    ),
    /** Open to whoever has the address, as files on a storage host are. */
    [FILE_PATH]: drawScreenshot,
  };
};
