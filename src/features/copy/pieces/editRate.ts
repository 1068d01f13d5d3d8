/** A product's public texts may be changed so many times in so many days. */
export interface EditRate {
  days: number;
  times: number;
}

/** Reads "180,1": each half that is no number above 0 takes its default. */
const parserOf =
  (usual: EditRate) =>
  (setting?: string | number | null): EditRate => {
    const [days, times] = String(setting ?? '')
      .split(',')
      .map(Number);
    const isCount = (value?: number): value is number => Number.isFinite(value) && value! > 0;
    return {
      days: isCount(days) ? days : usual.days,
      times: isCount(times) ? times : usual.times,
    };
  };

/** Of signals, whichever product they belong to. */
export const parseFollowEditRate = parserOf({ days: 180, times: 1 });
export const parsePammEditRate = parserOf({ days: 365, times: 3 });
