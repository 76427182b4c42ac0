/*
 * Builds the calendar's rows on demand and, for a new gift, runs the stamp and then the gift
 * dialog. SetDataTask registers LoadRow with the scroll list; LoadRow fills the cells of a row and
 * remembers the stamp action for today's cell. After scrolling to today's row, SetDataTask runs
 * that action, which leads through Stamp to DialogTask.
 */
using System.Collections;
using static StringTable;
using static StringTable.TableData;

/// <summary>Fills the calendar of daily gifts and animates the stamp on today's gift.</summary>
public sealed class TotalLoginBonusContentViewController : FrameContentViewControllerAbstract
{
    const int cellCountInBar = 5, MostRows = 10;
    const float WaitBeforeDialog = 1;

    TotalLoginBonusContentView view = null!;

    protected override void OnCreate()
    {
        view = Get<TotalLoginBonusContentView>()!;
        view.messageText.Value = Compose(() => $"{GetStringTable(LoginBonusUI17)}\n{GetStringTable(LoginBonusUI18)}");
    }

    public IEnumerator SetDataTask(LoginBonusGetResponsePacket packet, bool isStaging)
    {
        var finalDay = LoginBonusUtil.GetFinalDay();
        var chainGainCount = packet.totalLoginBonusInfo.chainGainCount;
        if (chainGainCount == 0)
            view.messageText.Value = Compose(() => $"{GiftsBeginTomorrow}\n{GetStringTable(LoginBonusUI18)}");
        var is2ndCycle = LoginBonusUtil.Is2ndCycle(chainGainCount);
        // Number of whole cycles already completed. With 30 days and a count of 31 in a repeated
        // cycle, (31 - 1) / 30 gives 1, and a count of 60 still gives 1, so the cells show days 31
        // to 60.
        var cycle = is2ndCycle ? (chainGainCount - 1) / finalDay : 0;
        var barNum = finalDay / cellCountInBar;
        Action? staging = null;
        view.smartScrollController.onLoadCellEvent.Clear();
        view.smartScrollController.onLoadCellEvent.Add(LoadRow);
        SetBarCount(barNum);
        yield return null;
        // Rows count from 0: a total of 12 gives 11 / 5 = 2, the row with days 11 to 15. The stamp
        // starts only after this, so that it plays on the row in view.
        view.smartScrollController.SetPosition((LoginBonusUtil.GetTotalGainCount(chainGainCount) - 1) / cellCountInBar);
        staging?.Invoke();

        void LoadRow(SceneObject row, int index)
        {
            if (index < 0 || index >= barNum)
                return;
            var bar = row.Get<TotalLoginBonusGridBarController>();
            if (bar is null)
            {
                // A row that is loaded again keeps its controller, since a second Init would add
                // five more cells.
                bar = row.Add<TotalLoginBonusGridBarController>();
                bar.Init(cellCountInBar);
            }
            for (var i = 0; i < cellCountInBar; i++)
            {
                // The table is searched by the day within a cycle, counted from 1. Row 2, cell 1
                // is table day 12; after one cycle of 30 days it is shown as day 42.
                var tableDay = index * cellCountInBar + i + 1;
                var gift = GlobalResources.instance.loginBonussData.Find(tableDay);
                var day = tableDay + cycle * finalDay;
                var cell = bar.cellControllerList[i];
                cell.Set(day, day <= chainGainCount, is2ndCycle, gift);
                // If scrolling loads this row again later, staging is only assigned and not run,
                // so the stamp does not replay.
                if (isStaging && day == chainGainCount)
                    staging = () => Stamp(cell, gift, is2ndCycle, packet.totalLoginBonusInfo.isSendMailBonus);
            }
        }
    }

    public void SetBarCount(int count)
    {
        view.smartScrollController.contentCount = count;
        view.smartScrollController.cellViewCount = Math.Min(count, MostRows);
        view.smartScrollController.Reload();
    }

    public IEnumerator DialogTask(Action callBack, LoginBonussElement? loginBonusElement, bool is2ndCycle, bool isSendMailBonus)
    {
        yield return new Seconds(WaitBeforeDialog);
        var message = GetStringTable(LoginBonusUI21);
        if (isSendMailBonus)
            message += $"\n<color=#ff0000>{GetStringTable(LoginBonusUI22)}</color>";
        yield return LoginBonusUtil.CreateLoginBonusDialog(null, "", message, loginBonusElement, is2ndCycle);
        callBack();
    }

    void Stamp(TotalLoginBonusCellController cell, LoginBonussElement? gift, bool is2ndCycle, bool isSendMailBonus)
    {
        // Touches stay off until the dialog has ended, when the callback given to DialogTask turns
        // them on again.
        view.baseObj.GroupState.Interactable = false;
        cell.StartStampTween(() => StartTask(DialogTask(() => view.baseObj.GroupState.Interactable = true, gift, is2ndCycle, isSendMailBonus)));
    }
}
