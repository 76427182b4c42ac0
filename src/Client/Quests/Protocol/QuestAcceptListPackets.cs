/// <summary>
/// Requests the player's accepted quests and transfers the reply, whose lists follow each other in
/// a fixed order. The quests come first, then the reserve counts of world quests, then the raids.
/// The last two lists only complete earlier ones: RaidJoins puts its numbers into raidInfos, and
/// RaidProgress puts its values into acceptInfos, so both need those arrays to be filled already.
/// </summary>
public sealed class QuestAcceptListRequest : EmptyRequestPacket;

/// <summary>Accepted quests of the player's own character.</summary>
public sealed class QuestAcceptListResponse : ResponsePacket
{
    public ServerApiResult result;
    public QuestAcceptInfo[]? acceptInfos = [];
    public QuestWorldCollectInfo[]? worldCollectInfos = [];
    public QuestRaidInfo[]? raidInfos = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List16(ref acceptInfos, Accepted);
        // The reply may end here or after a later list. Lists that are not reached keep their
        // empty arrays.
        if (!c.More())
            return;
        c.List16(ref worldCollectInfos, (c, ref info) =>
        {
            c.I32(ref info.questId);
            c.I32(ref info.acceptReserveCount);
        });
        if (!c.More())
            return;
        c.List16(ref raidInfos, (c, ref info) =>
        {
            c.I32(ref info.questId);
            c.Bool(ref info.isForceStarted);
        });
        if (c.More())
            RaidJoins(c, raidInfos);
        if (c.More())
            RaidProgress(c, acceptInfos);
    }

    /// <summary>
    /// The order of the calls is the order of the data. raidProgress is not among them, because it
    /// follows in a list of its own.
    /// </summary>
    static void Accepted(Codec c, ref QuestAcceptInfo info)
    {
        c.I32(ref info.questId);
        c.I32(ref info.defeatCount1);
        c.I32(ref info.defeatCount2);
        c.I32(ref info.defeatCount3);
        c.UnixMs(ref info.endDate);
        c.Bool(ref info.isWaitReport);
        c.I32(ref info.worldCollectCount1);
        c.I32(ref info.worldCollectCount2);
        c.I32(ref info.worldCollectCount3);
        c.Bool(ref info.isWorldCollectClear);
        c.Bool(ref info.isReserveAccept);
    }

    // Each record contains the ID of its quest, because the list leaves out raids without players.
    static void RaidJoins(Codec c, QuestRaidInfo[] raids)
    {
        var joins = raids.Select(raid => (raid.questId, raid.raidJoinNum)).ToArray();
        c.List16(ref joins, (c, ref join) =>
        {
            c.I32(ref join.questId);
            c.I32(ref join.raidJoinNum);
        });
        // Only reading brings new numbers; when writing, they came from the raids themselves.
        if (!c.Reading)
            return;
        foreach (var (questId, number) in joins)
        {
            var at = Array.FindIndex(raids, raid => raid.questId == questId);
            // A raid without a record keeps its number, and a record without a raid is skipped.
            if (at >= 0)
                raids[at].raidJoinNum = number;
        }
    }

    static void RaidProgress(Codec c, QuestAcceptInfo[] quests)
    {
        // These values carry no quest ID: the first belongs to the first accepted quest, and so
        // on.
        var progress = quests.Select(quest => quest.raidProgress).ToArray();
        c.List16(ref progress, (c, ref value) => c.I32(ref value));
        // The list may be shorter or longer than the quests, so only the common part is copied.
        for (var i = 0; i < Math.Min(progress.Length, quests.Length); i++)
            quests[i].raidProgress = progress[i];
    }
}

public struct QuestWorldCollectInfo
{
    public int questId;
    public int acceptReserveCount;
}

public struct QuestRaidInfo
{
    public int questId;
    public bool isForceStarted;
    public int raidJoinNum;
}
