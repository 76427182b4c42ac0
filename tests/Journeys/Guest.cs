/// <summary>
/// Another player in a test, who only sends and receives messages, without a real client. Guests stand still after entering a map.
/// </summary>
public sealed class Guest
{
    readonly Action<Func<bool>, string> _wait;
    readonly int _port;
    TcpSocketWrapper _socket = new();

    /// <param name="wait">Function that runs the game until a condition is met.</param>
    /// <param name="port">Port to connect to. If it is missing, the server's own port is used.</param>
    /// <param name="beside">Player beside whom the guest appears. If it is null, the guest appears at the entrance of the town.</param>
    public Guest(LocalServer.Server server, string name, Action<Func<bool>, string> wait, int? port = null, Player? beside = null)
    {
        _wait = wait;
        _port = port ?? server.GamePort;
        var account = server.Accounts.Create(server.Now);
        Account = (account.Id, server.Secrets.Give(account, SecretKind.Token));
        Connect();
        No = Ask<ChrAddResponsePacket>(new ChrAddRequestPacket(name, 1, 5, 3, 4, 1, 5, 0)).characterNo;
        if (beside is not null)
        {
            var character = server.Characters.Find(account, No)!;
            character.Field = beside.Field.No;
            character.Channel = beside.Field.Channel;
            character.Position = beside.Position;
            server.Characters.Save(character);
        }
        Send(new CharaChangeRequest(No));
        Enter();
    }

    /// <summary>A second client with the account and the character of a player who is online.</summary>
    public Guest(LocalServer.Server server, Player player, Action<Func<bool>, string> wait)
    {
        _wait = wait;
        _port = server.GamePort;
        No = player.Character.No;
        var account = player.Session.Account!;
        Account = (account.Id, server.Secrets.Give(account, SecretKind.Token));
        Connect();
        Send(new CharaChangeRequest(No));
        Enter();
    }

    /// <summary>Enters the game again after a change of maps or a lost connection.</summary>
    /// <param name="isLogin">Whether this is a new login, for which the previous map does not matter.</param>
    public void ComeBack(bool isLogin = true)
    {
        _socket.closeSocket();
        _socket = new();
        Connect();
        Enter(isLogin);
    }

    void Connect()
    {
        _socket.setupSocket("127.0.0.1", _port);
        Ask<AuthResponse>(new AuthRequest { _unique_id = Account.id, _token = Account.token, _app_version = Device.Version.Split('+')[0] });
    }

    [System.Diagnostics.CodeAnalysis.MemberNotNull(nameof(Entry))]
    void Enter(bool isLogin = true)
    {
        Entry = Ask<MobfieldInResponse>(new MobfieldInRequest(true, isLogin, 0, 0, 0));
        Ask<CharSpecialBonusInfoResponsePacket>(new CharSpecialBonusInfoRequest());
        Send(new CommandRequestPacket("GetRecentChatLog", 1));
    }

    public int No { get; }

    /// <summary>Account of the guest.</summary>
    public (string id, string token) Account { get; }
    public MobfieldInResponse Entry { get; private set; }

    public void Send(RequestPacket request) => _socket.sendPacket(request, true);

    /// <summary>
    /// Sends a message now and then to keep the connection alive, because players who send nothing lose their fights. Must be called in
    /// each frame.
    /// </summary>
    public void StayOn()
    {
        if (Clock.Frame % 100 == 0)
            Send(new PingRequestPacket());
    }

    public void Say(string text, ChatType to = ChatType.SAY) => Send(new ChatRequestPacket(0, " ", text, to));

    public void Whisper(string text, int to) => Send(new ChatRequestPacket(to, " ", text, ChatType.WHIS));

    public void Leave() => _socket.closeSocket();

    /// <summary>Returns the messages of a class that have arrived since the last call, and discards all others.</summary>
    public List<T> Heard<T>() where T : ResponsePacket
    {
        var heard = new List<T>();
        while (_socket.popPacketTry(out _) is { } packet)
        {
            if (packet is T wanted)
                heard.Add(wanted);
        }
        return heard;
    }

    /// <summary>Sends a request and waits for its response.</summary>
    public T Ask<T>(RequestPacket request) where T : ResponsePacket
    {
        Send(request);
        return Wait<T>();
    }

    /// <summary>Waits for a message of a class, and discards all messages before it.</summary>
    public T Wait<T>(Predicate<T>? match = null) where T : ResponsePacket
    {
        T? answer = null;
        _wait(() =>
        {
            while (answer is null && _socket.popPacketTry(out _) is { } packet)
                answer = packet is T wanted && match?.Invoke(wanted) != false ? wanted : null;
            return answer is not null;
        }, $"{typeof(T)} for a guest");
        return answer!;
    }
}
