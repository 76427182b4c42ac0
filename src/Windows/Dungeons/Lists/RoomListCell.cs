using System.Globalization;
using SystemExtension.GameNumber;
using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>A dungeon, or a room in which one is about to begin, with what it asks of players.</summary>
public sealed class RoomListCell : Component
{
    [Bound] Text _roomName = null!, _recommendInspection = null!, _creatorName = null!, _waitTime = null!;
    [Bound] SceneObject _recruitArea = null!, _waitArea = null!, _conditionArea = null!, _costArea = null!, _isPassCodeCell = null!;
    [Bound] LabelTextPair _joinNumCell = null!, _recruitTypeCell = null!, _replayCountCell = null!;
    [Bound] Text _conditionCellTemplate = null!, _costCellTemplate = null!;

    [Bound] PlacePicture _picture = null!;

    [field: Bound] public Button button { get; } = null!;
    public DungeonElement dungeonElement { get; private set; } = null!;

    /// <summary>Shows what can be opened.</summary>
    public void UpdateContent(DungeonElement dungeonElement)
    {
        ShowDungeon(dungeonElement, dungeonElement.createCost);
        ShowLimits((dungeonElement.lvLimitMin, dungeonElement.lvLimitMax), (dungeonElement.limitInspectionMin, dungeonElement.limitInspectionMax));
        _creatorName.Object.Active = false;
        _waitArea.Active = false;
        _recruitArea.Active = false;
    }

    void ShowDungeon(DungeonElement dungeonElement, DungeonElement.RoomCost cost)
    {
        this.dungeonElement = dungeonElement;
        _picture.Show(dungeonElement.startFieldNo);
        _roomName.Value = META.FlatName(dungeonElement);
        _recommendInspection.Object.Active = dungeonElement.recommendInspection > 0;
        _recommendInspection.Value = $"{StringTable.GetStringTable(CommonDungeonUI5)}: {dungeonElement.recommendInspection.CpText()}";
        var costs = META.CostTexts(cost, RoutineCampaignUtil.FindActiveCampaign(dungeonElement)).ToArray();
        _costArea.Active = costs.Length > 0;
        foreach (var line in costs)
            _costCellTemplate.AddCopy().Value = line;
    }

    void ShowLimits((int min, int max) level, (int min, int max) power)
    {
        string[] limits = [META.LimitText("Lv", level.min, level.max), META.LimitText($"{StringTable.GetStringTable(ParamName_Inspection)}: ", power.min, power.max)];
        _conditionArea.Active = limits.Any(limit => limit.Length > 0);
        foreach (var line in limits.Where(limit => limit.Length > 0))
            _conditionCellTemplate.AddCopy().Value = line;
    }

    // A room of other players. It goes when it begins.

    const double Hurry = 10;

    double lastSeconds = -1;

    public PvpRoomDetailInfo roomDetailInfo { get; private set; }

    public void UpdateContent(DungeonElement dungeonElement, PvpRoomDetailInfo roomDetailInfo)
    {
        this.roomDetailInfo = roomDetailInfo;
        ShowDungeon(dungeonElement, dungeonElement.joinCost);
        ShowLimits((roomDetailInfo.limit_lv_min, roomDetailInfo.limit_lv_max), (roomDetailInfo.combatPowerMin, roomDetailInfo.combatPowerMax));

        var members = roomDetailInfo.playerInfoS ?? [];
        var creator = roomDetailInfo.createPlayerNo;
        var name = Array.Find(members, member => member.character_no == creator).name;
        _creatorName.Object.Active = name is not null;
        _creatorName.Value = $"{StringTable.GetStringTable(RescueBoardUI5)}: {Markup.Escape(name ?? "")}";

        var recruit = META.ParseRoomComment(roomDetailInfo.comment);
        Show(_joinNumCell, IntegrateRoomConditionLabel15, $"{members.Length}/{roomDetailInfo.maximum_join}");
        Show(_recruitTypeCell, IntegrateRoomConditionLabel17, META.GetRecruitStyle(dungeonElement, recruit.recruitStyle).name);
        Show(_replayCountCell, IntegrateRoomConditionLabel16, recruit.replayCount.ToString(CultureInfo.InvariantCulture));
        _replayCountCell.Object.Active = recruit is { isAuto: true, replayCount: > 1 };
        _isPassCodeCell.Active = roomDetailInfo.password is { Length: > 0 };
        UpdateWaitTime();
    }

    protected override void OnUpdate()
    {
        if (roomDetailInfo.room_uid > 0)
            UpdateWaitTime();
    }

    void UpdateWaitTime()
    {
        var seconds = Math.Ceiling(roomDetailInfo.waitTime_sec - (Clock.Real - roomDetailInfo.initTime));
        if (seconds == lastSeconds)
            return;
        lastSeconds = seconds;
        _waitTime.Value = $"{StringTable.GetStringTable(IntegrateRoomConditionLabel14)}: <color={(seconds <= Hurry ? "yellow" : "white")}>{META.SecTimeText_mmss(seconds)}</color>";
        if (seconds <= 0)
            Object.Destroy();
    }

    static void Show(LabelTextPair cell, StringTable.TableData label, string text) => cell.SetText($"{StringTable.GetStringTable(label)}:", text);
}
