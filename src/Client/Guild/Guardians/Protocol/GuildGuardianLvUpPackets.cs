/// <summary>Base class of requests about a single guardian.</summary>
public abstract class GuildGuardianUidRequest(long uid) : RequestPacket
{
    public long uid = uid;

    public sealed override void Body(Codec c) => c.I64(ref uid);
}

/// <summary>Raises a guardian by one level.</summary>
public sealed class GuildGuardianLvUpRequest(long uid) : GuildGuardianUidRequest(uid);

public sealed class GuildGuardianLvUpResponse : ResultResponsePacket;

/// <summary>Appoints a guardian to represent the guild.</summary>
public sealed class GuildGuardianChangeRequest(long uid) : GuildGuardianUidRequest(uid);

public sealed class GuildGuardianChangeResponse : ResultResponsePacket;

/// <summary>Releases a guardian for good.</summary>
public sealed class GuildGuardianReleaseRequest(long uid) : GuildGuardianUidRequest(uid);

public sealed class GuildGuardianReleaseResponse : ResultResponsePacket;

/// <summary>Revives a guardian during a siege. The object ID identifies the guardian among the objects of the fort.</summary>
public sealed class GuildGuardianRebirthRequest(long uid, int obj_id) : RequestPacket
{
    public long uid = uid;
    public int obj_id = obj_id;

    public override void Body(Codec c)
    {
        c.I64(ref uid);
        c.I32(ref obj_id);
    }
}

public sealed class GuildGuardianRebirthResponse : ResultResponsePacket;
