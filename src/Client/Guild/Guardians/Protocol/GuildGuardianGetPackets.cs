/// <summary>Summons a guardian for which all is delivered.</summary>
public sealed class GuildGuardianGetRequest(int guardian_no) : RequestPacket
{
    public int guardian_no = guardian_no;

    public override void Body(Codec c) => c.I32(ref guardian_no);
}

public sealed class GuildGuardianGetResponse : ResponsePacket
{
    public GuardianGetData Info;

    public override void Body(Codec c)
    {
        c.I32(ref Info.mob_no);
        c.Bool(ref Info.first);
    }
}

/// <summary>Who came; monster 0 for nobody.</summary>
public struct GuardianGetData
{
    public int mob_no;

    /// <summary>The guild has had none of its kind before.</summary>
    public bool first;
}
