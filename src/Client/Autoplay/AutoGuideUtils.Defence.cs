namespace Morvik.AutoGuide;

// What is held in a defence, and who looks after what.
public static partial class AutoGuideUtils
{
    /// <summary>What is still there of it, the most important thing first.</summary>
    public static List<FieldPlayerController> FindDefenseTargets() => DefenseController.instance is not { } defence ? []
        : Shown(defence.monsters.Where(row => row.isTarget).OrderBy(row => row.mobType).Select(row => row.mobNo));

    /// <summary>Whoever has to fall for a mission, as far as he has come.</summary>
    public static List<FieldPlayerController> FindDefenseDefeatMissionTarget() => DefenseController.instance is not { } defence ? []
        : Shown(defence.missions.Where(mission => mission.missionType == DefenseMissionElement.MissionType.DefeatMob).Select(mission => mission.value1));

    /// <summary>Which of the targets somebody looks after, and how many others do so before him. They take turns in the order in which they came.</summary>
    public static (int tier, int slot) GetDefenseMemberInfo(FieldPlayerController member)
    {
        var index = Array.FindIndex(DefenseController.instance?.members ?? [], other => other.character_no == member.playerNo);
        var targets = FindDefenseTargets().Count;
        return targets > 0 && index > 0 ? (index / targets, index % targets) : default;
    }

    /// <summary>What the own character looks after; itself where nothing is held.</summary>
    public static FieldPlayerController FindDefenseTarget() =>
        FindDefenseTargets() is { Count: > 0 } targets ? targets[GetDefenseMemberInfo(PlayerController.inst).slot] : PlayerController.inst;

    static List<FieldPlayerController> Shown(IEnumerable<int> kinds) =>
        [.. kinds.Select(kind => SceneManager.mobManager.spownMonsterList.Find(one => one.Exists() && !one.isDead && one.monster?.monster_no == kind)).OfType<FieldPlayerController>()];
}
