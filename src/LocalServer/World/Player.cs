namespace LocalServer;

/// <summary>A character that is being played in a map. A new player object is created each time the character enters a map.</summary>
public sealed partial class Player : Actor
{
    /// <summary>Ratio between the speed of dodging and that of running.</summary>
    const float Agility = 1.6f;

    /// <summary>Maximum distance in metres that a player can move between two position reports, which may arrive late.</summary>
    const float MostAtOnce = 40;

    /// <summary>Maximum distance in metres between a walking player and the position that its client reports, which is slightly ahead.</summary>
    const float Ahead = 2;

    /// <summary>
    /// Maximum height of a jump in metres, on the map with the lowest gravity. A client that could report more would hide its player from all
    /// others.
    /// </summary>
    const float HighestJump = 3.5f;

    const float UsualSight = 60;
    const float MostSight = 200;

    /// <summary>
    /// Seconds after which the position of another player or monster is sent again. Clients remove those of whom they receive nothing for
    /// half a minute.
    /// </summary>
    const double SilenceOfOthers = 10;

    readonly Dictionary<Actor, double> _told = [];
    double _moved;
    float _reach = MostAtOnce;
    float _sight = UsualSight;

    public Player(Field field, SeatNo seat, Session session, Character character) : base(field, seat)
    {
        Session = session;
        Character = character;
        Position = character.Position;
        Rotation = character.Rotation;
        _moved = session.Server.Time;
        Recalculate();
        _toldPower = (Status.inspection, Status.equipRank);
        Bag = new(this);
        session.Ended += Leave;
    }

    public Session Session { get; }
    public Character Character { get; }
    public Bag Bag { get; }

    /// <summary>Whether the client has loaded its own character and can receive messages about other players and monsters.</summary>
    public bool IsReady { get; set; }

    /// <summary>Whether the client has just logged in, so that it needs all information again.</summary>
    public bool IsBeginning { get; set; }

    /// <summary>Whether the player's position or condition has changed since it was last saved.</summary>
    public bool IsUnsaved { get; set; }

    public override bool HasLeft => Session.Player != this;

    public override bool IsThere => IsReady;

    public float Sight
    {
        set => _sight = Math.Clamp(value, 1, MostSight);
    }

    /// <summary>
    /// Moves the player to a position that the client has reported. If it is too far away to be possible, the client is moved back instead.
    /// </summary>
    public bool MoveTo(Vector3 position, Vector3 rotation)
    {
        if (!IsAlive)
            return false;
        // Ignores the height, because it changes suddenly while a client is still loading its map.
        var way = new Vector2(position.X - Position.X, position.Z - Position.Z).Length();
        var now = Session.Server.Time;
        _reach = (float)Math.Min(_reach + Fastest * Math.Max(now - _moved, 0), MostAtOnce);
        _moved = Math.Max(_moved, now);
        if (!Places.IsReal(position) || !Places.IsReal(rotation) || way > _reach || Field.IsBarred(Position, position))
        {
            Log.Warning("server", $"{Character.Name} cannot be at {position} after {Position}.");
            Session.Send(Whither);
            return false;
        }
        _reach -= way;
        Position = Field.WithinReach(position, HighestJump);
        Rotation = rotation;
        IsUnsaved = true;
        return true;
    }

    /// <summary>
    /// Counts the time in which the player may have run only from this moment on, for example from the end of an attack. Reported positions
    /// that are further away are refused.
    /// </summary>
    void Stay(double until) => _moved = Math.Max(_moved, until);

    /// <summary>Moves the player to another position in the same map. Delayed reports from a distant former position are ignored.</summary>
    public void Warp(Vector3 position)
    {
        Position = position;
        IsUnsaved = true;
        _reach = Ahead;
        Stay(Session.Server.Time);
        Session.Send(Whither);
        Field.Tell(this, Whither);
    }

    /// <summary>Maximum speed in metres per second, including mounts and bonuses.</summary>
    float Fastest => Agility * Session.Server.Tables.fixedCameraSettingsData.GetPlayerRunSpeed(Field.No)
        * (1 + (Character.Mount != 0 ? MountedHaste : 0) + Math.Max(Bonuses.addMoveSpeedRate, 0));

    ForceWarpResponsePacket Whither => new() { inSeatNumber = Seat, inPos = Position, ignore_range = true };

    public void Tick(double now)
    {
        if (!IsReady)
            return;
        Afflictions.Tick(now);
        TellDistrust();
        Land(now);
        if (now >= _shapeEnd)
            TakeOwnShape();
        Look();
        Recover(now);
        PayForBoost(now);
        TellLife();
    }

    /// <summary>
    /// Shows the client other players and monsters that have come near or have not moved for a while, and removes those that are gone.
    /// </summary>
    void Look()
    {
        foreach (var actor in Field.Actors)
        {
            if (actor != this)
                Look(actor);
        }
    }

    public bool Sees(Actor actor) => _told.ContainsKey(actor);

    /// <summary>Sends the player a message about another player or monster that is visible.</summary>
    public void Tell(Actor about, ResponsePacket news, ref ReadOnlySpan<byte> written)
    {
        // These messages do not show clients that the other player or monster is still there, so they do not delay the next update of its
        // position.
        if (news is not (ChrInfoResponsePacket or CommandPacket or AutoHuntStatusNotice))
            _told[about] = Session.Server.Time;
        Session.Send(news, ref written);
    }

    public void Forget(Actor actor)
    {
        if (_told.Remove(actor))
            Session.Send(new MobfieldOutResponse { seatId = actor.Seat });
    }

    /// <summary>Takes the player out of the map, and saves the character's position.</summary>
    public void Leave()
    {
        Session.Ended -= Leave;
        Session.Player = null;
        _hasLostLine = Session.IsOver;
        // If a player leaves before arriving, there was no time to summon the helper again. The helper is then summoned in the next map.
        if (IsReady && _helper is not { IsAlive: true })
            _called = default;
        Field.Remove(this);
        Session.Server.Presence.LoseSeat(this);
        SaveSoon();
        Session.Server.Characters.SaveInThisStep(Character);
        // Characters keep their last player object. Without this, it would keep everybody in memory whom it has seen, and whom these have seen.
        _told.Clear();
    }

    public void Save()
    {
        SaveSoon();
        Session.Server.Characters.SaveUnsaved();
    }

    public void SaveSoon()
    {
        Character.Position = Position;
        Character.Rotation = Rotation;
        IsUnsaved = false;
        Session.Server.Characters.SaveSoon(Character);
    }

    public override void Introduce(Session session)
    {
        session.Send(Looks.Info(this));
        if (session != Session)
        {
            session.Send(Looks.Worn(this));
            Session.Server.Get<Pets>().Introduce(this, session);
        }
        foreach (var news in NewTraits([]))
            session.Send(news);
        if (IsDistrusted && session != Session)
            session.Send(Distrust);
        // While the client is loading, it would lose the status icons of its own character. They are sent when it is ready.
        if (session != Session || IsReady)
            Afflictions.Introduce(session, Session.Server.Time);
        if (session != Session)
            IntroduceAreas(session, Session.Server.Time);
    }

    void Look(Actor actor)
    {
        var distance = Vector3.Distance(actor.Position, Position);
        var isTold = _told.TryGetValue(actor, out var last);
        if (!actor.IsThere || distance > _sight * 1.2f)
            Forget(actor);
        else if (isTold ? Session.Server.Time - last > SilenceOfOthers : distance <= _sight)
        {
            _told[actor] = Session.Server.Time;
            Session.Send(actor.Whereabouts);
        }
    }
}
