/// <summary>Hands in items for a quest to which all players of the game world contribute.</summary>
public sealed class QuestWorldItemSendRequest : RequestPacket
{
    public int quest_id;
    public QuestUtilInfo.WorldItemSendInfo[]? sendInfo = [];

    public QuestWorldItemSendRequest(int quest_id, QuestUtilInfo.WorldItemSendInfo?[] sendInfo)
    {
        this.quest_id = quest_id;
        this.sendInfo = [.. sendInfo.OfType<QuestUtilInfo.WorldItemSendInfo>().Where(item => item is { uniqueID: >= 1, itemCount: >= 1 })];
    }

    public override void Body(Codec c)
    {
        c.I32(ref quest_id);
        c.List32(ref sendInfo, (c, ref item) =>
        {
            c.I64(ref item.uniqueID);
            c.I32(ref item.itemCount);
            c.Bool(ref item.isGarage);
        });
    }
}

public sealed class QuestWorldItemSendResponse : ResultResponsePacket;
