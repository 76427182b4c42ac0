/*
 * Draws what both kinds of row have in common: picture, name, recommended power, costs and limits.
 * The UpdateContent here takes the cost of opening a room and the dungeon's own limits. The
 * overload for waiting rooms passes the cost of joining and the room's limits to the same two
 * helpers. Cost and limit lines are only added, so a row is filled once and replaced by a new one
 * when the list changes.
 */
using SystemExtension.GameNumber;
using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>A row with a dungeon or a waiting room, and its conditions.</summary>
public sealed partial class RoomListCell : Component
{
    [Bound] Text _roomName = null!, _recommendInspection = null!, _creatorName = null!, _waitTime = null!;
    [Bound] SceneObject _recruitArea = null!, _waitArea = null!, _conditionArea = null!, _costArea = null!, _isPassCodeCell = null!;
    [Bound] LabelTextPair _joinNumCell = null!, _recruitTypeCell = null!, _replayCountCell = null!;
    [Bound] Text _conditionCellTemplate = null!, _costCellTemplate = null!;

    [Bound] PlacePicture _picture = null!;

    [field: Bound] public Button button { get; } = null!;
    /// <summary>
    /// Set by ShowDungeon and null before that. The list searches its rows by this dungeon's id, so
    /// a row must be filled before anyone looks for it.
    /// </summary>
    public DungeonElement dungeonElement { get; private set; } = null!;

    /// <summary>Shows a dungeon for which the player can open a room.</summary>
    public void UpdateContent(DungeonElement dungeonElement)
    {
        ShowDungeon(dungeonElement, dungeonElement.createCost);
        ShowLimits((dungeonElement.lvLimitMin, dungeonElement.lvLimitMax), (dungeonElement.limitInspectionMin, dungeonElement.limitInspectionMax));
        // The same row layout also serves waiting rooms, so the parts about creator, waiting and
        // recruiting are switched off.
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
        // Kept as an array, because the lines are counted first and then walked through.
        var costs = META.CostTexts(cost, RoutineCampaignUtil.FindActiveCampaign(dungeonElement)).ToArray();
        _costArea.Active = costs.Length > 0;
        foreach (var line in costs)
            _costCellTemplate.AddCopy().Value = line;
    }

    void ShowLimits((int min, int max) level, (int min, int max) power)
    {
        // An empty text stands for no limit. If only the level is limited, one line is added, and
        // if neither is, the whole area is hidden.
        string[] limits = [META.LimitText("Lv", level.min, level.max), META.LimitText($"{StringTable.GetStringTable(ParamName_Inspection)}: ", power.min, power.max)];
        _conditionArea.Active = limits.Any(limit => limit.Length > 0);
        foreach (var line in limits.Where(limit => limit.Length > 0))
            _conditionCellTemplate.AddCopy().Value = line;
    }
}
