namespace LocalServer;

/// <summary>One channel of a map, with all players and monsters in it.</summary>
public sealed partial class Field
{
    /// <summary>Channel number of private copies. Monsters only appear there when a feature spawns them, and do not respawn.</summary>
    public const int Private = 0;

    const int UsualCapacity = 50;

    readonly Dictionary<int, Actor> _actors = [];
    readonly List<Player> _players = [];
    readonly List<Monster> _monsters = [];
    readonly List<Trap> _traps = [];
    readonly MapHeights? _ground;
    readonly OpenGround? _openGround;
    readonly bool _isWithoutRules;

    public Field(Server server, int no, int channel)
    {
        Server = server;
        No = no;
        Channel = channel;
        Rules = server.Tables.fieldData.Find(no);
        Capacity = Rules is { capacity: > 0 } rules ? rules.capacity : UsualCapacity;
        var map = Rules is null ? null : server.World.Grounds.Of(Rules.landscape);
        _ground = map?.Heights;
        _openGround = map is null ? null : new(map, server.Tables.fieldEntranceData.FindMapNoList(no).Select(entrance => entrance.position));
        _isWithoutRules = Rules is { is_non_rule_map: true };
        _lastMonster = FirstMonster - 1;
        if (channel != Private)
            Populate();
    }

    public Server Server { get; }
    public int No { get; }
    public int Channel { get; }
    public FieldElement? Rules { get; }

    /// <summary>The room that this map belongs to, such as a dungeon or a battle; null if there is none.</summary>
    public Room? Room { get; set; }

    /// <summary>Whether this is a map where players fight each other.</summary>
    public bool IsAmongFoes => Rules is { field_rule: var rule } && rule.IsBetweenPlayers();

    /// <summary>Whether players can hurt each other at the moment.</summary>
    public bool IsBattle => _isWithoutRules || Room is { IsPlaying: true } && IsAmongFoes;

    /// <summary>Maximum number of players. The IDs of players within the map (seat numbers) begin at 1; those of monsters follow.</summary>
    public int Capacity { get; }

    public int FirstMonster => Capacity + 1;
    public IReadOnlyList<Player> Players => _players;
    public IReadOnlyList<Monster> Monsters => _monsters;
    public IEnumerable<Actor> Actors => _actors.Values;

    public Actor? Find(SeatNo seat) => _actors.GetValueOrDefault(seat);

    /// <summary>Moves a position to the height of the ground. Positions outside the map stay unchanged.</summary>
    public Vector3 OnGround(Vector3 place) => place with { Y = _ground?.At(place.X, place.Z) ?? place.Y };

    /// <summary>
    /// Limits the height of a position to where players can be: on the ground, on an object, or up to the given number of metres above.
    /// </summary>
    public Vector3 WithinReach(Vector3 place, float above = 0) => _openGround?.WithinReach(place, above) ?? place;

    /// <summary>Whether a position can be reached on foot. Always true if the map has no ground data.</summary>
    public bool IsOpen(Vector3 place) => _openGround?.Holds(place) ?? true;

    /// <summary>
    /// Whether a player or monster can appear at a position: it must be neither too close to a steep rock nor inside an object.
    /// </summary>
    public bool IsFree(Vector3 place) => _openGround?.IsFree(place) ?? true;

    /// <summary>Whether a step leads from ground that can be reached to a position where nobody can be, such as inside rocks.</summary>
    public bool IsBarred(Vector3 from, Vector3 to) => _openGround is not null && _openGround.IsNear(from) && !_openGround.IsNear(to);

    /// <summary>
    /// Returns a position, or one a step beside it if another player stands there, so that players do not appear inside each other.
    /// Positions between a player and the camera are the last choice.
    /// </summary>
    /// <param name="place">Wanted position.</param>
    /// <param name="yaw">Direction in which the player will look, in degrees.</param>
    public Vector3 Beside(Vector3 place, float yaw)
    {
        const float breadth = 0.6f, step = 1.2f;
        if (!IsTaken(place))
            return place;
        for (var side = 0; side < 8; side++)
        {
            var turn = float.DegreesToRadians(yaw + 90 + 45 * side);
            var spot = OnGround(place + step * new Vector3(MathF.Sin(turn), 0, MathF.Cos(turn)));
            if (IsFree(spot) && !IsTaken(spot))
                return spot;
        }
        return place;

        // Compares positions without their height, because players who have just arrived may still be above the ground.
        bool IsTaken(Vector3 at) => _players.Exists(player => Vector3.DistanceSquared(player.Position with { Y = at.Y }, at) < breadth * breadth);
    }

    /// <summary>Adds a character to the map; returns null if the channel is full.</summary>
    public Player? Enter(Session session, Character character)
    {
        for (var seat = 1; seat <= Capacity; seat++)
        {
            if (!_actors.ContainsKey(seat))
            {
                // In maps for free fights without rules, each player is a team of their own.
                var side = _isWithoutRules ? (GameConstants.TeamType)seat : Room?.SideOf(character) ?? GameConstants.TeamType.Pc;
                var player = new Player(this, seat, session, character) { Side = side };
                _actors.Add(seat, player);
                _players.Add(player);
                _monsters.ForEach(monster => monster.Recognise(player));
                return player;
            }
        }
        return null;
    }

    public void Remove(Player player)
    {
        _actors.Remove(player.Seat);
        _players.Remove(player);
        Forget(player);
    }

    /// <summary>Sends a message about a player or monster to all other players who see it.</summary>
    public void Tell(Actor about, ResponsePacket news)
    {
        ReadOnlySpan<byte> written = default;
        foreach (var player in _players)
        {
            if (player != about && player.Sees(about))
                player.Tell(about, news, ref written);
        }
    }

    /// <summary>
    /// Sends a message about a player or monster to all players who see it, to that player, and to the player who caused it.
    /// </summary>
    public void Show(Actor target, Actor by, ResponsePacket news)
    {
        ReadOnlySpan<byte> written = default;
        foreach (var player in _players)
        {
            if (player == target || player == by || player.Sees(target))
                player.Session.Send(news, ref written);
        }
    }

    /// <summary>Advances the map by a tenth of a second. Maps without players are not updated.</summary>
    public void Tick(double now)
    {
        if (_players.Count == 0)
            return;
        Renew(now);
        // Monsters may be removed during this loop: some die of a status effect, and the end of a battle removes all remaining ones.
        for (var i = _monsters.Count - 1; i >= 0; i = Math.Min(i, _monsters.Count) - 1)
            _monsters[i].Act(now);
        foreach (var player in _players)
            player.Tick(now);
        _traps.RemoveAll(trap => !trap.GoOn(now));
    }

    public IEnumerable<Trap> TrapsOf(Player owner) => _traps.Where(trap => trap.Owner == owner);

    /// <summary>Adds a trap, and shows it to all players who see its owner.</summary>
    public void Lay(Trap trap, double now)
    {
        _traps.Add(trap);
        Show(trap.Owner, trap.Owner, trap.News(now));
    }

    /// <summary>Makes all clients that show a player or monster remove it.</summary>
    public void Forget(Actor actor)
    {
        foreach (var player in _players)
            player.Forget(actor);
    }
}
