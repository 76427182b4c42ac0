using System.Runtime.CompilerServices;

public sealed class ServerDebugRequestPacket : EmptyRequestPacket;

/// <summary>The version that the server calls itself.</summary>
public sealed class ServerDebugResponsePacket : ResponsePacket
{
    public string? serverVersion = "";

    public override void Body(Codec c) => c.Str8(ref serverVersion);

    [ModuleInitializer]
    internal static void Register() => PacketRegistry.Add<ServerDebugRequestPacket, ServerDebugResponsePacket>(PacketType.PACKET_TYPE_GET_SERVER_VERSION);
}
