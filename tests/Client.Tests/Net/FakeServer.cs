/// <summary>
/// Replaces the game server in tests, without a network connection. Requests and responses are still converted to bytes and back. Requests
/// for which a test defines no answer are never answered. Tests create this server in their constructor, after the engine was reset.
/// </summary>
public sealed class FakeServer : SocketWrapper
{
    // Requests for saved sets of gear are always answered with an empty list, because all windows with items send such a request when they
    // open.
    readonly Dictionary<object, Func<RequestPacket, ResponsePacket?>> _answers = new() { [typeof(EquipSetLoadRequest)] = _ => new EquipSetLoadResponse() };
    readonly Queue<ResponsePacket> _replies = new();
    bool _isOpen = true;

    /// <summary>Creates a connection manager that is connected to this server.</summary>
    public FakeServer() => new SceneObject("Net").Add<NetManager>().socketWapper = this;

    public List<RequestPacket> Received { get; } = [];

    public override bool Connected => _isOpen;

    public FakeServer Answer<T>(Func<T, ResponsePacket?> answer) where T : RequestPacket
    {
        _answers[typeof(T)] = request => answer((T)request);
        return this;
    }

    /// <summary>Defines the answer to a text command.</summary>
    public FakeServer AnswerCommand(string word, params object[] args)
    {
        _answers[word] = _ => new CommandPacket(word, args);
        return this;
    }

    public void Push(ResponsePacket packet) => _replies.Enqueue(packet);

    /// <summary>Breaks the connection.</summary>
    public void Hang() => _isOpen = false;

    public override bool setupSocket(string connect_url, int Port) => _isOpen = true;
    public override void closeSocket() => _isOpen = false;

    public override void sendPacket(RequestPacket requestPaket, bool flush)
    {
        var request = PacketRegistry.CreateRequest(requestPaket.packetId, Wire(requestPaket));
        Received.Add(request);
        var key = request is CommandRequestPacket command ? command.command : (object)request.GetType();
        if (_answers.TryGetValue(key, out var answer) && answer(request) is { } reply)
            Push(reply);
    }

    public override void updateRecieveBuf()
    {
    }

    public override ResponsePacket? popPacketTry(out int dst_type)
    {
        dst_type = 0;
        if (!_replies.TryDequeue(out var reply))
            return null;
        dst_type = PacketRegistry.IdOf(reply);
        return ResponsePacket.CreatePacket(dst_type, Wire(reply));
    }

    static Codec Wire(Packet packet)
    {
        var codec = Codec.Writer();
        packet.Body(codec);
        return Codec.Reader(codec.Written.ToArray());
    }
}
