import type { exportTo } from '../../src/core/api/exportTo';
import type * as api from '../../src/core/api/ibApi';
import type { Page, TimeBound } from '../../src/core/api/shapes';
import type { exportMyShareAndInviteSum } from '../../src/core/api/smartCopySharesApi';
import type { Member } from '../broker';
import { forMember, pageOf, Refusal, type Call, type Family, type Handler } from '../reply';

import { forBrokers } from './ib/forBrokers';
import * as files from './reportFiles';
import { sharedCopies } from './smartCopy/shares';

interface Report {
  module: string;
  label: string;
  /** 1 for the broker's wing, 2 for the member's own. */
  scene: number;
  /** The most days of one file. */
  maxDays?: number;
  /** The path that answers with the same rows on the screen. */
  listOf: (filter: { trade_type?: string }) => string;
  columns: files.Columns<never>;
}

const CUSTOMERS: Report = {
  module: 'my_members',
  label: 'Customers',
  scene: 1,
  maxDays: 31,
  listOf: () => '/api/agent/my_members_all',
  columns: files.CUSTOMER_COLUMNS,
};
const SHARING: Report = {
  module: 'share_invite',
  label: 'Sharing and invitations',
  scene: 2,
  maxDays: 90,
  listOf: () => '/api/follow1/my_share_and_invite_sum',
  columns: files.SHARING_COLUMNS,
};
/** The most rows of a file about sharing: few enough for a member to go beyond them. */
const MAX_ROWS = 8;

/** What brokers can export, by the path that asks for it. */
const REPORTS: Record<string, Report> = {
  '/api/agent/export_my_members_all': CUSTOMERS,
  '/api/agent/export_ib_report': {
    module: 'ib_report',
    label: 'Agent report',
    scene: 1,
    listOf: () => '/api/agent/ib_report',
    columns: files.AGENT_COLUMNS,
  },
  '/api/agent/export_commission_ib': {
    module: 'commission',
    label: 'Commission',
    scene: 1,
    listOf: () => '/api/agent/commission_ib_list',
    columns: files.COMMISSION_COLUMNS,
  },
  '/api/v2/agent/export_commission_ib_log': {
    module: 'commission_log',
    label: 'Commission details',
    scene: 1,
    listOf: () => '/api/v2/agent/commission_ib_log',
    columns: files.REBATE_COLUMNS,
  },
  '/api/agent/export_trade': {
    module: 'trade',
    label: 'Trades',
    scene: 1,
    maxDays: 360,
    listOf: ({ trade_type = 'trade' }) => `/api/agent/${trade_type}_list`,
    columns: files.TRADE_COLUMNS,
  },
};

const DAY = 24 * 60 * 60;
const FILE_PATH = '/api/download_center/file';
/** How far a task has come at each look at the list. */
const PROGRESS = [0, 35, 80, 100];
const SEEDED_FILES = 12;
/** How many days these are about. */
const SEEDED_DAYS = 30;
const ALL_ROWS = { page: 1, page_size: 1_000_000 };

interface Period {
  start_time?: TimeBound;
  end_time?: TimeBound;
}

/** By what customers are chosen: their trades come first. */
type CustomerTime = 'last_trade_time' | 'register_time';

interface Task extends api.DownloadCenterTask {
  task_id: string;
  report: Report;
  looks: number;
  /** Its rows are as they were when somebody first saw it ready. */
  file: () => Promise<Buffer>;
}

type MemberCall = Call<object> & { member: Member };

/** Files hold what the lists of the app do, which `answers` gives by their paths. */
export const createDownloadHandlers =
  (answers: ReadonlyMap<string, Handler>): Family =>
  (services) => {
    const tasks = new Map<string, Task>();
    const tasksByMember = new Map<Member, Task[]>();

    async function write(
      { listOf, columns }: Report,
      call: MemberCall,
      filter: object,
    ): Promise<Buffer> {
      const answer = answers.get(listOf(filter));
      if (!answer) throw new Refusal(422, 'There is no such report');
      const { list } = (await answer({ ...call, body: { ...filter, ...ALL_ROWS } })) as Page<never>;
      return files.csvOf(columns, list);
    }

    function addTask(
      call: MemberCall,
      report: Report,
      { filter, status, time }: { filter: object; status: number; time: number },
    ): void {
      const { member } = call;
      let file: Promise<Buffer> | undefined;
      const task: Task = {
        task_id: `T${1001 + tasks.size}`,
        status,
        file_name: `${report.module}_${new Date(time * 1000).toISOString().slice(0, 10)}.csv`,
        module_name: report.label,
        created_at: time,
        report,
        looks: 0,
        file: () => (file ??= write(report, call, filter)),
      };
      tasks.set(task.task_id, task);
      tasksByMember.set(member, [task, ...tasksOf(call)]);
    }

    /** Every member has exported something before. */
    function tasksOf(call: MemberCall): Task[] {
      const { member } = call;
      const known = tasksByMember.get(member);
      if (known) return known;
      tasksByMember.set(member, []);
      const today = Math.floor(Date.now() / 1000 / DAY) * DAY;
      for (const report of member.userType === 'agent' ? [CUSTOMERS, SHARING] : [SHARING]) {
        for (let age = SEEDED_FILES; age > 0; age--) {
          const end_time = today - age * DAY;
          const start_time = end_time - SEEDED_DAYS * DAY;
          const filter = {
            last_trade_time: { start_time, end_time },
            copy_created_start: start_time,
            copy_created_end: end_time,
          };
          addTask(call, report, { filter, status: age === 2 ? 3 : 2, time: end_time });
        }
      }
      return tasksByMember.get(member)!;
    }

    /** Each look at the list finds the tasks further on. */
    async function look(task: Task, host: string): Promise<api.DownloadCenterTask> {
      if (Number(task.status) < 2) {
        task.download_progress = PROGRESS[task.looks++] ?? 100;
        task.status = task.download_progress === 100 ? 2 : Math.sign(task.download_progress);
      }
      const { report: _report, looks: _looks, file, ...shown } = task;
      if (task.status !== 2) return shown;
      return {
        ...shown,
        file_size: (await file()).length,
        generated_at: task.created_at,
        download_url: `http://${host}${FILE_PATH}?task=${task.task_id}`,
      };
    }

    function checkDays({ maxDays }: Report, { start_time = 0, end_time }: Period): void {
      const days = (Number(end_time ?? Date.now() / 1000) - Number(start_time)) / DAY;
      if (maxDays && days > maxDays) {
        throw new Refusal(500, 'The time range is too long to export', {
          max_export_days: maxDays,
        });
      }
    }

    function order(call: MemberCall, report: Report): { module_name: string } {
      addTask(call, report, { filter: call.body, status: 0, time: Math.floor(Date.now() / 1000) });
      return { module_name: report.module };
    }

    const exportAs = (report: Report): Handler =>
      forMember<ReturnType<typeof exportTo>, Partial<Record<CustomerTime, Period>> & Period>(
        (call) => {
          const { body } = call;
          checkDays(report, body.last_trade_time ?? body.register_time ?? body);
          return order(call, report);
        },
      );

    return {
      ...forBrokers(() =>
        Object.fromEntries(
          Object.entries(REPORTS).map(([path, report]) => [path, exportAs(report)]),
        ),
      )(services),
      /** Without a range it is about all days. */
      '/api/follow1/export_my_share_and_invite_sum': forMember<typeof exportMyShareAndInviteSum>(
        (call) => {
          const { member, body } = call;
          const { copy_created_start: start_time, copy_created_end: end_time } = body;
          if (start_time) checkDays(SHARING, { start_time, end_time });
          const total = sharedCopies(services, member, body).length;
          if (total > MAX_ROWS) {
            throw new Refusal(500, 'There is too much to export', { total, max_total: MAX_ROWS });
          }
          return order(call, SHARING);
        },
      ),
      '/api/download_center/config': ({ query }: Call) => ({
        module_names: Object.fromEntries(
          [...Object.values(REPORTS), SHARING]
            .filter(({ scene }) => scene === Number(query.get('scene_type')))
            .map(({ module, label }) => [module, label]),
        ),
      }),
      '/api/download_center/list': forMember<typeof api.getDownloadCenterList>(async (call) => {
        const { page, page_size, scene_type, status, file_name = '', module_name } = call.body;
        const found = tasksOf(call).filter(
          (task) =>
            (!scene_type || task.report.scene === scene_type) &&
            (!module_name || task.report.module === module_name) &&
            (!status || (Number(task.status) || 1) === status) &&
            task.file_name.toLowerCase().includes(file_name.toLowerCase()),
        );
        const list = pageOf(found, page, page_size).map((task) =>
          look(task, call.headers.host ?? ''),
        );
        return { list: await Promise.all(list), total: found.length };
      }),
      '/api/download_center/retry': forMember<typeof api.retryDownloadCenterTask>(({ body }) => {
        const task = tasks.get(String(body.task_id));
        if (task?.status !== 3) throw new Refusal(422, 'This task cannot be exported again');
        Object.assign(task, { status: 0, looks: 0 });
      }),
      '/api/download_center/batch_delete': forMember<typeof api.batchDeleteDownloadCenterTask>(
        (call) => {
          const { task_ids } = call.body;
          const others = tasksOf(call).filter(({ task_id }) => !task_ids.includes(task_id));
          tasksByMember.set(call.member, others);
        },
      ),
      /** Open to whoever has the address, as files on a storage host are. */
      [FILE_PATH]: ({ query }) => {
        const task = tasks.get(query.get('task') ?? '');
        if (!task) throw new Refusal(404, 'No such file');
        return task.file();
      },
    };
  };
