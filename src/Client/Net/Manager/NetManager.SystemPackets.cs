// Messages that the server sends without a request are passed to the handler that a feature has registered. The handler runs before any
// waiting request sees the message.
public partial class NetManager
{
    static readonly Dictionary<int, SystemPacketMeta> systemPacketMetaDictionary = [];

    /// <summary>Registers the handler of a message. Features call this in a module initializer, next to the handler.</summary>
    public static void AddSystemPacket<T>(PacketType type, Action<T> action) where T : ResponsePacket =>
        AddSystemPacket(type, (_, packet) => action((T)packet));

    /// <summary>Registers a handler for several message IDs, or for an ID whose messages have no class.</summary>
    public static void AddSystemPacket(PacketType type, Action<int, ResponsePacket> action)
    {
        if (!systemPacketMetaDictionary.TryAdd((int)type, new(action)))
            throw new ArgumentException($"{type} ({(int)type}) has a handler already.");
    }

    readonly record struct SystemPacketMeta(Action<int, ResponsePacket> action);
}
