/// <summary>Changes the character's name in exchange for an item.</summary>
public sealed class ChangeNameByItemRequest(long item_uid, string new_name) : RequestPacket
{
    public long item_uid = item_uid;
    public string? new_name = new_name;

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.Str16(ref new_name);
    }
}

public sealed class ChangeNameByItemResponse : ChangeNameResponsePacket;
