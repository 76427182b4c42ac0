using System.Runtime.CompilerServices;

/// <summary>
/// The message classes by direction and id. Each feature adds its own in a module initializer beside them, so that
/// they are all known before the first message and no list has to name every feature.
/// </summary>
public static class PacketRegistry
{
    static readonly Dictionary<int, Type> requests = [];
    static readonly Dictionary<Type, int> ids = [];

    public static IReadOnlyDictionary<int, Type> Requests => requests;

    /// <summary>Adds a request and its reply, which travel under one id.</summary>
    public static void Add<TRequest, TReply>(PacketType id) where TRequest : RequestPacket where TReply : ResponsePacket
    {
        Add(requests, (int)id, typeof(TRequest));
        Add(ResponsePacket.ResponsPacketMap, (int)id, typeof(TReply));
    }

    /// <summary>Adds a request that nobody answers.</summary>
    public static void AddRequest<T>(PacketType id) where T : RequestPacket => Add(requests, (int)id, typeof(T));

    /// <summary>Adds what the server sends unasked.</summary>
    public static void AddReply<T>(PacketType id) where T : ResponsePacket => Add(ResponsePacket.ResponsPacketMap, (int)id, typeof(T));

    /// <summary>Makes the empty request of an id, for the server to read into.</summary>
    public static RequestPacket CreateRequest(int id) => requests.TryGetValue(id, out var type)
        // Its constructor wants what the client asks for, and reading fills every field.
        ? (RequestPacket)RuntimeHelpers.GetUninitializedObject(type)
        : new UnknownRequestPacket(id);

    public static RequestPacket CreateRequest(int id, Codec body)
    {
        var packet = CreateRequest(id);
        packet.Body(body);
        return packet;
    }

    /// <summary>The id under which a message travels; the lowest, when its class has several.</summary>
    public static int IdOf(Packet packet) => ids.TryGetValue(packet.GetType(), out var id)
        ? id
        : throw new ArgumentException($"{packet.GetType()} has no id: add it to the registry beside its class.");

    static void Add(Dictionary<int, Type> classes, int id, Type type)
    {
        if (!classes.TryAdd(id, type))
            throw new ArgumentException($"{(PacketType)id} ({id}) has a class already, {classes[id]}, and cannot have {type} as well.");
        if (!ids.TryGetValue(type, out var lowest) || id < lowest)
            ids[type] = id;
    }
}
