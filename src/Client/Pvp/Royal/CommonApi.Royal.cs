using System.Collections;

public partial class CommonApi
{
    public static TaskHandle PvPvEBattleRoyalRoomEntryStart(Action<PvPvEBattleRoyalEventRoomEntryResponse> callback) =>
        // Handle the response before any further messages, because the next one may already move the player to another map.
        NetManager.inst.ExchangePacketWithTrap(callback, new PvPvEBattleRoyalEventRoomEntryRequest());

    /// <summary>Requests the player's final position after a defeat.</summary>
    public static TaskHandle PvPvEBattleRoyalGetResultStart(Action<PvPvEBattleRoyalEventGetResultResponse> callback) =>
        NetManager.inst.ExchangePacket(callback, new PvPvEBattleRoyalEventGetResultRequest());

    /// <summary>Requests the area in which players take no damage.</summary>
    public static TaskHandle PvPvEBattleRoyalGetDamageIgnoreAreaInfoStart(Action<PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoResponse> callback) =>
        NetManager.inst.ExchangePacket(callback, new PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoRequest());

    /// <summary>Requests the battle royales that can be watched.</summary>
    public static TaskHandle PvPvEBattleRoyalListForInspectStart(Action<PvpRoomInfo[]> callback)
    {
        return CoroutineManager.Shared.StartTask(Fetch());

        IEnumerator Fetch()
        {
            List<PvpRoomInfo> found = [];
            foreach (var mode in (PvpRoomMode[])[PvpRoomMode.PvPvEBattleRoyal, PvpRoomMode.PvPvEGuildBattleRoyal])
            {
                yield return NetManager.inst.ExchangePacket<PvpListRoomResponsePacket>(reply => found.AddRange(reply.infoS ?? []),
                    new PvpListRequest(true, 0, mode, PvRuleElement.TeamType.FREE, 0, false, LeagueUtilBase.EntryRule.Invalid, LeagueUtilBase.EntryRule.Invalid));
            }
            callback([.. found]);
        }
    }
}
