/// <summary>
/// The message classes by direction and id. Each feature adds its own in a module initializer beside them, so that
/// they are all known before the first message and no list has to name every feature.
/// </summary>
public static class PacketRegistry
{
    static readonly Dictionary<int, Func<RequestPacket>> requests = [];
    static readonly Dictionary<Type, int> replyIds = [];

    public static IReadOnlyDictionary<int, Func<RequestPacket>> Requests => requests;

    /// <summary>Adds what travels under an id; a direction that is not used stays empty.</summary>
    public static void Add(PacketType id, Func<RequestPacket>? request, Func<ResponsePacket>? reply)
    {
        if (request is not null && !requests.TryAdd((int)id, request))
            throw new ArgumentException($"{id} ({(int)id}) has a request class already: {requests[(int)id]().GetType()}.");
        if (reply is not null && !ResponsePacket.ResponsPacketMap.TryAdd((int)id, reply))
            throw new ArgumentException($"{id} ({(int)id}) has a reply class already: {ResponsePacket.CreatePacket((int)id).GetType()}.");
    }

    /// <summary>The same, where the reply has a class of its own. No reply has to be made to learn which.</summary>
    public static void Add<T>(PacketType id, Func<RequestPacket>? request, Func<T> reply) where T : ResponsePacket
    {
        Add(id, request, (Func<ResponsePacket>)reply);
        if (!replyIds.TryGetValue(typeof(T), out var lowest) || (int)id < lowest)
            replyIds[typeof(T)] = (int)id;
    }

    public static RequestPacket CreateRequest(int id, Codec body)
    {
        var packet = requests.TryGetValue(id, out var make) ? make() : new UnknownRequestPacket(id);
        packet.Body(body);
        return packet;
    }

    /// <summary>The id under which the server sends a reply; the lowest, when its class has several.</summary>
    public static int IdOf(ResponsePacket reply) => replyIds.TryGetValue(reply.GetType(), out var id)
        ? id
        : throw new ArgumentException($"{reply.GetType()} has no id: add it to the registry beside its class.");
}
