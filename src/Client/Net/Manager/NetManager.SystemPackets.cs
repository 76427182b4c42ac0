// What the server sends unasked goes to the handler that its feature registered. It runs before any exchange sees it.
public partial class NetManager
{
    static readonly Dictionary<int, SystemPacketMeta> systemPacketMetaDictionary = [];

    /// <summary>Adds the handler of a message. Features call it in a module initializer, beside the handler.</summary>
    public static void AddSystemPacket<T>(PacketType type, Action<T> action) where T : ResponsePacket =>
        AddSystemPacket(type, (_, packet) => action((T)packet));

    /// <summary>Adds a handler for several ids, or for one whose messages have no class.</summary>
    public static void AddSystemPacket(PacketType type, Action<int, ResponsePacket> action)
    {
        if (!systemPacketMetaDictionary.TryAdd((int)type, new(action)))
            throw new ArgumentException($"{type} ({(int)type}) has a handler already.");
    }

    readonly record struct SystemPacketMeta(Action<int, ResponsePacket> action);
}
