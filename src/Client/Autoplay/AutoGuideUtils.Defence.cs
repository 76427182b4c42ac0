namespace Morvik.AutoGuide;

// Finds the targets that players guard together in a defence battle, and assigns the players to them.
public static partial class AutoGuideUtils
{
    /// <summary>Targets that still have to be guarded, the most important one first.</summary>
    public static List<FieldPlayerController> FindDefenseTargets() => DefenseController.instance is not { } defence ? []
        : Shown(defence.monsters.Where(row => row.isTarget).OrderBy(row => row.mobType).Select(row => row.mobNo));

    /// <summary>Visible monsters that have to be defeated for a mission of the defence battle.</summary>
    public static List<FieldPlayerController> FindDefenseDefeatMissionTarget() => DefenseController.instance is not { } defence ? []
        : Shown(defence.missions.Where(mission => mission.missionType == DefenseMissionElement.MissionType.DefeatMob).Select(mission => mission.value1));

    /// <summary>
    /// Returns the index of the target that a player guards (slot), and how many players were assigned to it earlier (tier). Players are
    /// assigned to the targets in turn, in the order in which they joined.
    /// </summary>
    public static (int tier, int slot) GetDefenseMemberInfo(FieldPlayerController member)
    {
        var index = Array.FindIndex(DefenseController.instance?.playersWithPlace ?? [], other => other.character_no == member.playerNo);
        var targets = FindDefenseTargets().Count;
        return targets > 0 && index > 0 ? (index / targets, index % targets) : default;
    }

    /// <summary>Target that the player's own character guards; the character itself if there are no targets.</summary>
    public static FieldPlayerController FindDefenseTarget() =>
        FindDefenseTargets() is { Count: > 0 } targets ? targets[GetDefenseMemberInfo(PlayerController.inst).slot] : PlayerController.inst;

    static List<FieldPlayerController> Shown(IEnumerable<int> kinds) =>
        [.. kinds.Select(kind => SceneManager.mobManager.spownMonsterList.Find(one => one.Exists() && !one.isDead && one.monster?.monster_no == kind)).OfType<FieldPlayerController>()];
}
