public sealed class WorldRegionChatCoolTimeRequestPacket : EmptyRequestPacket;

/// <summary>Seconds until the player may write in the world channel again.</summary>
public sealed class WorldRegionChatCoolTimeResponsePacket : ResponsePacket
{
    public int remainigCoolTime;

    public override void Body(Codec c) => c.I32(ref remainigCoolTime);
}

/// <summary>Reports that the server has refused a line for the world channel.</summary>
public sealed class WorldRegionChatErrorResponsePacket : ResultResponsePacket;
