public partial class UISoundManager
{
    /// <summary>
    /// Seconds that a sound stays in memory after it was last played, for rows that give only a
    /// path. Each successful play sets the time again: a Buy sound played at 100 s may be dropped
    /// after 115 s, but if it is played again at 110 s, only after 125 s. OnUpdate looks for
    /// expired sounds about once a second, so the removal can come slightly later. Rows that pass
    /// null instead never expire, because adding null to the clock gives null, and comparing null
    /// with the clock is false. LoadSystem2DSound loads exactly these rows in advance.
    /// </summary>
    const float DefaultUnloadTime = 15;

    /// <summary>Where a sound lies, and after how many idle seconds it is forgotten; those without a time stay.</summary>
    public readonly record struct SettingPack(string path, float? unloadTime = DefaultUnloadTime);

    /// <summary>What has no row is silent.</summary>
    public static IReadOnlyDictionary<SoundType, SettingPack> resourcePathDic { get; } = new Dictionary<SoundType, SettingPack>
    {
        [SoundType.Yes] = new("Sound/102_SYS_YES"),
        [SoundType.No] = new("Sound/102_SYS_NO"),
        [SoundType.Title] = new("Sound/100_SYS_TITLE"),
        [SoundType.Login] = new("Sound/100_SYS_LOGIN"),
        [SoundType.MenuSelect] = new("Sound/101_SYS_MENU_SELECT", null),
        [SoundType.SendChat] = new("Sound/103_SYS_CHAT", null),
        [SoundType.NpcText] = new("Sound/104_SYS_TEXT", null),
        [SoundType.Buy] = new("Sound/105_SYS_BUY"),
        [SoundType.QuestOrder] = new("Sound/106_SYS_QUEST_ORDER"),
        [SoundType.QuestClear] = new("Sound/042_SYS_QUEST_CLEAR"),
        [SoundType.LevelUp] = new("Sound/004_SYS_LVUP"),
        [SoundType.JobChange] = new("Sound/107_SYS_JOBCHANGE"),
        [SoundType.SatusUp] = new("Sound/108_SYS_STATUSUP"),
        [SoundType.GuildeLine] = new("Sound/109_SYS_GUIDELINE"),
        [SoundType.Gacha] = new("Sound/119_SYS_GACHA_APPEAR"),
        [SoundType.BuildUp] = new("Sound/112_SYS_BUILDUP"),
        [SoundType.SkillLearn] = new("Sound/113_SYS_LEARNING"),
        [SoundType.Equipment] = new("Sound/114_SYS_EQUIPMENT"),
        [SoundType.Disarmament] = new("Sound/114_SYS_DISARMAMENT"),
        [SoundType.Transport] = new("Sound/115_SYS_TRANSPORT"),
        [SoundType.RareItem] = new("Sound/118_SYS_RAREGET", null),
        [SoundType.LoginBonus] = new("Sound/001_SYS_YES"),
        [SoundType.DropExpGet] = new("Sound/123_DROP_EXP_GET"),
    };
}
