using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static StringTable.TableData;

namespace GELM.Dungeon;

// Plays the same dungeon several rounds in a row.
public abstract partial class RoomDetailContentViewController
{
    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>
    /// Asks for the number of rounds. Calls back with 0 if the player cancels, and not at all if they cannot pay for a single one.
    /// </summary>
    IEnumerator RePlayCountSelect(Action<int> dest, int roomMaxCount, JoinMode joinMode, ItemCountPair[] rewardItems)
    {
        PlayBudget? budget = null;
        yield return CommonUtilBase.WhileConnecting(dungeonData.Budget(found => budget = found, dungeonElement, META.GetCost(dungeonElement, joinMode)));
        if (budget is null)
            yield break;
        var (most, lack) = budget.LimitTo(roomMaxCount);
        if (most < 1)
        {
            yield return META.ShowConditionErrorDialog(lack);
            yield break;
        }
        var count = 0;
        var dialog = CountInputDialog.Create(answer => count = answer.inputCount, most, 1, 1, "", budget.TextOf(1, rewardItems));
        dialog.countInput.onValueChangedEvent.Add(now => dialog.messageText.Value = budget.TextOf(now, rewardItems));
        PointAt(dialog);
        yield return dialog;
        dest(count);
    }

    /// <summary>Asks for the number of rounds and starts the first one.</summary>
    IEnumerator ChooseLaps(Action<int> setOut, int most, JoinMode joinMode)
    {
        var count = 0;
        using (taskBlockGroup.Block())
            yield return RePlayCountSelect(chosen => count = chosen, most, joinMode, []);
        if (count > 0)
            setOut(count - 1);
    }

    /// <summary>
    /// Starts the first round. A successful start closes the window, so the number of rounds is only reset if the start has failed.
    /// </summary>
    static IEnumerator BeginRounds(int laps, IEnumerator way)
    {
        DungeonAutoPlayConfig.replayCount = laps;
        yield return way;
        DungeonAutoPlayConfig.replayCount = 0;
    }

    public sealed partial class CreateController
    {
        void AddLapButtons()
        {
            if (dungeonElement.directClearCost is { hasDpCost: true } or { hasGpCost: true } or { itemInfo.isValid: true })
                PointAt(contentView.AddButton(IntegrateRoomButtonLabel2, OnClickDirectClear, isMain: false));
            if (dungeonElement.enableAutoLapPlay)
                contentView.AddButton(IntegrateRoomButtonLabel4, OnClickAutoPlay, isMain: false);
        }

        void OnClickAutoPlay()
        {
            if (!taskBlockGroup.isBlocking)
                StartTask(ChooseLaps(SetOut, Constants.dungeonCreateReplayMax, JoinMode.Create));
        }
    }

    public sealed partial class JoinController
    {
        // Guests can play as many rounds as the leader has announced, but no more.
        void AddLapButton()
        {
            if (dungeonElement.enableAutoLapPlay && META.ParseRoomComment(roomDetailInfo.comment) is { isAuto: true, replayCount: > 0 } series)
                contentView.AddButton(IntegrateRoomButtonLabel4, () => OnClickAutoPlay(series.replayCount + 1), isMain: false);
        }

        void OnClickAutoPlay(int most)
        {
            if (!taskBlockGroup.isBlocking)
                StartTask(ChooseLaps(SetOut, most, JoinMode.Join));
        }
    }
}
