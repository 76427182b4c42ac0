/*
 * Defines the requests for push messages and their answers. CommonApi fills the fields of a
 * request and hands it to NetManager.ExchangePacket. Body passes these fields to the codec by
 * reference, one after another, so the order and width of the calls are the format of the packet.
 * A module initializer pairs each request with its answer and its packet type.
 */
using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Tells the game server whether the player wants push messages, and to which device.</summary>
public sealed class PushNotificationSetupRequestPacket : RequestPacket
{
    public short osType = 2;
    public short recvMode = 1;
    public string deviceToken = "";

    public override void Body(Codec c)
    {
        // The order is osType, recvMode, token; swapping the two 16-bit values would still fit the
        // format but change their meaning.
        c.I16(ref osType);
        c.I16(ref recvMode);
        c.Str16(ref deviceToken);
    }
}

/// <summary>Sends a push message to some friends.</summary>
public sealed class PushNotificationMessageRequestPacket : RequestPacket
{
    public string message = "";
    public int[]? characterIds;
    public string title = "";

    public override void Body(Codec c)
    {
        c.Str16(ref message);
        // The lambda codes a single id as a 32-bit integer, and List32 uses it for the elements of
        // the array.
        c.List32(ref characterIds, (c, ref id) => c.I32(ref id));
        c.Str16(ref title);
    }
}

/// <summary>
/// Changes the reception mode without repeating the device token and osType of the setup request.
/// </summary>
public sealed class PushNotificationModeRequestPacket : RequestPacket
{
    public short recvMode = 1;

    public override void Body(Codec c) => c.I16(ref recvMode);
}

/// <summary>Sends a push message to all members of a guild.</summary>
public sealed class PushNotificationGuildMessageRequestPacket : RequestPacket
{
    public string message = "";
    public int guildId;
    public string title = "";

    public override void Body(Codec c)
    {
        c.Str16(ref message);
        c.I32(ref guildId);
        c.Str16(ref title);
    }
}

public sealed class PushNotificationSetupResponsePacket : EmptyResponsePacket;

public sealed class PushNotificationMessageResponsePacket : EmptyResponsePacket;

public sealed class PushNotificationModeResponsePacket : EmptyResponsePacket;

public sealed class PushNotificationGuildMessageResponsePacket : EmptyResponsePacket;

static class PushNotificationPackets
{
    /// <summary>
    /// The runtime calls this before other code of the module runs, so the pairs are registered
    /// without an explicit call.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<PushNotificationSetupRequestPacket, PushNotificationSetupResponsePacket>(PACKET_TYPE_PUSH_NOTIFICATION_SETUP);
        PacketRegistry.Add<PushNotificationMessageRequestPacket, PushNotificationMessageResponsePacket>(PACKET_TYPE_PUSH_NOTIFICATION_MESSAGE);
        PacketRegistry.Add<PushNotificationModeRequestPacket, PushNotificationModeResponsePacket>(PACKET_TYPE_PUSH_NOTIFICATION_MODE);
        PacketRegistry.Add<PushNotificationGuildMessageRequestPacket, PushNotificationGuildMessageResponsePacket>(
            PACKET_TYPE_PUSH_NOTIFICATION_GUILD_MESSAGE);
    }
}
