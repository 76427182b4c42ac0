using System.Runtime.CompilerServices;

public sealed class ServerDebugRequestPacket : EmptyRequestPacket;

/// <summary>Response with the version of the server.</summary>
public sealed class ServerDebugResponsePacket : ResponsePacket
{
    public string? serverVersion = "";

    public override void Body(Codec c) => c.Str8(ref serverVersion);

    [ModuleInitializer]
    internal static void Register() => PacketRegistry.Add<ServerDebugRequestPacket, ServerDebugResponsePacket>(PacketType.PACKET_TYPE_GET_SERVER_VERSION);
}
