using System.Runtime.CompilerServices;

/// <summary>Requests the short name of the game world to which the character belongs.</summary>
public sealed class WorldTagStringRequest : EmptyRequestPacket;

public sealed class WorldTagStringRespons : ResponsePacket
{
    public ServerApiResult result;
    public string tag = "";

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.Str16(ref tag);
    }
}

public partial class CommonApi
{
    public static TaskHandle GetWorldTagStringStart(Action<string> dst) =>
        NetManager.inst.ExchangePacket<WorldTagStringRespons>(reply => dst(reply.tag), new WorldTagStringRequest());
}

static class WorldTagPackets
{
    [ModuleInitializer]
    internal static void Register() => PacketRegistry.Add<WorldTagStringRequest, WorldTagStringRespons>(PacketType.PACKET_TYPE_WORLD_TAG_STRING);
}
