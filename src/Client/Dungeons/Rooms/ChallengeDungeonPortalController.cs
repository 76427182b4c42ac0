using static ChallengeDungeonFloorData;
using static StringTable.TableData;

/// <summary>
/// Portal to another dungeon floor. Shows the level of that floor and when the portal opens. Its colour shows how difficult the next floor
/// is.
/// </summary>
public sealed class ChallengeDungeonPortalController : PortalController
{
    // Portal colours by difficulty, from the easiest to the hardest floor.
    static readonly Color[] DIFF_RANK_CODE = [new(0.18f, 0.8f, 1, 1), new(1, 1, 0, 1), new(1, 0.5f, 0.5f, 1)];

    int toFloorId;
    int m_Level;

    /// <summary>Remaining time of the current floor at which the portal opens; null if it is not shown.</summary>
    int? m_VanishTime;

    bool isOpen;

    public override int ToFloorId
    {
        get => toFloorId;
        set
        {
            toFloorId = value;
            Refresh();
        }
    }

    public override void Refresh()
    {
        if (CDgnController.m_inst is not { } dungeon)
            return;
        if (toFloorId is EXIT_FLOOR_NO or REWARD_FLOOR_NO)
            SetText(StringTable.GetStringTable(toFloorId == EXIT_FLOOR_NO ? ChallengeDungeonRewardUI33 : ChallengeDungeonRewardUI25));
        else
            Describe(dungeon);
    }

    public override void SetPortalDisable(bool disable)
    {
        isOpen = !disable;
        if (m_Level > 0)
            SetText();
        var own = CDgnController.m_inst?.challenge_dungeon_element;
        var effect = disable ? own?.portalEffectBeforeRelease : own?.portalEffectAfterRelease;
        if (string.IsNullOrEmpty(effect))
            base.SetPortalDisable(disable);
        else
            SetPortalEffect(effect);
    }

    protected override void OnUpdate()
    {
        if (toFloorId > 0)
            base.OnUpdate();
    }

    void Describe(CDgnController dungeon)
    {
        if (dungeon.FindFloor(toFloorId) is not { } target)
        {
            toFloorId = 0;
            return;
        }
        m_Level = target.level;
        var rank = 0;
        if (dungeon.NowFloorElement is { } floor)
        {
            foreach (var way in floor.dest_floors.Where(way => way.floor_id > 0))
            {
                if (way.floor_id == toFloorId)
                    m_VanishTime = Math.Max(0, floor.limit_time - way.enable_sec);
                if (dungeon.FindFloor(way.floor_id)?.level < target.level)
                    rank++;
            }
        }
        SetText();
        overheadPanel?.nameColor = DIFF_RANK_CODE[Math.Min(rank, DIFF_RANK_CODE.Length - 1)];
    }

    void SetText()
    {
        // On maps with a fixed camera, the portal has no text, because the whole map is visible.
        if (CDgnController.m_inst?.NowFloorElement is { } floor && GlobalResources.instance.fixedCameraSettingsData.IsFixedCameraMap(floor.field_no))
        {
            SetText("");
            return;
        }
        var lines = new List<string>();
        if (m_Level > 0)
            lines.Add($"{StringTable.GetStringTable(ChallengeDungeonMenuUI7)}{m_Level}");
        if (m_VanishTime is { } time && !isOpen)
            lines.Add(time < 1 ? StringTable.GetStringTable(ChallengeDungeonMenuUI10)
                : $"{StringTable.GetStringTable(ChallengeDungeonMenuUI8)}{DungeonControllerSuperClass.GetCountTimeMinutesText2(time)}");
        SetText(string.Join('\n', lines));
    }
}
