public partial class CommonApi
{
    /// <summary>Tells that the player has talked to somebody.</summary>
    public static TaskHandle AchieveNpcTalkEventStart(Action<ServerApiResult>? dst, int npc_id) =>
        NetManager.inst.ExchangePacket<AchieveEventResponsePacket>(reply => dst?.Invoke(reply.result), new AchieveEventRequest(AchieveEvent.NPC_TALK, npc_id));
}
