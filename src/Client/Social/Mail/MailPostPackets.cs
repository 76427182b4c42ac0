/// <summary>Sends a letter to one player, optionally with an item from the bag.</summary>
public sealed class MailPostRequest : RequestPacket
{
    public MailGroup group;
    public int tgt_no;
    public string? title, message;
    public long item_uid;
    public int item_count;

    public override void Body(Codec c)
    {
        c.U8(ref group);
        c.I32(ref tgt_no);
        c.Str8(ref title);
        c.Str16(ref message);
        c.I64(ref item_uid);
        c.I16(ref item_count);
    }
}

public sealed class MailPostResponse : ResultResponsePacket;

/// <summary>Sends the same letter to several friends.</summary>
public sealed class FriendMailMultiPostRequestPacket : RequestPacket
{
    public int[]? send_to_character;
    public string? title, message;

    public override void Body(Codec c)
    {
        c.List8(ref send_to_character, (c, ref no) => c.I32(ref no));
        c.Str8(ref title);
        c.Str16(ref message);
    }
}

public sealed class FriendMailMultiPostResponsePacket : ResultResponsePacket;
