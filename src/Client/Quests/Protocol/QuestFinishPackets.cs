/// <summary>Reports a fulfilled quest to the server, and requests its rewards.</summary>
public sealed class QuestFinishRequest(int quest_id, long[] finishItemSelect, bool useOpenItem, int campaign_id) : RequestPacket
{
    /// <summary>
    /// Size in bytes of what follows the list: 1 for useOpenItem and 4 for campaign_id. It must
    /// change with the fields written after the list.
    /// </summary>
    const int Behind = 5;

    public int quest_id = quest_id;
    public List<long>? finishItemSelect = [.. finishItemSelect];
    public bool useOpenItem = useOpenItem;
    public int campaign_id = campaign_id;

    public override void Body(Codec c)
    {
        c.I32(ref quest_id);
        c.Rest(ref finishItemSelect, (c, ref item) => c.I64(ref item), Behind);
        c.Bool(ref useOpenItem);
        c.I32(ref campaign_id);
    }
}

public sealed class QuestFinishResponse : ResponsePacket
{
    public ServerApiResult result;
    public QuestRewardInfo rewardInfo;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        // When writing, the result decides whether a reward follows. When reading, the next call
        // replaces this value with the flag received.
        var hasReward = result == ServerApiResult.GAMEAPIRESULT_OK;
        c.Bool(ref hasReward);
        if (hasReward)
            rewardInfo.Body(c);
    }
}
