using System.Collections;
using System.Globalization;
using SystemExtension.GameNumber;
using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>Shows the conditions of a dungeon and lets the player enter.</summary>
public abstract partial class RoomDetailContentViewController : FrameContentViewControllerAbstract
{
    public RoomDetailContentView contentView => field ??= Get<RoomDetailContentView>()!;
    protected DungeonData dungeonData { get; private set; } = null!;
    protected DungeonElement dungeonElement { get; private set; } = null!;
    protected RoutineCampaignElement? campaignElement { get; private set; }

    public override void OnBecomeActive() => contentView.header.UpdateHeaderText();

    protected static T Create<T>() where T : RoomDetailContentViewController, new() => RoomDetailContentView.Create().GetOrAddComponent<T>();

    protected void UpdateContentInternal(DungeonData dungeonData, DungeonElement dungeonElement, bool isCreate)
    {
        this.dungeonData = dungeonData;
        this.dungeonElement = dungeonElement;
        campaignElement = RoutineCampaignUtil.FindActiveCampaign(dungeonElement);
        contentView.header.UpdateHeaderText();
        contentView.description.Value = dungeonElement.description;
        contentView.picture.Show(dungeonElement.startFieldNo);
        contentView.ClearCondition();
        contentView.ClearButton();

        var create = isCreate ? dungeonElement.createCost : new();
        var join = dungeonElement.joinCost;
        AddDp(IntegrateRoomConditionLabel7, create);
        AddDp(IntegrateRoomConditionLabel8, join);
        AddGp(IntegrateRoomConditionLabel11, create);
        AddGp(IntegrateRoomConditionLabel12, join);
        AddItem(IntegrateRoomConditionLabel9, create.itemInfo);
        AddItem(IntegrateRoomConditionLabel10, join.itemInfo);
        foreach (var reward in dungeonElement.creatorRewardInfo)
            AddItem(IntegrateRoomConditionLabel13, reward);
        contentView.AddCondition(IntegrateRoomConditionLabel1, TimeText(dungeonElement.limitTime));
        // The total time is the sum of all floors. The limit of each floor is shown as well, because time left on one does not carry over
        // to the next.
        if (dungeonElement is ChallengeDungeonElement && Floors.Find(dungeonElement.id) is { Length: > 1 } floors)
            contentView.AddCondition(StringTable.TimePerFloor, string.Join(", ", floors.Select(floor => TimeText(TimeSpan.FromSeconds(floor.limit_time))).Distinct()));
        if (dungeonElement.minJoinNum > 1)
            contentView.AddCondition(IntegrateRoomConditionLabel3, dungeonElement.minJoinNum.DigitText());
    }

    /// <summary>
    /// Adds limits for the number of players, their levels and their power to the list of conditions. The limits are those of the dungeon
    /// or of a room.
    /// </summary>
    protected void AddLimits(int places, (int min, int max) level, (int min, int max) power)
    {
        contentView.AddCondition(IntegrateRoomConditionLabel2, places.DigitText());
        if (META.LimitText("", level.min, level.max) is { Length: > 0 } levels)
            contentView.AddCondition(IntegrateRoomConditionLabel5, levels);
        if (META.LimitText("", power.min, power.max) is { Length: > 0 } powers)
            contentView.AddCondition(IntegrateRoomConditionLabel6, powers);
    }

    /// <summary>
    /// Checks whether the player may enter, and passes the result to the callback. If only DP (adventure points) are missing, the player
    /// can restore them first.
    /// </summary>
    protected IEnumerator CheckDungeonCondition(Action<bool> dest, PvpRoomDetailInfo? roomDetailInfo, JoinMode joinMode)
    {
        ConditionResult? result = null;
        yield return Check();
        if (result == ConditionResult.NotEnoughDp)
        {
            var isRestored = false;
            UIUtil.Visible(frameWindowController.frameWindow, false);
            yield return DpRecoverWindowController.Run(restored => isRestored = restored, isFailInDP: false);
            UIUtil.Visible(frameWindowController.frameWindow, true);
            if (!isRestored)
            {
                dest(false);
                yield break;
            }
            yield return Check();
            contentView.header.UpdateHeaderText();
        }
        if (result is { } obstacle)
            yield return META.ShowConditionErrorDialog(obstacle);
        dest(result == ConditionResult.None);

        IEnumerator Check()
        {
            result = null;
            var paid = roomDetailInfo?.FindPaidInfo(PlayerController.inst.playerNo) ?? default;
            return CommonUtilBase.WhileConnecting(dungeonData.CheckCondition(found => result = found, dungeonElement, roomDetailInfo, joinMode, paid));
        }
    }

    /// <summary>Checks whether the dungeon is still open, and passes the result to the callback. If it is not, the window closes.</summary>
    protected IEnumerator CheckValidAndAbort(Action<bool> dest, JoinMode joinMode)
    {
        var isValid = false;
        yield return META.CheckValidAndAbort(answer => isValid = answer, dungeonData.npcElement, dungeonElement, joinMode);
        dest(isValid);
        if (!isValid)
            frameWindowController.ShutDown_Public();
    }

    static ChallengeDungeonFloorData Floors => GlobalResources.instance.challeDungeonFloorData;

    static string TimeText(TimeSpan time) => time.ToString(@"hh\:mm\:ss", CultureInfo.InvariantCulture);

    void AddDp(StringTable.TableData title, DungeonElement.RoomCost cost)
    {
        if (cost.hasDpCost)
            contentView.AddCondition(title, cost.dp.DpText(campaignElement).DpPrefixed());
    }

    void AddGp(StringTable.TableData title, DungeonElement.RoomCost cost)
    {
        if (cost.hasGpCost)
            contentView.AddCondition(title, cost.gp.GpText().GpPrefixed());
    }

    void AddItem(StringTable.TableData title, ItemCountPair item)
    {
        if (item.isValid)
            contentView.AddCondition(title, item.ToString());
    }
}
