public sealed class AccountDailyCharacterDeleteCountRequestPacket : EmptyRequestPacket;

/// <summary>Number of characters that were deleted today, and number of characters that can still be deleted without a ticket.</summary>
public sealed class AccountDailyCharacterDeleteCountResponsePacket : ResponsePacket
{
    const int Unlimited = 999;

    public int count;
    public int remain_count;

    public override void Body(Codec c)
    {
        c.I32(ref count);
        if (c.More())
            c.I32(ref remain_count);
        if (remain_count < 0)
            remain_count = Unlimited;
    }
}
