public sealed class QuestClearListRequest : EmptyRequestPacket;

/// <summary>Finished and reported quests of the player's own character.</summary>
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
