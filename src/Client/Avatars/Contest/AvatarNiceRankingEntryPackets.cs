/// <summary>Enters the current costume contest with the character's current appearance.</summary>
public sealed class AvatarNiceRankingEntryRequest : EmptyRequestPacket;

public sealed class AvatarNiceRankingEntryResponse : ResponsePacket
{
    public ServerApiResult result;
    public int rankingId, entryNo;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (c.More())
            c.I32(ref rankingId);
        if (c.More())
            c.I32(ref entryNo);
    }
}
