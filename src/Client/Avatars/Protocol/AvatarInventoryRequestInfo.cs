namespace AvatarGarage;

/// <summary>A number of items from one stack.</summary>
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
