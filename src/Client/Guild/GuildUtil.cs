using static StringTable.TableData;

/// <summary>Texts for guild windows: members, names and prices.</summary>
public static partial class GuildUtil
{
    public const int GUILD_NAME_CHARACTER_LIMIT = 10;

    const int DaysOfWeek = 7;

    static readonly StringTable.TableData[] Policies = [GuildPolicyUI1, GuildPolicyUI2, GuildPolicyUI3, GuildPolicyUI4, GuildPolicyUI5];

    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>Highest number of guild members, given the level of the guild skill that raises it.</summary>
    public static int GuildMemberMax(int extend_member_lv) => GuildMemberMax(extend_member_lv, GlobalResources.instance);

    public static int GuildMemberMax(int extend_member_lv, GlobalResources tables) => tables.constData.guildDefaultMaxMember
        + (tables.guildSkillData.Find(GuildSkillElement.SkillKind.CAPACITY_EXPANSION, extend_member_lv)?.effect_value ?? 0);

    public static string GetLoginStatus(bool logined, byte useAutoType, DateTime? loginDate) =>
        !logined ? GetLastLoginTimeString(loginDate)
        : StringTable.GetStringTable(useAutoType == 1 ? ProfileUI26 : ProfileUI25);

    /// <summary>Text with the time since a member's last login.</summary>
    public static string GetLastLoginTimeString(DateTime? loginDate)
    {
        if (loginDate is null || loginDate == default(DateTime))
            return "-----";
        // The login time and the current time are both in the device's time zone.
        var away = Clock.LocalTime.DateTime - loginDate.Value;
        return (int)away.TotalDays > DaysOfWeek ? StringTable.GetStringTable(GuildMemberInfoUI10)
            : away.TotalDays < 1 ? StringTable.GetStringTable(GuildMemberInfoUI12, Math.Clamp((int)away.TotalHours, 1, 24))
            : StringTable.GetStringTable(GuildMemberInfoUI11, (int)away.TotalDays);
    }

    /// <summary>Names of all guild policies. The server stores a guild's policy as an index into this list.</summary>
    public static List<string> GetGuildPolicyList() => [.. Policies.Select(policy => StringTable.GetStringTable(policy))];

    public static int GetGuildPolicyIndex(string policyStr) => Math.Max(GetGuildPolicyList().IndexOf(policyStr), 0);

    public static string GetGuildPolicyName(int id) => StringTable.GetStringTable(Policies[id >= 0 && id < Policies.Length ? id : 0]);

    public static string RegulationCheckForGuildName(string name) => name.Length == 0 ? "" : CommonUtilBase.ReplaceUserInputText(name, false);

    public static string GetText_OKorNG(bool ok) => ok ? StringTable.GetStringTable(GuildCreateUI19) : Red(StringTable.GetStringTable(GuildCreateUI20));

    /// <summary>Text with a price in guild points and the points that the guild has.</summary>
    public static string GetGPText(long value, long baseValue)
    {
        var points = $"{baseValue:#,0}";
        return $"{value:#,0}/{StringTable.GetStringTable(GuildRoomCreateUI8, baseValue < value ? Red(points) : points)}";
    }

    public static string GetOwnedGPText(long points) =>
        $"{StringTable.GetStringTable(GuildPointGetDetailUI12)} {StringTable.GetStringTable(GuildRoomCreateUI8, $"{points:#,0}")}";

    public static int PriceOfGuildCreate() => Constants.guildCreateCostMoney;
    public static int LevelOfGuildCreate() => Constants.guildCreateNeedLv;
    public static int GuildRankOfBuyRoom() => Constants.guildRoomCreateRank;
    public static int GuildPointOfBuyRoom() => Constants.guildRoomCreateGP;
    public static int GuildPointOfNameChange() => Constants.guildNameChangePoint;

    static string Red(string text) => $"<color=#ff0000>{text}</color>";
}
