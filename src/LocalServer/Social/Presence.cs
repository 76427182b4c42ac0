namespace LocalServer;

/// <summary>
/// Keeps track of the characters who are online. They stay online while they change maps or lose the connection for a moment, until they
/// log out or have been away for a minute. Messages for them are kept until they enter the next map.
/// </summary>
public sealed class Presence(Server server)
{
    const double Patience = 60;
    const int MostKept = 200;

    readonly Dictionary<int, Visitor> _visitors = [];

    /// <summary>Raised when a character comes online.</summary>
    public event Action<Character>? Came;

    /// <summary>Raised when a client has loaded its map and can receive notifications. This happens again in each new map.</summary>
    public event Action<Player>? Arrived;

    /// <summary>Raised when a character goes offline.</summary>
    public event Action<Character>? Left;

    public IEnumerable<Character> Characters => _visitors.Values.Select(visitor => visitor.Character);

    public bool IsThere(int characterNo) => _visitors.ContainsKey(characterNo);

    /// <summary>Sends a message now, or as soon as the client can receive it. Returns false if the character is offline.</summary>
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

    /// <summary>Sends a notification as a key and arguments. The client creates its text.</summary>
    public bool Notify(int characterNo, string key, params object?[] args) => Send(characterNo, News(key, args));

    public void Notify(IEnumerable<int> characterNos, string key, params object?[] args)
    {
        var news = News(key, args);
        foreach (var no in characterNos)
            Send(no, news);
    }

    public void NotifyAll(string key, params object?[] args) => Notify(_visitors.Keys, key, args);

    /// <summary>
    /// Called when a character has entered a map. Other characters of the same account go offline, because nobody can play two at once.
    /// </summary>
    public void Enter(Player player)
    {
        var character = player.Character;
        foreach (var other in Characters.Where(other => other.Account == character.Account && other != character).ToArray())
            Leave(other);
        var isNew = !_visitors.TryGetValue(character.No, out var visitor);
        visitor ??= _visitors[character.No] = new(character);
        // Players may also have logged out in the middle of a fight.
        if (character.Last is { } before)
            player.FightOnAfter(before, server.Time);
        if (!isNew)
            player.GoOnAfter(character.Last!, server.Time);
        visitor.Player = character.Last = player;
        if (isNew)
            Came?.Invoke(character);
    }

    /// <summary>Called when the client of a character can receive notifications from now on.</summary>
    public void Arrive(Player player)
    {
        if (!_visitors.TryGetValue(player.Character.No, out var visitor))
            return;
        foreach (var message in visitor.Kept)
            player.Session.Send(message);
        visitor.Kept.Clear();
        Arrived?.Invoke(player);
    }

    /// <summary>Called when a character has left its map. It may soon enter another one.</summary>
    public void LoseSeat(Player player)
    {
        if (_visitors.TryGetValue(player.Character.No, out var visitor) && visitor.Player == player)
        {
            visitor.Player = null;
            visitor.Seen = server.Time;
        }
    }

    /// <summary>Whether a player who has left a map is still online, and has not entered another map yet.</summary>
    public bool Awaits(Player player) => _visitors.TryGetValue(player.Character.No, out var visitor) && visitor.Player is null && player.Character.Last == player;

    /// <summary>Last map of a character that is still online; null otherwise.</summary>
    public Field? LastField(Character character) => IsThere(character.No) ? character.Last!.Field : null;

    /// <summary>Marks a character as offline.</summary>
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
                // Takes at most one character offline in each server step; the next step finds any others.
                GiveUp(visitor.Character);
                return;
            }
        }
    }

    // If taking a character offline fails, for example because the disk is full, the server keeps running for all other players.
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
