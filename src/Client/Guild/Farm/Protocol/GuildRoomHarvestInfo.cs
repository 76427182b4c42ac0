/// <summary>An item harvested from a farm plot, and its quantity.</summary>
public struct GuildRoomHarvestInfo
{
    public int harvest_index, item_id, item_count;

    public override readonly string ToString() => $"harvest_index{harvest_index} item_id:{item_id} item_count:{item_count}";

    internal static void Body(Codec c, ref GuildRoomHarvestInfo info)
    {
        c.I32(ref info.harvest_index);
        c.I32(ref info.item_id);
        c.I32(ref info.item_count);
    }
}
