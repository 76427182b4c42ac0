public partial class CommonApi
{
    public static TaskHandle PvPvEBattleRoyalRoomEntryStart(Action<PvPvEBattleRoyalEventRoomEntryResponse> callback) =>
        NetManager.inst.ExchangePacket(callback, new PvPvEBattleRoyalEventRoomEntryRequest());

    /// <summary>At which place the player came in, when he was out.</summary>
    public static TaskHandle PvPvEBattleRoyalGetResultStart(Action<PvPvEBattleRoyalEventGetResultResponse> callback) =>
        NetManager.inst.ExchangePacket(callback, new PvPvEBattleRoyalEventGetResultRequest());

    /// <summary>Where one is safe now.</summary>
    public static TaskHandle PvPvEBattleRoyalGetDamageIgnoreAreaInfoStart(Action<PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoResponse> callback) =>
        NetManager.inst.ExchangePacket(callback, new PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoRequest());
}
