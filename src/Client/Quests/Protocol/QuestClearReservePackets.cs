/// <summary>Asks the server to report a quest automatically as soon as it is fulfilled.</summary>
public sealed class QuestClearReserveRequest(int quest_id) : RequestPacket
{
    public int quest_id = quest_id;

    public override void Body(Codec c) => c.I32(ref quest_id);
}

public sealed class QuestClearReserveResponse : ResultResponsePacket;
