public sealed class WorldRegionChatCoolTimeRequestPacket : EmptyRequestPacket;

/// <summary>How long the player has to wait before it may speak to the whole world again.</summary>
public sealed class WorldRegionChatCoolTimeResponsePacket : ResponsePacket
{
    public int remainigCoolTime;

    public override void Body(Codec c) => c.I32(ref remainigCoolTime);
}

/// <summary>A line to the whole world was not taken.</summary>
public sealed class WorldRegionChatErrorResponsePacket : ResultResponsePacket;
