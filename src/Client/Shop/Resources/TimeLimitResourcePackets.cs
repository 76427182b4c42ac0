/*
 * Asks for the account's time-limited resources of one type and holds the answer. The request
 * carries only the type, and the response carries a result followed by a list of resources. Both
 * are registered as a pair when the module is initialized.
 */
using System.Runtime.CompilerServices;

/// <summary>Requests the account's time-limited resources of one type.</summary>
public sealed class TimeLimitResourceListRequestPacket(TimeLimitResourceElement.ResourceType type) : RequestPacket
{
    public TimeLimitResourceElement.ResourceType m_resource_type = type;

    public override void Body(Codec c) => c.I32(ref m_resource_type);
}

public sealed class TimeLimitResourceListResponsePacket : ResponsePacket
{
    public struct ResourceData
    {
        public TimeLimitResourceElement.ResourceType type;
        public int masterId;
        public int quantity;
    }

    public int m_result;
    /// <summary>
    /// Starts empty but may be null by its type, so readers have to allow for that.
    /// </summary>
    public ResourceData[]? resources = [];

    public override void Body(Codec c)
    {
        c.I32(ref m_result);
        // ResourceData is a struct, so the entry is passed by ref; values read into a copy would
        // be lost.
        c.List32(ref resources, (c, ref resource) =>
        {
            c.I32(ref resource.type);
            c.I32(ref resource.masterId);
            c.I32(ref resource.quantity);
        });
    }
}

static class TimeLimitResourcePackets
{
    [ModuleInitializer]
    internal static void Register() => PacketRegistry.Add<TimeLimitResourceListRequestPacket, TimeLimitResourceListResponsePacket>(PacketType.PACKET_TYPE_TIMELIMIT_RESOURCE_LIST);
}
