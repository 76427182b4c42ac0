public sealed class QuestClearListRequest : EmptyRequestPacket;

/// <summary>Quests that the player's own character has completed and reported.</summary>
public sealed class QuestClearListResponse : ResponsePacket
{
    public ServerApiResult result;
    public QuestClearInfo[]? infoS = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List16(ref infoS, (c, ref info) => c.I32(ref info.questId));
    }
}

public struct QuestClearInfo
{
    public int questId;
}
