namespace LocalServer;

/// <summary>A client that only sends and receives messages.</summary>
public sealed class Peer : IDisposable
{
    readonly RunningServer _running;
    readonly TcpSocketWrapper _socket = new();
    readonly List<ResponsePacket> _received = [];

    public Peer(RunningServer running)
    {
        _running = running;
        running.Expect(this);
        _socket.setupSocket("127.0.0.1", running.Server.GamePort);
    }

    public (string id, string token, string secret) Account { get; private set; }

    /// <summary>The server's last answer to entering a map. Its fields are empty before the character has entered one.</summary>
    public MobfieldInResponse Entry { get; private set; } = new();

    public Vector3 Position => Entry.inPos;

    public static Peer SignedIn(RunningServer running, (string id, string token, string secret)? account = null)
    {
        var peer = new Peer(running) { Account = account ?? running.SignIn() };
        Assert.Equal(16, peer.Authenticate().inResult);
        return peer;
    }

    /// <summary>Gets a new access token for the next connection, because tokens are valid for only half a day.</summary>
    public void Renew() => Account = _running.SignIn(Account.secret);

    /// <param name="version">Version of the client; null for the server's own version.</param>
    public AuthResponse Authenticate(string? version = null) =>
        Ask<AuthResponse>(new AuthRequest { _unique_id = Account.id, _token = Account.token, _app_version = version ?? Device.Version.Split('+')[0] });

    public void Send(RequestPacket request) => _socket.sendPacket(request, true);

    public T Ask<T>(RequestPacket request, Predicate<T>? match = null) where T : ResponsePacket
    {
        Send(request);
        return Wait(match);
    }

    public string Ask(string command, params object[] args) =>
        Ask<CommandPacket>(new CommandRequestPacket(command, args), reply => reply.command == command).all_args;

    /// <summary>Returns the characters and their scores in a ranking of the current period.</summary>
    public (int character, long score)[] Slate(int ranking) =>
        [.. Ask<SoloRankingV2RankInfoResponsePacket>(new SoloRankingV2RankInfoRequestPacket(ranking, isLast: false)).rankS!.Select(row => (row.character_no, row.score))];

    /// <summary>Waits for the next message of a class, and keeps earlier messages for later calls.</summary>
    public T Wait<T>(Predicate<T>? match = null) where T : ResponsePacket => _running.Wait(() => Take(match), typeof(T).Name);

    /// <summary>Returns a message of a class that has already arrived, and removes it from the list; null if there is none.</summary>
    public T? Take<T>(Predicate<T>? match = null) where T : ResponsePacket
    {
        while (_socket.popPacketTry(out _) is { } packet && Keep(packet) || _socket.Connecting)
        {
        }
        var found = _received.OfType<T>().FirstOrDefault(packet => match?.Invoke(packet) ?? true);
        if (found is not null)
            _received.Remove(found);
        return found;
    }

    /// <summary>Returns all messages that have arrived and were not read yet, and removes them from the list.</summary>
    public ResponsePacket[] TakeAll()
    {
        Take<ResponsePacket>(_ => false);
        ResponsePacket[] all = [.. _received];
        _received.Clear();
        return all;
    }

    public int Create(string name)
    {
        var reply = Ask<ChrAddResponsePacket>(new ChrAddRequestPacket(name, 1, 5, 3, 4, 1, 5, 0));
        Assert.Equal(ChrAddResponsePacket.ChrAddResult.SUCCESS, reply.inResult);
        return reply.characterNo;
    }

    /// <summary>Connects, logs in and enters a map, in the same steps as the real client.</summary>
    /// <param name="character">ID of the character to play; 0 for the same one as before.</param>
    /// <param name="channel">Channel to enter; 0 for any.</param>
    /// <param name="isLogin">Whether this is a new login, for which the previous map does not matter.</param>
    public MobfieldInResponse Enter(int character = 0, int channel = 0, bool isLogin = true)
    {
        Ask<GetProcessMappingResponse>(new GetProcessMappingRequest(140));
        if (character != 0)
            Send(new CharaChangeRequest(character));
        Send(new CommandRequestPacket("EnSmartCh", ""));
        Entry = Ask<MobfieldInResponse>(new MobfieldInRequest(true, isLogin, channel, character, 0));
        if (Entry.inResult != 16)
            return Entry;
        var shown = Ask<ChrInfoResponsePacket>(new ChrInfoRequestPacket(Entry.inSeatNumber), info => info.inSeatNumber == Entry.inSeatNumber);
        Assert.Equal(Entry.inCharacterNumber, shown.inPlayerNo);
        Assert.InRange(Ask<ChrStatResponsePacket>(new ChrStatRequestPacket()).inHP, 1, int.MaxValue);
        Ask<CharSpecialBonusInfoResponsePacket>(new CharSpecialBonusInfoRequest(), bonus => bonus.seat_no == Entry.inSeatNumber);
        Ask("GetRecentChatLog", 1);
        return Entry;
    }

    /// <summary>Invites another player to a party, who accepts.</summary>
    public void FormParty(Peer other)
    {
        Send(new PartyInviteAskRequest(other.Entry.inCharacterNumber, ""));
        other.Wait<PartyInvitePromptRespons>();
        other.Ask<PartyInviteAnswerRespons>(new PartyInviteAnswerRequest(Entry.inCharacterNumber, true));
    }

    public void Dispose() => _socket.closeSocket();

    bool Keep(ResponsePacket packet)
    {
        _received.Add(packet);
        return true;
    }
}
