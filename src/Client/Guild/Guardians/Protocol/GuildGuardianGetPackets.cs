/// <summary>Summons a guardian for which all required items have been handed in.</summary>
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

/// <summary>The summoned guardian; its monster ID is 0 if there is none.</summary>
public struct GuardianGetData
{
    public int mob_no;

    /// <summary>Whether this is the guild's first guardian of its kind.</summary>
    public bool first;
}
