using Equip;
using Bag = InventoryListResponsePacket.Bag;
using TeamType = PvRuleElement.TeamType;

/// <summary>Which rooms a player sees and may enter, and what the windows of rooms say and ask.</summary>
public static partial class PvEntryUtility
{
    /// <summary>Of which rooms the list tells.</summary>
    public enum RoomCategory { All, Free, Party, Guild, Team_Death_Match }

    /// <summary>A room as the list knows it, with all that was told about it since.</summary>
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

    /// <summary>Whether a room lets in nobody but those who are looked for.</summary>
    public static bool CheckRoomLevelRange(PvpRoomDetailInfo detail, int min, int max) => detail.limit_lv_min >= min && detail.limit_lv_max <= max;

    /// <summary>Whether the rule is offered in the player's language.</summary>
    public static bool CheckLocale(PvpRoomDetailInfo detail) => Tables.pvRuleData.Find(detail.any_master_id) is { } rule && rule.isPermitLocale();

    /// <summary>Whether the own player may take a place.</summary>
    public static bool CheckAccept(PvpRoomDetailInfo detail, EquipListResponsePacket? equipList, IEnumerable<Bag> inventory)
    {
        if ((TeamType)detail.TeamType == TeamType.GUILD && Own.guildNo < 1
            || detail.rule.IsGvG() && (detail.playerInfoS?.Length ?? 0) >= PvCreateUtility.GVG_MAX_ENTRY
            || (TeamType)detail.TeamType == TeamType.PARTY && PartyManager.inst?.IsPartyAffiliation() is not true
            || !detail.rule.IsGvG() && !detail.isPvpRoomJoinable())
            return false;
        var status = Own.playerStatus;
        return status.level >= detail.limit_lv_min && status.level <= detail.limit_lv_max
            && status.playerRank >= detail.limitPlayerRankMin && status.playerRank <= detail.limitPlayerRankMax
            && CheckEquip(detail, equipList, inventory);
    }

    /// <summary>Whether the own player wears nothing that the room does not allow.</summary>
    public static bool CheckEquip(PvpRoomDetailInfo detail, EquipListResponsePacket? equipList, IEnumerable<Bag> inventory)
    {
        var allowed = detail.autoMakePvPRoomID > 0 ? Tables.pvPRoomAutoMakeData.Find(detail.autoMakePvPRoomID)?.entryApproveEquipItemNos
            : Tables.pvRuleData.Find(detail.any_master_id)?.entryApproveEquipItemNos;
        return allowed is not { Length: > 0 } || equipList is not null && EquipUpgradeUtil.CheckEquip(equipList, inventory, allowed);
    }

    /// <summary>Whether one can join without a question.</summary>
    public static bool QuickInJudge(FullRoomInfo room)
    {
        var (info, detail, level) = (room.roomInfo, room.detailInfo, Own.playerStatus.level);
        return !(info.teamType == TeamType.GUILD && Own.guildName.Length == 0)
            && info is { waitTime_sec: <= 0, has_password: false } && info.current_join < info.maximum_join
            && level >= detail.limit_lv_min && level <= detail.limit_lv_max && CheckLocale(detail);
    }
}

public static class PvpExtension
{
    /// <summary>Whether there is a free place on the side to which the own player belongs.</summary>
    public static bool isPvpRoomJoinable(this PvpRoomDetailInfo detail)
    {
        if (detail.rule.IsGvG())
            return true;
        if ((TeamType)detail.TeamType == TeamType.FREE)
            return (detail.playerInfoS?.Length ?? 0) < detail.maximum_join;
        var (first, second, own) = (detail.team1_search_no, detail.team2_search_no, detail.search_no);
        if (own == first)
            return detail.isPvpTeamJoinable(1);
        return own == second ? detail.isPvpTeamJoinable(2) : first == 0 || second == 0;
    }

    public static bool isPvpTeamJoinable(this PvpRoomDetailInfo detail, int search_team) =>
        (detail.playerInfoS ?? []).Count(player => (int)player.team_type == search_team) < detail.maximum_join / 2;
}
