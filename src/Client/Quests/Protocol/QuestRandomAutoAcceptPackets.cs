/// <summary>Lets the server choose and accept a random quest that follows after the given one.</summary>
public sealed class QuestRandomAutoAcceptRequest(int trigger_quest_id, bool cache_update) : RequestPacket
{
    public int trigger_quest_id = trigger_quest_id;
    public bool cache_update = cache_update;

    public override void Body(Codec c)
    {
        c.I32(ref trigger_quest_id);
        c.Bool(ref cache_update);
    }
}

public sealed class QuestRandomAutoAcceptResponse : ResponsePacket
{
    public ServerApiResult result;
    public int[]? acceptQuestIdS = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List32(ref acceptQuestIdS, (c, ref value) => c.I32(ref value));
    }
}
