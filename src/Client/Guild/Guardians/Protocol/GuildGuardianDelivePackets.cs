/// <summary>Hands in an item that is needed to summon a guardian.</summary>
public sealed class GuildGuardianDeliveRequest(int item_no, int amout, int guardian_no) : RequestPacket
{
    public int item_no = item_no;
    public int amout = amout;
    public int guardian_no = guardian_no;

    public override void Body(Codec c)
    {
        c.I32(ref item_no);
        c.I32(ref amout);
        c.I32(ref guardian_no);
    }
}

public sealed class GuildGuardianDeliveResponse : ResultResponsePacket;

/// <summary>Hands in items that are needed to summon a guardian, taken from the given stacks.</summary>
public sealed class GuildGuardianDeliveUIDRequest(int guardianNo, AmountStackInfo[]? costItemS) : RequestPacket
{
    public int guardianNo = guardianNo;
    public AmountStackInfo[]? costItemS = costItemS;

    public override void Body(Codec c)
    {
        c.I32(ref guardianNo);
        c.List32(ref costItemS, (c, ref pile) =>
        {
            c.I64(ref pile.item_uid);
            c.I16(ref pile.item_amount);
        });
    }
}

public sealed class GuildGuardianDeliveUIDResponse : ResultResponsePacket;

/// <summary>Requests the items that members have handed in to summon new guardians.</summary>
public sealed class GuildGuardianGetDeliveRequest : EmptyRequestPacket;

public sealed class GuildGuardianGetDeliveResponse : ResponsePacket
{
    public GuardianDeliveData[]? infoS = [];

    public override void Body(Codec c) => c.List32(ref infoS, (c, ref delivery) =>
    {
        c.I32(ref delivery.item_no);
        c.I32(ref delivery.amout);
        c.I32(ref delivery.guardian);
    });
}

public struct GuardianDeliveData
{
    public int item_no, amout;

    /// <summary>ID of the guardian for which the items were handed in.</summary>
    public int guardian;
}
