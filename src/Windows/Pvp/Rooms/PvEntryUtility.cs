using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;
using TeamType = PvRuleElement.TeamType;
using static DialogBase.BackgroundType;
using static FieldVsRule;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Rules for seeing and entering battle rooms, with the texts and questions that their windows share.</summary>
public static class PvEntryUtility
{
    /// <summary>Filters for the list of rooms.</summary>
    public enum RoomCategory { All, Free, Party, Guild, Team_Death_Match }

    /// <summary>A room from the list, with details that were loaded later.</summary>
    public sealed class FullRoomInfo(PvpRoomInfo roomInfo, PvpRoomDetailInfo detailInfo)
    {
        public PvpRoomInfo roomInfo = roomInfo;
        public PvpRoomDetailInfo detailInfo = detailInfo;
    }

    static GlobalResources Tables => GlobalResources.instance;
    static PlayerController Own => PlayerController.inst;

    public static RoomCategory[] GetActiveRoomCategory() => Enum.GetValues<RoomCategory>();

    public static TeamType GetSeachTeamType(RoomCategory category) => category switch
    {
        RoomCategory.Free => TeamType.FREE,
        RoomCategory.Party => TeamType.PARTY,
        RoomCategory.Guild => TeamType.GUILD,
        _ => TeamType.SEACH_ALL,
    };

    public static bool CheckRule(RoomCategory category, PvpRoomInfo room) => category switch
    {
        RoomCategory.Free => room.rule is FieldVsRule.FFA or FieldVsRule.DamageFFA,
        RoomCategory.Party => room.teamType == TeamType.PARTY,
        RoomCategory.Guild => room.teamType == TeamType.GUILD,
        RoomCategory.Team_Death_Match => room.rule is FieldVsRule.Deathmatch or FieldVsRule.DeathmatchRanking,
        _ => true,
    };

    /// <summary>Whether the room's level limits lie within this range.</summary>
    public static bool CheckRoomLevelRange(PvpRoomDetailInfo detail, int min, int max) => detail.limit_lv_min >= min && detail.limit_lv_max <= max;

    /// <summary>Whether the room's rule is offered in the player's language.</summary>
    public static bool CheckLocale(PvpRoomDetailInfo detail) => Tables.pvRuleData.Find(detail.any_master_id) is { } rule && rule.isPermitLocale();

    /// <summary>Whether the player meets all conditions for joining the room.</summary>
    public static bool CheckAccept(PvpRoomDetailInfo detail, EquipListResponsePacket? equipList, IEnumerable<Bag> inventory)
    {
        if ((TeamType)detail.TeamType == TeamType.GUILD && Own.guildNo < 1
            || detail.rule.IsGvG() && (detail.playerInfoS?.Length ?? 0) >= PvCreateUtility.GVG_MAX_ENTRY
            || (TeamType)detail.TeamType == TeamType.PARTY && PartyManager.inst?.IsPartyAffiliation() is not true
            || !detail.rule.IsGvG() && !detail.isPvpRoomJoinable())
            return false;
        var status = Own.playerStatus;
        return status.level >= detail.limit_lv_min && status.level <= detail.limit_lv_max && CheckGear(detail, equipList, inventory);
    }

    /// <summary>Whether the player's gear is within the room's limits and allowed there.</summary>
    public static bool CheckGear(PvpRoomDetailInfo detail, EquipListResponsePacket? equipList, IEnumerable<Bag> inventory) =>
        Own.playerStatus.playerRank >= detail.limitPlayerRankMin && Own.playerStatus.playerRank <= detail.limitPlayerRankMax
        && CheckEquip(detail, equipList, inventory);

    /// <summary>Whether all items that the player wears are allowed in the room.</summary>
    public static bool CheckEquip(PvpRoomDetailInfo detail, EquipListResponsePacket? equipList, IEnumerable<Bag> inventory)
    {
        var allowed = detail.autoMakePvPRoomID > 0 ? Tables.pvPRoomAutoMakeData.Find(detail.autoMakePvPRoomID)?.entryApproveEquipItemNos
            : Tables.pvRuleData.Find(detail.any_master_id)?.entryApproveEquipItemNos;
        return allowed is not { Length: > 0 } || equipList is not null && EquipUpgradeUtil.CheckEquip(equipList, inventory, allowed);
    }

    /// <summary>Whether the player can join a battle that has begun, at once and without a password.</summary>
    public static bool QuickInJudge(FullRoomInfo room)
    {
        var info = room.roomInfo;
        var detail = room.detailInfo;
        var level = Own.playerStatus.level;
        return !(info.teamType == TeamType.GUILD && Own.guildName.Length == 0)
            && info is { waitTime_sec: <= 0, has_password: false } && info.current_join < info.maximum_join
            && level >= detail.limit_lv_min && level <= detail.limit_lv_max && CheckLocale(detail);
    }

    // Requests and questions shared by the windows of battle rooms.

    /// <summary>Calls back with the number of party members who are online.</summary>
    public static IEnumerator GetPartyMemberCount(Action<int> result)
    {
        var count = 0;
        yield return CommonApi.GetPartyMemberListStart((members, _) => count = members.Count(member => member.logined));
        result(count);
    }

    public static IEnumerator GetGuildMemberCount(Action<int> result)
    {
        var count = 0;
        yield return CommonApi.GetGuildInfoStart((_, members) => count = members.Count(member => member.login_active), 0, include_member: true, request_login: true);
        result(count);
    }

    /// <summary>Calls back with the unique ID of the room that the player has joined; 0 for none.</summary>
    public static IEnumerator GetEntredRoomUniqueId(Action<long> result)
    {
        long uid = 0;
        foreach (var isCountMode in (bool[])[false, true])
        {
            if (uid == 0)
                yield return CommonApi.PvpListRoomStart((reserved, _) => uid = reserved, 0, TeamType.SEACH_INVALID, isCountMode);
        }
        result(uid);
    }

    /// <summary>Calls back with the rooms of a category. Those that look for allies come first.</summary>
    public static IEnumerator GetRoomList(Action<List<PvpRoomInfo>> result, RoomCategory searchCategory)
    {
        PvpRoomInfo[] rooms = [];
        yield return CommonApi.PvpListRoomStart((_, found) => rooms = found, 0, GetSeachTeamType(searchCategory), is_count_mode: false);
        result([.. rooms.OrderByDescending(room => room.find_ally)]);
    }

    /// <summary>Asks whether to leave a room that the player has joined, and does so.</summary>
    public static IEnumerator EntryCancel(Action<bool> close, long roomUid)
    {
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, Text(PvRoomDetailUI21), Text(PvRoomDetailUI23), Text(PvRoomDetailUI24), Text(PvRoomSearchUI19), None);
        if (!isMeant)
        {
            close(false);
            yield break;
        }
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.PvpCancelStart(answer => result = answer, roomUid));
        yield return Tell(PvRoomDetailUI21, result == GAMEAPIRESULT_OK ? PvRoomDetailUI22 : PvRoomDetailUI20);
        close(result == GAMEAPIRESULT_OK);
    }

    /// <summary>Asks for the password of a room until it is right or the player cancels.</summary>
    public static IEnumerator CheckPassword(Action<bool> close, PvpRoomDetailInfo room)
    {
        var isOpen = string.IsNullOrEmpty(room.password);
        while (!isOpen)
        {
            TextInputDialog.Result? entry = null;
            yield return TextInputDialog.Create(answer => entry = answer, Text(PvRoomCreateUI22), Text(PvRoomCreateUI23), Text(StreetStallPassInputUI3));
            if (entry is not { result: true })
                break;
            yield return CommonUtilBase.WhileConnecting(CommonApi.PvpNamePasswordStart(isRight => isOpen = isRight, room.room_uid, entry.input));
            if (!isOpen)
                yield return Tell(PvRoomDetailUI18, PvRoomDetailUI28, InvisibleButton);
        }
        close(isOpen);
    }

    /// <summary>
    /// The battle rooms that the server opens automatically may exist on a single channel only (one of several parallel copies of the
    /// maps). Asks players on other channels whether to go there.
    /// </summary>
    public static IEnumerator CheckAutoCreateSupportCh(Action<bool> dest, NPCElement? npcElement)
    {
        var constants = Tables.constData;
        var channel = Tables.constData.autoCreatePvpDispCh;
        if (!IsAutoRoomNpc(npcElement) || !constants.enableAutoCreateSplit || channel < 1 || channel == NetManager.inst.channelNo)
        {
            dest(true);
            yield break;
        }
        var isGoing = false;
        yield return YesNoDialog.Create(yes => isGoing = yes, "", StringTable.GetStringTable(PvRoomCreateUI48, channel));
        if (isGoing)
            yield return NetManager.inst.ChannelChange(channel);
        dest(false);
    }

    /// <summary>Whether this NPC offers the rooms that the server opens automatically.</summary>
    internal static bool IsAutoRoomNpc(NPCElement? npc) => npc is not null && npc.npcNo == Tables.constData.autoCreatePvpDispNpc;

    internal static OkDialog Tell(StringTable.TableData title, StringTable.TableData message, DialogBase.BackgroundType background = None) =>
        OkDialog.Create(null, Text(title), Text(message), background);

    // Texts shared by the windows of battle rooms.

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

    /// <summary>Name of the rules by which a battle room is played, as in the list from which the room's maker has chosen them.</summary>
    public static string GetRuleName(PvpRoomDetailInfo detail) =>
        Tables.pvRuleData.Find(detail.any_master_id)?.jpName is { Length: > 0 } name ? name : GetRuleName(detail.rule, (TeamType)detail.TeamType);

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

    /// <summary>Describes who fights on the same team: anybody, a party or a guild.</summary>
    public static string TeamTypeToString(TeamType type) =>
        Text(type switch { TeamType.PARTY => PvRoomCreateUI38, TeamType.GUILD => PvRoomCreateUI39, _ => PvRoomCreateUI37 });

    public static string TeamTypeRuleToString(TeamType type) =>
        Text(type switch { TeamType.PARTY => PvRoomDetailUI36, TeamType.GUILD => PvRoomDetailUI37, _ => PvRoomDetailUI35 });

    /// <summary>Adds advice on finding other players to a text about waiting, unless there are some nearby.</summary>
    public static string WithAloneHint(StringTable.TableData text) =>
        SceneManager.opcManager.opcList.Any() ? Text(text) : $"{Text(text)}\n\n{StringTable.AloneHint}";

    /// <summary>Duration of the battle, and the number of wins that decide it.</summary>
    public static List<KeyValuePair<string, string>> GetDescRule(PvpRoomDetailInfo detail)
    {
        var hasKills = detail.rule is GvG or Deathmatch or LeaderKill or DeathmatchRanking or GvGRanking or LimitedGvGRanking;
        if (!hasKills && detail.rule is not (Hunt or Subjugation or Sphere or FFA or DamageFFA or YukiGassenSubjugation))
            return [];
        KeyValuePair<string, string> time = new(Text(PvRoomDetailUI12), $"{detail.duration_sec / 60}{Text(PvRoomDetailUI15)}");
        var kills = detail.rule_option == PvCreateUtility.INFINITY_KILL_NUM ? PvCreateUtility.INFINITY_KILL_TEXT : $"{detail.rule_option}";
        return hasKills ? [time, new(Text(PvRoomDetailUI13), kills + Text(PvRoomDetailUI14))] : [time];
    }

    /// <summary>Name that the room's maker has given it, or else the name of its rule.</summary>
    public static string GetString_RoomName(PvpRoomDetailInfo detail) =>
        detail.roomName is { Length: > 0 } name ? Markup.Escape(name) : Tables.pvRuleData.Find(detail.any_master_id)?.jpName ?? "";

    public static string GetString_RoomJoinMember(int max, int current) => $"{Text(PvRoomDetailUI1)}:{current}/{max}";

    public static string GetString_RoomJoinMember(PvpRoomInfo room) => GetString_RoomJoinMember(CapacityOf(room.rule, room.maximum_join), room.current_join);

    public static string GetString_RoomJoinMember(PvpRoomDetailInfo detail) =>
        GetString_RoomJoinMember(CapacityOf(detail.rule, detail.maximum_join), detail.playerInfoS?.Length ?? 0);

    /// <summary>Text with the time until the battle begins, or until it ends.</summary>
    public static string GetString_RoomTimer(int time, bool inWait)
    {
        var span = TimeSpan.FromSeconds(time);
        var (colour, label) = inWait ? ("#ffff00", PvRoomSearchUI53) : ("#00ff00", PvRoomSearchUI54);
        return $"<color={colour}>{Text(label)}</color>\n{span.Hours:00}:{span.Minutes:00}:{span.Seconds:00}";
    }

    /// <summary>
    /// Number of players that a room can hold. Rooms of guilds only state the number for each guild, so the total comes from a constant.
    /// </summary>
    internal static int CapacityOf(FieldVsRule rule, int maximum) => rule.IsGvG() ? PvCreateUtility.GVG_MAX_ENTRY : maximum;

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}

public static class PvpExtension
{
    /// <summary>Whether the player's team has room for another player.</summary>
    public static bool isPvpRoomJoinable(this PvpRoomDetailInfo detail)
    {
        if (detail.rule.IsGvG())
            return true;
        if ((TeamType)detail.TeamType == TeamType.FREE)
            return (detail.playerInfoS?.Length ?? 0) < detail.maximum_join;
        var first = detail.team1_search_no;
        var second = detail.team2_search_no;
        var own = detail.search_no;
        if (own == first)
            return detail.isPvpTeamJoinable(1);
        return own == second ? detail.isPvpTeamJoinable(2) : first == 0 || second == 0;
    }

    public static bool isPvpTeamJoinable(this PvpRoomDetailInfo detail, int search_team) =>
        (detail.playerInfoS ?? []).Count(player => (int)player.team_type == search_team) < detail.maximum_join / 2;
}
