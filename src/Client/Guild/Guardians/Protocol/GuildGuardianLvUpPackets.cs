/// <summary>Asks for something that is done with one guardian.</summary>
public abstract class GuildGuardianUidRequest(long uid) : RequestPacket
{
    public long uid = uid;

    public sealed override void Body(Codec c) => c.I64(ref uid);
}

/// <summary>Raises it by a level.</summary>
public sealed class GuildGuardianLvUpRequest(long uid) : GuildGuardianUidRequest(uid);

public sealed class GuildGuardianLvUpResponse : ResultResponsePacket;

/// <summary>Lets it stand for the guild.</summary>
public sealed class GuildGuardianChangeRequest(long uid) : GuildGuardianUidRequest(uid);

public sealed class GuildGuardianChangeResponse : ResultResponsePacket;

/// <summary>Lets it go.</summary>
public sealed class GuildGuardianReleaseRequest(long uid) : GuildGuardianUidRequest(uid);

public sealed class GuildGuardianReleaseResponse : ResultResponsePacket;

/// <summary>Brings it back in a siege, as that object.</summary>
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
