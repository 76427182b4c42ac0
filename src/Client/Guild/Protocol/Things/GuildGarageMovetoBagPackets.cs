/// <summary>Takes items out of the guild's storage; a negative amount puts items into it.</summary>
public sealed class GuildGarageMovetoBagRequest(long item_uid, int amount) : RequestPacket
{
    public long item_uid = item_uid;
    public int amount = amount;

    public override void Body(Codec c)
    {
        c.Skip(4);
        c.I64(ref item_uid);
        c.I32(ref amount);
    }
}

public sealed class GuildGarageMovetoBagRespons : ResultResponsePacket;
