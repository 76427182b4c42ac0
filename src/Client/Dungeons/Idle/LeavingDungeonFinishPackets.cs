/// <summary>
/// Claims the rewards of an idle run: the request names the dungeon, the response brings the
/// result, items and experience, and each Body fixes the field order in the packet.
/// </summary>
public sealed class LeavingDungeonFinishRequestPacket(int dungeon_id) : RequestPacket
{
    public int dungeon_id = dungeon_id;

    public override void Body(Codec c) => c.I32(ref dungeon_id);
}

/// <summary>Rewards of a finished idle run ("While you sleep").</summary>
public sealed class LeavingDungeonFinishResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public RewardItem[]? items = [];
    public int reward_exp;

    public struct RewardItem
    {
        public int item_no, item_amount;
    }

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List32(ref items, (c, ref item) =>
        {
            c.I32(ref item.item_no);
            // An int in memory, but the packet has only 16 bits for it.
            c.I16(ref item.item_amount);
        });
        c.I32(ref reward_exp);
    }
}
