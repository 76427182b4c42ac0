using System.Collections;

public partial class CommonApi
{
    public static TaskHandle PvPvEBattleRoyalRoomEntryStart(Action<PvPvEBattleRoyalEventRoomEntryResponse> callback) =>
        // The response is caught early, since the player may be moved to another field in the same frame.
        NetManager.inst.ExchangePacketWithTrap(callback, new PvPvEBattleRoyalEventRoomEntryRequest());

    /// <summary>Gets the final place of the player, once defeated.</summary>
    public static TaskHandle PvPvEBattleRoyalGetResultStart(Action<PvPvEBattleRoyalEventGetResultResponse> callback) =>
        NetManager.inst.ExchangePacket(callback, new PvPvEBattleRoyalEventGetResultRequest());

    /// <summary>Gets the area in which players take no damage.</summary>
    public static TaskHandle PvPvEBattleRoyalGetDamageIgnoreAreaInfoStart(Action<PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoResponse> callback) =>
        NetManager.inst.ExchangePacket(callback, new PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoRequest());

    /// <summary>Gets the battles of all against all that can be watched.</summary>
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
