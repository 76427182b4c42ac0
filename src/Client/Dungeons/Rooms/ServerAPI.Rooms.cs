using static LeagueUtilBase;
using static PvRuleElement.TeamType;

namespace Morvik;

// Requests for rooms in which quests, dungeons and battles are played.
public static partial class ServerAPI
{
    const int AnyRoom = 0, OwnPartyToo = 2;

    public static TaskHandle InstanceRoomSearch(Action<PvpListRoomResponsePacket> dest, bool isInspection, int organizeType, PvpRoomMode roomMode,
        PvRuleElement.TeamType teamType, int tournamentNo, bool isCountMode, EntryRule entryRule1, EntryRule entryRule2) =>
        netManager.ExchangePacket(dest, new PvpListRequest(isInspection, organizeType, roomMode, teamType, tournamentNo, isCountMode, entryRule1, entryRule2));

    public static TaskHandle InstanceRoomDetail(Action<PvpRoomDetailResponsePacket> dest, long roomUid) =>
        netManager.ExchangePacketWithTrap(dest, new PvpRoomDetailRequest(roomUid), reply => roomUid == 0 || reply.info is null || reply.info.Value.room_uid == roomUid);

    public static TaskHandle InstanceRoomCreate(Action<PvpMakeRoomResponsePacket> dest, PvpMakeRoomRequest room) => netManager.ExchangePacket(dest, room);

    public static TaskHandle QuestSpecialDefeatRoomList(Action<PvpListRoomResponsePacket> dest, bool includeParty) =>
        Rooms(dest, PvpRoomMode.MapQuest, includeParty ? OwnPartyToo : AnyRoom);

    public static TaskHandle QuestRaidRoomList(Action<PvpListRoomResponsePacket> dest) => Rooms(dest, PvpRoomMode.WorldBossQuest);
    public static TaskHandle ChallengeDungeonRoomSearch(Action<PvpListRoomResponsePacket> dest) => Rooms(dest, PvpRoomMode.Challenge);
    public static TaskHandle TechnicalDungeonRoomSearch(Action<PvpListRoomResponsePacket> dest) => Rooms(dest, PvpRoomMode.TechnicalBattle);
    public static TaskHandle DefenseDungeonRoomSearch(Action<PvpListRoomResponsePacket> dest) => Rooms(dest, PvpRoomMode.Defense);

    /// <summary>Requests the battle royale event that currently has open rooms.</summary>
    public static TaskHandle PvPvEBattleRoyalGetSearchRoomInfo(Action<PvPvEBattleRoyalEventGetSearchRoomInfoResponse> dest) =>
        netManager.ExchangePacket(dest, new PvPvEBattleRoyalEventGetSearchRoomInfoRequest());

    static TaskHandle Rooms(Action<PvpListRoomResponsePacket> dest, PvpRoomMode mode, int organizeType = AnyRoom) =>
        InstanceRoomSearch(dest, false, organizeType, mode, SEACH_INVALID, 0, false, EntryRule.Invalid, EntryRule.Invalid);
}
