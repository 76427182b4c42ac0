/// <summary>Amount of a building material in the guild's stock.</summary>
public struct GuildRoomMaterialInfo
{
    public int item_id, item_count;

    public override readonly string ToString() => $"item_id{item_id} item_count:{item_count}";

    internal static void Body(Codec c, ref GuildRoomMaterialInfo info)
    {
        c.I32(ref info.item_id);
        c.I32(ref info.item_count);
    }
}
