namespace LocalServer;

/// <summary>A character that somebody plays right now.</summary>
public sealed partial class Player : Actor
{
    /// <summary>Stepping aside is quicker than running.</summary>
    const float Agility = 1.6f;

    /// <summary>How far it may get at once, since reports come late or look ahead.</summary>
    const float MostAtOnce = 40;

    const float UsualSight = 60;
    const float MostSight = 200;

    /// <summary>A client forgets whom it hears nothing of for half a minute.</summary>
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

    /// <summary>Whether the client has its own character and takes news about others.</summary>
    public bool IsReady { get; set; }

    /// <summary>Whether the client begins anew in this field, and remembers nothing that it was told before.</summary>
    public bool IsBeginning { get; set; }

    /// <summary>Whether it stands or feels otherwise than what is kept of it.</summary>
    public bool IsUnsaved { get; set; }

    public override bool HasLeft => Session.Player != this;

    public override bool IsThere => IsReady;

    public float Sight
    {
        set => _sight = Math.Clamp(value, 1, MostSight);
    }

    /// <summary>Goes to a place, unless nobody could be there already. Then the client is set back.</summary>
    public bool MoveTo(Vector3 position, Vector3 rotation)
    {
        if (!IsAlive)
            return false;
        // Heights differ while a client looks for its ground, so that only the way over the ground counts.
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
        Position = position;
        Rotation = rotation;
        IsUnsaved = true;
        return true;
    }

    /// <summary>While striking one does not run, and saves up no way for later.</summary>
    void Stay(double until) => _moved = Math.Max(_moved, until);

    /// <summary>Appears elsewhere in its field. What its client still tells of the old place no longer counts.</summary>
    public void Warp(Vector3 position)
    {
        Position = position;
        IsUnsaved = true;
        _reach = 0;
        Session.Send(Whither);
        Field.Tell(this, Whither);
    }

    /// <summary>Metres a second, as it goes about now and with all that makes quick.</summary>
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

    /// <summary>Shows who came near or did not stir for a while, and takes away who is gone.</summary>
    void Look()
    {
        foreach (var actor in Field.Actors)
        {
            if (actor != this)
                Look(actor);
        }
    }

    public bool Sees(Actor actor) => _told.ContainsKey(actor);

    /// <summary>Sends news of somebody whom this player sees, as others do.</summary>
    public void Tell(Actor about, ResponsePacket news, ref ReadOnlySpan<byte> written)
    {
        // To clients a name, a voice or an effect is no sign that somebody is still there.
        if (news is not (ChrInfoResponsePacket or CommandPacket or AutoHuntStatusNotice))
            _told[about] = Session.Server.Time;
        Session.Send(news, ref written);
    }

    public void Forget(Actor actor)
    {
        if (_told.Remove(actor))
            Session.Send(new MobfieldOutResponse { seatId = actor.Seat });
    }

    /// <summary>Leaves the field; where it stands is kept.</summary>
    public void Leave()
    {
        Session.Ended -= Leave;
        Session.Player = null;
        _hasLostLine = Session.IsOver;
        // Whoever goes on before he has arrived has called nobody here yet.
        if (IsReady && _helper is not { IsAlive: true })
            _called = default;
        Field.Remove(this);
        Session.Server.Presence.LoseSeat(this);
        SaveSoon();
        Session.Server.Characters.SaveInThisStep(Character);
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
        // A client that still loads its field would lose the signs on its own character.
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
