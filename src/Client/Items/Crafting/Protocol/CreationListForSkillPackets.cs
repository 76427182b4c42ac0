/// <summary>Crafts an item several times with a skill. All crafts use the same list of materials.</summary>
public sealed class CreationListForSkillRequest(int create_count, int recipe_no, long[] cost_item_uidS) : RequestPacket
{
    public int create_count = create_count;
    public int recipe_no = recipe_no;
    public long[]? cost_item_uidS = cost_item_uidS;
    public bool ignore_lock;

    public override void Body(Codec c)
    {
        c.I32(ref create_count);
        c.I32(ref recipe_no);
        c.List8(ref cost_item_uidS, (c, ref uid) => c.I64(ref uid));
        c.Bool(ref ignore_lock);
    }
}

public sealed class CreationListForSkillResponsePacket : CreationListResponse;
