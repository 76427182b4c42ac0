/// <summary>Requests the guardians of the player's guild.</summary>
public sealed class GuildGuardianGetInfoRequest : EmptyRequestPacket;

/// <summary>Requests the guardians of an alliance.</summary>
public sealed class GuildGuardianGetInfoLAlliRequest(int alliance_no) : RequestPacket
{
    public int alliance_no = alliance_no;

    public override void Body(Codec c) => c.I32(ref alliance_no);
}

/// <summary>Requests the appointed guardians of all guilds in the player's alliance.</summary>
public sealed class GuildGuardianGetInfoLAllAllianceRequest : EmptyRequestPacket;

public class GuildGuardianGetInfoResponse : ResponsePacket
{
    public GuardianData[]? infoS = [];

    protected virtual bool HasStatusTexts => true;

    public sealed override void Body(Codec c)
    {
        c.List32(ref infoS, GuardianData.Body);
        if (HasStatusTexts && c.More())
            c.Each(infoS, (c, ref guardian) => c.Str16(ref guardian.status_text));
        if (c.More())
            c.Each(infoS, (c, ref guardian) => c.I64(ref guardian.exp));
    }
}

public sealed class GuildGuardianGetInfoLAlliResponse : GuildGuardianGetInfoResponse;

public sealed class GuildGuardianGetInfoLAllAllianceResponse : GuildGuardianGetInfoResponse
{
    protected override bool HasStatusTexts => false;
}

/// <summary>A guild's guardian, with the status points that were spent on it.</summary>
public struct GuardianData
{
    public long uid;
    public int mob_no;
    public string? name;
    public int lock_flg, taking_state;
    public int mhp, atk, matk, def, mdef, cri;
    public long exp;
    public string? status_text;

    internal static void Body(Codec c, ref GuardianData guardian)
    {
        c.I64(ref guardian.uid);
        c.I32(ref guardian.mob_no);
        c.Str8(ref guardian.name);
        c.I32(ref guardian.lock_flg);
        c.I32(ref guardian.taking_state);
        c.I32(ref guardian.mhp);
        c.I32(ref guardian.atk);
        c.I32(ref guardian.matk);
        c.I32(ref guardian.def);
        c.I32(ref guardian.mdef);
        c.I32(ref guardian.cri);
    }
}
