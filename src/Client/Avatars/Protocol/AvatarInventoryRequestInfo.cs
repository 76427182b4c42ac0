namespace AvatarGarage;

/// <summary>Items to move: a stack, and the number of items to take from it.</summary>
public struct AvatarInventoryRequestInfo
{
    public long item_uid;
    public int move_count;

    internal void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.I32(ref move_count);
    }
}
