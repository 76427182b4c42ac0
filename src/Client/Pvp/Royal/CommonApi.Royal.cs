using System.Collections;

public partial class CommonApi
{
    public static TaskHandle PvPvEBattleRoyalRoomEntryStart(Action<PvPvEBattleRoyalEventRoomEntryResponse> callback) =>
        // The same frame may carry the player off.
        NetManager.inst.ExchangePacketWithTrap(callback, new PvPvEBattleRoyalEventRoomEntryRequest());

    /// <summary>At which place the player came in, when he was out.</summary>
    public static TaskHandle PvPvEBattleRoyalGetResultStart(Action<PvPvEBattleRoyalEventGetResultResponse> callback) =>
        NetManager.inst.ExchangePacket(callback, new PvPvEBattleRoyalEventGetResultRequest());

    /// <summary>Where one is safe now.</summary>
    public static TaskHandle PvPvEBattleRoyalGetDamageIgnoreAreaInfoStart(Action<PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoResponse> callback) =>
        NetManager.inst.ExchangePacket(callback, new PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoRequest());

    /// <summary>The battles at which one can look on.</summary>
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
