/*
 * Turns the data of battle rooms into text for the player: categories, rules, teams, names, member
 * counts and timers. The labels come from the string table through Text, and the methods keep no
 * state of their own. Overloads that take a PvpRoomInfo or PvpRoomDetailInfo pick out the fields
 * and pass them to the overload that builds the text. Member counts go through CapacityOf first,
 * because the maximum stated for guild battles is not the total of the room.
 */
using static FieldVsRule;
using static StringTable.TableData;
using TeamType = PvRuleElement.TeamType;

// What the windows of rooms say.
public static partial class PvEntryUtility
{
    public static string ConvertToRoomCategory(RoomCategory category) => category switch
    {
        RoomCategory.All => Text(PvRoomSearchUI7),
        RoomCategory.Free => Text(PvRoomSearchUI33),
        RoomCategory.Party => Text(PvRoomCreateUI38),
        RoomCategory.Guild => Text(PvRoomSearchUI8),
        RoomCategory.Team_Death_Match => Text(PvRoomSearchUI9),
        _ => "",
    };

    public static List<string> ConvertToRoomCategories(IEnumerable<RoomCategory> categories) => [.. categories.Select(ConvertToRoomCategory)];

    public static string GetRuleName(PvpRoomInfo room) => GetRuleName(room.rule, room.teamType);

    public static string GetRuleName(PvpRoomDetailInfo detail) => GetRuleName(detail.rule, (TeamType)detail.TeamType);

    /// <summary>
    /// Deathmatch is the one rule whose name also depends on the team type: parties get a text of
    /// their own. A rule without a case here gives an empty string, so a new rule needs an entry.
    /// </summary>
    public static string GetRuleName(FieldVsRule rule, TeamType teamType) => rule switch
    {
        GvG => Text(PvRoomSearchUI12),
        Deathmatch => Text(teamType == TeamType.PARTY ? PvRoomSearchUI34 : PvRoomSearchUI9),
        LeaderKill => Text(PvRoomSearchUI10),
        Hunt => Text(PvRoomSearchUI11),
        Subjugation => Text(PvRoomSearchUI23),
        Sphere => Text(PvRoomSearchUI22),
        FFA => Text(PvRoomSearchUI33),
        DamageFFA => Text(PvRoomSearchUI35),
        YukiGassenFFA => Text(PvRoomSearchUI36),
        YukiGassenTeam => Text(PvRoomSearchUI37),
        YukiGassenGuild => Text(PvRoomSearchUI38),
        YukiGassenSubjugation => Text(PvRoomSearchUI39),
        YukiGassenSuddenDeath => Text(PvRoomSearchUI40),
        DeathmatchRanking => Text(PvRoomSearchUI42),
        GvGRanking => Text(PvRoomSearchUI43),
        EventTeamDamagePoint => Text(PvRoomSearchUI48),
        LimitedGvGRanking => Text(PvRoomSearchUI49),
        _ => "",
    };

    /// <summary>Who stands together on a side.</summary>
    public static string TeamTypeToString(TeamType type) =>
        Text(type switch { TeamType.PARTY => PvRoomCreateUI38, TeamType.GUILD => PvRoomCreateUI39, _ => PvRoomCreateUI37 });

    /// <summary>
    /// FREE and any other type that is neither PARTY nor GUILD get the last text.
    /// </summary>
    public static string TeamTypeRuleToString(TeamType type) =>
        Text(type switch { TeamType.PARTY => PvRoomDetailUI36, TeamType.GUILD => PvRoomDetailUI37, _ => PvRoomDetailUI35 });

    /// <summary>For how long, and how often one has to win.</summary>
    public static List<KeyValuePair<string, string>> GetDescRule(PvpRoomDetailInfo detail)
    {
        // Decides whether a second row with the number of wins follows the duration. For these
        // rules rule_option is read as that number.
        var hasKills = detail.rule is GvG or Deathmatch or LeaderKill or DeathmatchRanking or GvGRanking or LimitedGvGRanking;
        // Rules in neither group have no description, so callers must expect an empty list.
        if (!hasKills && detail.rule is not (Hunt or Subjugation or Sphere or FFA or DamageFFA or YukiGassenSubjugation))
            return [];
        // Whole minutes, rounded down: 600 seconds give 10, and 90 give 1.
        KeyValuePair<string, string> time = new(Text(PvRoomDetailUI12), $"{detail.duration_sec / 60}{Text(PvRoomDetailUI15)}");
        // One special value of rule_option stands for no limit and is shown as a text instead of a
        // number.
        var kills = detail.rule_option == PvCreateUtility.INFINITY_KILL_NUM ? PvCreateUtility.INFINITY_KILL_TEXT : $"{detail.rule_option}";
        return hasKills ? [time, new(Text(PvRoomDetailUI13), kills + Text(PvRoomDetailUI14))] : [time];
    }

    /// <summary>What its maker called it, or else its rule.</summary>
    public static string GetString_RoomName(PvpRoomDetailInfo detail) =>
        detail.roomName is { Length: > 0 } name ? Markup.Escape(name) : Tables.pvRuleData.Find(detail.any_master_id)?.jpName ?? "";

    /// <summary>
    /// Takes the maximum first but shows it last: (10, 3) ends in "3/10".
    /// </summary>
    public static string GetString_RoomJoinMember(int max, int current) => $"{Text(PvRoomDetailUI1)}:{current}/{max}";

    public static string GetString_RoomJoinMember(PvpRoomInfo room) => GetString_RoomJoinMember(CapacityOf(room.rule, room.maximum_join), room.current_join);

    /// <summary>
    /// A missing player list counts as nobody, so the text then starts from 0.
    /// </summary>
    public static string GetString_RoomJoinMember(PvpRoomDetailInfo detail) =>
        GetString_RoomJoinMember(CapacityOf(detail.rule, detail.maximum_join), detail.playerInfoS?.Length ?? 0);

    /// <summary>How long a room still waits, or is still played.</summary>
    public static string GetString_RoomTimer(int time, bool inWait)
    {
        // Splits the seconds into clock parts: 3725 becomes 01:02:05.
        var span = TimeSpan.FromSeconds(time);
        var (colour, label) = inWait ? ("#ffff00", PvRoomSearchUI53) : ("#00ff00", PvRoomSearchUI54);
        return $"<color={colour}>{Text(label)}</color>\n{span.Hours:00}:{span.Minutes:00}:{span.Seconds:00}";
    }

    /// <summary>How many all guilds together may send, where the room only says it of each.</summary>
    internal static int CapacityOf(FieldVsRule rule, int maximum) => rule.IsGvG() ? PvCreateUtility.GVG_MAX_ENTRY : maximum;

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
