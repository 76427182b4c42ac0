/*
 * Lists the idle runs and carries out their buttons. SetData stores the data object and starts
 * UpdateTask, which loads contentsList and redraws; the list's load handler then binds cells
 * through Show. The submit button starts or ends a run, depending on its state, and loads the list
 * again if the request went to the server. When a cell's time runs out, the list is refreshed as
 * well.
 */
using System.Collections;
using System.Text;
using SystemExtension.GameNumber;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;
using Contents = LeavingDungeonData.Contents;

/// <summary>Lists the dungeon runs while the player is away (idle runs), and starts and ends them.</summary>
public sealed class LeavingDungeonContentViewController : FrameContentViewControllerAbstract
{
    const int MostCells = 8;

    /// <summary>
    /// SetData must run before any task, because the tasks read this without a check.
    /// </summary>
    LeavingDungeonData data = null!;
    List<Contents> contentsList = [];

    LeavingDungeonContentView view => field ??= Get<LeavingDungeonContentView>()!;

    protected override void OnCreate()
    {
        view.noContentText.Value = GetStringTable(LeavingDungeonUI22);
        // Hidden until the first load is done, so that the page doesn't claim to be empty while it
        // waits.
        view.noContentText.Object.Active = false;
        // The handler is added once and reads the field each time a cell loads, so it also serves
        // the lists that later replace this one.
        view.scrollController.onLoadCellEvent.Add((cell, index) =>
        {
            if (index < contentsList.Count)
                Show(cell.Get<LeavingDungeonCell>()!, contentsList[index]);
        });
    }

    public void SetData(LeavingDungeonData data)
    {
        this.data = data;
        Run(nameof(UpdateTask), UpdateTask);
    }

    void Show(LeavingDungeonCell cell, Contents contents)
    {
        // A cell can be loaded again for the same or another run. Without clearing, one click
        // would also start the tasks of the earlier binding.
        cell.onRewardButton.Clear();
        cell.onSubmitButton.Clear();
        cell.onFinishSimulationTime.Clear();
        cell.SetContents(contents);
        cell.onRewardButton.Add(() => Run(nameof(OnRewardButtonTask), () => OnRewardButtonTask(contents.element)));
        cell.onSubmitButton.Add(() => Run(nameof(OnSubmitButtonTask), () => OnSubmitButtonTask(contents)));
        cell.onFinishSimulationTime.Add(() => Run(nameof(OnFinishSimulationTimeTask), OnFinishSimulationTimeTask));
    }

    // Ignores a click while the same coroutine is still running.
    void Run(string key, Func<IEnumerator> task)
    {
        // The key is the task's name and not the run, so while one cell's submit task runs, a
        // submit click on another cell is ignored too.
        StartTask(taskBlockGroup.Alone(task, key));
    }

    IEnumerator UpdateTask()
    {
        yield return CommonUtilBase.WhileConnecting(data.GetContentsListTask(list => contentsList = list, isForceUpdate: true));
        ReDisplay();
    }

    IEnumerator OnFinishSimulationTimeTask()
    {
        // The list is brought up to date here, so the next call can take it without forcing
        // another update.
        yield return CommonUtilBase.WhileConnecting(data.UpdateContentsListTask());
        yield return data.GetContentsListTask(list => contentsList = list, isForceUpdate: false);
        ReDisplay();
    }

    void ReDisplay()
    {
        view.noContentText.Object.Active = contentsList.Count == 0;
        // The same number of runs, as after starting one of them, just reloads the cells. A
        // different number needs Show, which sets the new count.
        if (view.scrollController.contentCount == contentsList.Count)
            view.scrollController.Reload();
        else
            view.scrollController.Show(contentsList.Count, MostCells);
    }

    /// <summary>
    /// Tells what a run can bring, from the table alone: the item with its highest number, and the
    /// experience.
    /// </summary>
    static IEnumerator OnRewardButtonTask(LeavingSystemElement element)
    {
        var rewards = RewardLines([(element.rewardItemNo, element.rewardItemMaxNum)], element.rewardExp);
        // The text for no rewards ends with a line break as RewardLines does, so the spacing
        // before the last sentence stays the same.
        var text = rewards.Length > 0 ? rewards : $"{GetStringTable(LeavingDungeonUI19)}\n";
        yield return OkDialog.Tell(LeavingDungeonUI8, $"{text}\n{GetStringTable(LeavingDungeonUI20)}");
    }

    IEnumerator OnSubmitButtonTask(Contents contents)
    {
        // Stays false if the player cancels or a condition fails, and then nothing is loaded
        // again.
        var isChanged = false;
        yield return contents.isExecDungeon
            ? LeavingFinishTask(() => isChanged = true, contents)
            : LeavingStartTask(() => isChanged = true, contents);
        if (isChanged)
            yield return UpdateTask();
    }

    IEnumerator LeavingStartTask(Action onUpdate, Contents contents)
    {
        // This tests for equality and not for a flag, so recovery is offered only if DP is the one
        // thing missing. If an item is missing too, the error below follows at once.
        if (contents.failedResult == Contents.FailedResult.DP)
        {
            yield return StartDpRecover();
            yield return CommonUtilBase.WhileConnecting(data.GetDPTask(null, isForceUpdate: true));
            // Passes contents itself along with the list, because the next check reads its
            // failedResult again, even if contentsList no longer holds it.
            yield return data.UpdateSelectDataTask([contents, .. contentsList]);
            ReDisplay();
        }
        if (contents.failedResult != Contents.FailedResult.None)
        {
            yield return OkDialog.Tell(LeavingDungeonError1);
            yield break;
        }
        // Stays false unless the dialog answers yes.
        var isSure = false;
        yield return YesNoDialog.Create(yes => isSure = yes, GetStringTable(LeavingDungeonUI13));
        if (!isSure)
            yield break;
        // Begins as a failure, so a request without a reply ends with the general error message.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(data.LeavingStartTask(reply => result = reply.result, contents.element.dungeonID, contents.element.leavingTime));
        if (result == GAMEAPIRESULT_OK)
            yield return CommonUtilBase.WhileConnecting(FetchOwn());
        yield return OkDialog.Tell(Common_Result, result switch
        {
            GAMEAPIRESULT_OK => LeavingDungeonUI14,
            GAMEAPIRESULT_INVAILD_PARAMETER => LeavingDungeonError4,
            GAMEAPIRESULT_INVAILD_STATE => LeavingDungeonError3,
            GAMEAPIRESULT_TOO_LOW_AMOUNT => LeavingDungeonError5,
            GAMEAPIRESULT_TOO_LOW_COSTITEM => LeavingDungeonError2,
            _ => LeavingDungeonError6,
        });
        // Also called when the server refused, since the list may then be out of date.
        onUpdate();
    }

    /// <summary>
    /// Expects a run with execData; OnSubmitButtonTask makes sure of that by testing isExecDungeon.
    /// </summary>
    IEnumerator LeavingFinishTask(Action onUpdate, Contents contents)
    {
        // Asks only if time remains, as the player would end the run early. A finished run is
        // collected without a question.
        if (contents.execData!.remainingTime != 0)
        {
            var isSure = false;
            yield return YesNoDialog.Create(yes => isSure = yes, GetStringTable(LeavingDungeonUI12)).ForGood();
            if (!isSure)
                yield break;
        }
        var reply = new LeavingDungeonFinishResponsePacket();
        yield return CommonUtilBase.WhileConnecting(data.LeavingFinishTask(answer => reply = answer, contents.element.dungeonID));
        if (reply.result == GAMEAPIRESULT_OK)
            yield return CommonUtilBase.WhileConnecting(FetchOwn());
        // The four results for a full or too heavy inventory share one message.
        yield return OkDialog.Tell(Common_Result, reply.result switch
        {
            GAMEAPIRESULT_OK => ResultText(reply),
            GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER or GAMEAPIRESULT_INVENTRY_STACK_TOO_MANY
                or GAMEAPIRESULT_INVENTRY_MAYBE_STACK_OVERFLOW => GetStringTable(LeavingDungeonError7),
            _ => GetStringTable(LeavingDungeonError8),
        });
        onUpdate();
    }

    // Loads the player's bag and DP (adventure points) again. The price and the rewards of a run have changed them, so further runs may now
    // be possible.
    IEnumerator FetchOwn()
    {
        // The bag request starts first and runs alongside the DP request. Waiting for it at the
        // end means that both are loaded when this method returns.
        var bag = StartTask(data.GetBagItemListTask(null, isForceUpdate: true));
        yield return data.GetDPTask(null, isForceUpdate: true);
        yield return bag;
    }

    IEnumerator StartDpRecover()
    {
        // Hides this window while the recovery window is open. Whether an item was used is
        // ignored, because LeavingStartTask loads the DP again and checks the conditions anew.
        UIUtil.Visible(frameWindowController.frameWindow, false);
        yield return DpRecoverWindowController.Run(_ => { }, isFailInDP: true);
        UIUtil.Visible(frameWindowController.frameWindow, true);
        // Recovery may have used up items that are also a condition of a run, so the bag is loaded
        // again.
        yield return CommonUtilBase.WhileConnecting(data.GetBagItemListTask(null, isForceUpdate: true));
    }

    /// <summary>
    /// Call this only for a successful reply, whose items must not be null. TrimEnd removes the
    /// line break after the last reward.
    /// </summary>
    static string ResultText(LeavingDungeonFinishResponsePacket reply) =>
        RewardLines(reply.items!.Select(item => (item.item_no, item.item_amount)), reply.reward_exp) is { Length: > 0 } rewards
            ? $"{GetStringTable(LeavingDungeonUI15)}\n\n{rewards.TrimEnd()}"
            : GetStringTable(LeavingDungeonUI17);

    /// <summary>
    /// Gives one line for each reward, each ending in a line break. Counts of 0, items missing from
    /// the table and an exp of 0 add nothing, so the result can be empty and callers test its
    /// length.
    /// </summary>
    static string RewardLines(IEnumerable<(int no, int count)> items, int exp)
    {
        var lines = new StringBuilder();
        foreach (var (no, count) in items.Where(item => item.count > 0))
        {
            if (GlobalResources.instance.itemData.Find(no) is { } item)
                lines.Append(item.fullName.KeyCountText(count)).Append('\n');
        }
        if (exp > 0)
            lines.Append(exp.ExpText().ExpPrefixed()).Append('\n');
        return lines.ToString();
    }
}
