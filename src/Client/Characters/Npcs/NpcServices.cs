using System.Collections;

/// <summary>What people of the field do for the player, by their kind. Every feature adds what it opens.</summary>
public static partial class NpcServices
{
    /// <summary>What happens when somebody has done his work.</summary>
    public enum Ending
    {
        /// <summary>Whoever asked for it learns that it is over.</summary>
        Report,
        /// <summary>The same; and quests may have come on by it.</summary>
        QuestsAndReport,
        /// <summary>The player simply goes on.</summary>
        Release,
    }

    /// <param name="Work">Runs until all is over, and cleans up when it is stopped. The character may be missing: the menu of the field opens services from afar.</param>
    /// <param name="IsRestricted">Closed where nobody may change its character.</param>
    public readonly record struct Service(Func<NPCElement, FieldPlayerController?, IEnumerator> Work, Ending Ending, bool IsRestricted);

    static readonly Dictionary<NPCType, Service> services = [];

    public static void Add(NPCType kind, Func<NPCElement, FieldPlayerController?, IEnumerator> work, Ending ending = Ending.Report, bool isRestricted = false) =>
        services.Add(kind, new(work, ending, isRestricted));

    /// <summary>Adds somebody who opens a window and waits until it is closed.</summary>
    public static void AddWindow(NPCType kind, Func<NPCElement, SceneObject> open, Ending ending = Ending.Report, bool isRestricted = false) =>
        Add(kind, (npc, _) => Show(open, npc), ending, isRestricted);

    /// <summary>None for those whose work does not exist yet.</summary>
    internal static Service? Find(NPCType kind) => services.TryGetValue(kind, out var service) ? service : null;

    /// <summary>Whether a kind only talks, or stands for something that is used in another way.</summary>
    internal static bool IsIdle(NPCType kind) => kind is NPCType.None or NPCType.Tutorial or NPCType.TimeAttack or NPCType.Rewardbox or NPCType.ChalleDunRewardbox
        or NPCType.WvWConsoleObject or NPCType.WvW or NPCType.WvWDestroyObject or NPCType.Reset or (>= NPCType.ExPvEntry and <= NPCType.ExPvReturn)
        or NPCType.GuildGuardianManagement or NPCType.Reincarnation or NPCType.WvWRankGet or NPCType.ModelRoom or NPCType.WvWBuildWeaponConsole
        or NPCType.InstallationWeapon or NPCType.Campaign or NPCType.UnitCampaign or NPCType.PresetPvP;

    static IEnumerator Show(Func<NPCElement, SceneObject> open, NPCElement npc)
    {
        var window = open(npc);
        GameSystem.inst.nowWindowManager = window;
        try
        {
            yield return Until.Gone(window);
        }
        finally
        {
            window.Destroy();
        }
    }
}
