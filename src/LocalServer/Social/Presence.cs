namespace LocalServer;

/// <summary>
/// Who is there. A character stays so while it changes fields or its line is broken for a moment, until it logs out or is
/// not seen for a minute. What is sent to it meanwhile reaches it in its next field.
/// </summary>
public sealed class Presence(Server server)
{
    const double Patience = 60;
    const int MostKept = 200;

    readonly Dictionary<int, Visitor> _visitors = [];

    /// <summary>Somebody came who was not there.</summary>
    public event Action<Character>? Came;

    /// <summary>A client has its field and takes news, in each field anew.</summary>
    public event Action<Player>? Arrived;

    /// <summary>Somebody is not there any more.</summary>
    public event Action<Character>? Left;

    public IEnumerable<Character> Characters => _visitors.Values.Select(visitor => visitor.Character);

    public bool IsThere(int characterNo) => _visitors.ContainsKey(characterNo);

    /// <summary>Sends a message now, or as soon as the client takes it; false if nobody is there.</summary>
    public bool Send(int characterNo, ResponsePacket message)
    {
        if (!_visitors.TryGetValue(characterNo, out var visitor))
            return false;
        if (visitor.Player is { IsReady: true } player)
            player.Session.Send(message);
        else if (visitor.Kept.Count < MostKept)
            visitor.Kept.Add(message);
        return true;
    }

    /// <summary>Sends news that the client words by their key.</summary>
    public bool Notify(int characterNo, string key, params object?[] args) => Send(characterNo, News(key, args));

    public void Notify(IEnumerable<int> characterNos, string key, params object?[] args)
    {
        var news = News(key, args);
        foreach (var no in characterNos)
            Send(no, news);
    }

    public void NotifyAll(string key, params object?[] args) => Notify(_visitors.Keys, key, args);

    /// <summary>A character got a seat in a field. Nobody plays two at once.</summary>
    public void Enter(Player player)
    {
        var character = player.Character;
        foreach (var other in Characters.Where(other => other.Account == character.Account && other != character).ToArray())
            Leave(other);
        var isNew = !_visitors.TryGetValue(character.No, out var visitor);
        visitor ??= _visitors[character.No] = new(character);
        if (!isNew)
            player.GoOnAfter(character.Last!, server.Time);
        visitor.Player = character.Last = player;
        if (isNew)
            Came?.Invoke(character);
    }

    /// <summary>The client of a character takes news from now on.</summary>
    public void Arrive(Player player)
    {
        if (!_visitors.TryGetValue(player.Character.No, out var visitor))
            return;
        foreach (var message in visitor.Kept)
            player.Session.Send(message);
        visitor.Kept.Clear();
        Arrived?.Invoke(player);
    }

    /// <summary>A character lost its seat, and may be in another field soon.</summary>
    public void LoseSeat(Player player)
    {
        if (_visitors.TryGetValue(player.Character.No, out var visitor) && visitor.Player == player)
        {
            visitor.Player = null;
            visitor.Seen = server.Time;
        }
    }

    /// <summary>Whether somebody who lost his seat is still there, and has no other one.</summary>
    public bool Awaits(Player player) => _visitors.TryGetValue(player.Character.No, out var visitor) && visitor.Player is null && player.Character.Last == player;

    /// <summary>Where somebody was last, if he is still there.</summary>
    public Field? LastField(Character character) => IsThere(character.No) ? character.Last!.Field : null;

    /// <summary>A character does not come back for now.</summary>
    public void Leave(Character character)
    {
        if (_visitors.Remove(character.No))
            Left?.Invoke(character);
    }

    public void Step()
    {
        foreach (var visitor in _visitors.Values)
        {
            if (visitor.Player is null && server.Time - visitor.Seen > Patience)
            {
                // The next step finds who else stayed away.
                GiveUp(visitor.Character);
                return;
            }
        }
    }

    // What fails when somebody has gone, as on a full disk, stops the world for nobody else.
    void GiveUp(Character character)
    {
        try
        {
            server.Database.TransactLazily(() => Leave(character));
        }
        catch (Exception e)
        {
            Log.Error("server", $"{character.Name} has gone, and not all that follows from it is done", e);
        }
    }

    static CommandPacket News(string key, object?[] args) => new("syschatlog", [key, .. args]);

    sealed class Visitor(Character character)
    {
        public Character Character => character;
        public Player? Player { get; set; }
        public double Seen { get; set; }
        public List<ResponsePacket> Kept { get; } = [];
    }
}
