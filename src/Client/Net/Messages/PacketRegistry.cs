using System.Runtime.CompilerServices;

/// <summary>
/// Message classes by direction and ID. Each feature registers its messages in a module initializer next to their classes. All classes are
/// therefore known before the first message arrives, without a central list.
/// </summary>
public static class PacketRegistry
{
    static readonly Dictionary<int, Type> requests = [];
    static readonly Dictionary<Type, int> ids = [];

    public static IReadOnlyDictionary<int, Type> Requests => requests;

    /// <summary>Registers a request and its response, which have the same ID.</summary>
    public static void Add<TRequest, TReply>(PacketType id) where TRequest : RequestPacket where TReply : ResponsePacket
    {
        Add(requests, (int)id, typeof(TRequest));
        Add(ResponsePacket.ResponsPacketMap, (int)id, typeof(TReply));
    }

    /// <summary>Registers a request that has no response.</summary>
    public static void AddRequest<T>(PacketType id) where T : RequestPacket => Add(requests, (int)id, typeof(T));

    /// <summary>Registers a message that the server sends without a request.</summary>
    public static void AddReply<T>(PacketType id) where T : ResponsePacket => Add(ResponsePacket.ResponsPacketMap, (int)id, typeof(T));

    /// <summary>Creates an empty request for an ID. The server then reads the message into it.</summary>
    public static RequestPacket CreateRequest(int id) => requests.TryGetValue(id, out var type)
        // Creates the object without calling its constructor, whose arguments only the client knows. Reading the message then sets every
        // field.
        ? (RequestPacket)RuntimeHelpers.GetUninitializedObject(type)
        : new UnknownRequestPacket(id);

    public static RequestPacket CreateRequest(int id, Codec body)
    {
        var packet = CreateRequest(id);
        packet.Body(body);
        return packet;
    }

    /// <summary>ID of a message; the lowest one if its class has several.</summary>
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
