namespace LocalServer;

/// <summary>A simulated player on the first map, who walks, attacks and reports hits like a real client.</summary>
public sealed class Fighter : IDisposable
{
    public const int Field = 10101;
    public const int Sweep = 101;

    const double Tick = 0.1;
    const float Speed = 4.9f;

    /// <summary>A sword: its range and its three attacks, with the duration of each in seconds.</summary>
    public static readonly Arms Sword = new(1.5f, (1, 0.74), (2, 0.7), (3, 1));

    readonly RunningServer _running;
    readonly Dictionary<int, (int kind, Vector3 place)> _monsters = [];
    readonly List<(double time, SeatNo by, int skill)> _threats = [];
    readonly Random _chance = new(7);
    double _now, _free;
    int _blow;

    public Fighter(RunningServer running, string name, int field = Field)
    {
        _running = running;
        using (var first = Peer.SignedIn(running))
        {
            first.Enter(first.Create(name), channel: 1);
            Travel.Send(running.Server.World.Players.Single(player => player.Character.No == first.Entry.inCharacterNumber), Places.At(running.Server, field, 0));
            first.Wait<MobfieldChangeResponsePacket>();
            Peer = Peer.SignedIn(running, first.Account);
        }
        Peer.Enter(channel: 1);
        Position = Peer.Position;
        Step();
    }

    public Peer Peer { get; private set; }
    public Arms Arms { get; set; } = Sword;

    /// <summary>
    /// Clumsiness: share of the player's attacks that miss. Nimbleness: share of the enemies' attacks that the player avoids.
    /// </summary>
    public double Clumsiness { get; init; }
    public double Nimbleness { get; init; }

    /// <summary>
    /// Whether the player dodges attacks by stepping aside. In a long fight, the server counts hits against players who stand still and
    /// report none.
    /// </summary>
    public bool StepsAside { get; init; }

    /// <summary>Whether the player never dodges and reports no hits.</summary>
    public bool IsSilent { get; init; }
    public double Now => _now;

    /// <summary>Whether the player is still using a skill.</summary>
    public bool IsBusy => _now < _free;

    public Vector3 Position { get; private set; }
    public ChrStatResponsePacket Status { get; private set; } = new();
    public int Hp { get; private set; } = int.MaxValue;
    public int Strikes { get; private set; }
    public List<HitSkillResponsePacket> Hits { get; } = [];
    public List<ExpResponsePacket> Gains { get; } = [];
    public List<int> Drops { get; } = [];
    public SeatNo Seat => Peer.Entry.inSeatNumber;
    public Player OnServer => _running.Server.World.Players.Single(player => player.Character.No == Peer.Entry.inCharacterNumber);

    /// <summary>Monster that attacked the player last.</summary>
    public SeatNo? Hunter { get; private set; }

    /// <summary>Returns the nearest visible monster of a kind; null if there is none.</summary>
    public SeatNo? Find(int kind) => _monsters.Where(monster => monster.Value.kind == kind)
        .OrderBy(monster => Vector3.Distance(monster.Value.place, Position)).Select(monster => (SeatNo?)monster.Key).FirstOrDefault();

    public Vector3 PlaceOf(SeatNo monster) => _monsters[monster].place;
    public bool Sees(SeatNo monster) => _monsters.ContainsKey(monster);

    /// <summary>Lets a tenth of a second pass, and receives all messages that the server sends in that time.</summary>
    public void Step()
    {
        _running.Server.Step(Tick);
        Follow();
    }

    /// <summary>Updates the player after the server has run for a tenth of a second.</summary>
    public void Follow()
    {
        _now += Tick;
        Hear();
    }

    public void Hear()
    {
        Peer.Ask("GetSrvTime");
        foreach (var packet in Peer.TakeAll())
            Take(packet);
        foreach (var threat in _threats.FindAll(threat => threat.time <= _now))
        {
            _threats.Remove(threat);
            if (_monsters.TryGetValue(threat.by, out var monster) && Vector3.Distance(monster.place, Position) < Reach(threat.skill))
                Peer.Send(new HitDefenseRequestPacket(threat.skill, threat.skill, threat.by, 0, Position, default));
        }
    }

    /// <summary>Lets time pass in larger steps, in which the player takes no damage.</summary>
    public void Wait(double seconds)
    {
        for (var end = _now + seconds; _now < end;)
        {
            for (var pause = Math.Min(end, _now + 10); _now < pause; _now++)
                _running.Server.Step(1);
            // If the server has sent the player out of a room meanwhile, the player first enters the new map.
            if (_running.Server.World.Find(Peer.Entry.inCharacterNumber) is not { } player)
            {
                Arrive();
                return;
            }
            player.Heal(player.MaxHp);
            _threats.Clear();
            Hear();
            _threats.Clear();
        }
    }

    /// <summary>Moves the player to another map, as a portal does.</summary>
    public void Go(int field)
    {
        Travel.Send(OnServer, Places.At(_running.Server, field, 0));
        Arrive();
    }

    /// <summary>Leaves a room, either on purpose or because the connection is lost.</summary>
    public void LeaveRoom(bool isLineLost)
    {
        if (isLineLost)
            Peer.Dispose();
        else
            Go(Field);
    }

    /// <summary>Moves the player to another position on the same map.</summary>
    public void Appear(Vector3 place)
    {
        OnServer.Warp(place);
        Position = place;
        Step();
    }

    /// <summary>Leaves for another map by sending a request, for example to use a portal, to take the ferry or to return home.</summary>
    public void Leave(RequestPacket way)
    {
        Peer.Send(way);
        Arrive();
    }

    /// <summary>Enters a room in which the player has reserved a seat.</summary>
    public void Go(Room room) => Leave(new CommandRequestPacket("mapchange", 2_100_000_000 + room.Copy.No));

    /// <summary>Returns home after the player's death, which revives the player.</summary>
    public void GiveUp() => Leave(new MobfieldDeadReturnRequest(true));

    /// <summary>Leaves for another map. Returns false if the server does not allow it.</summary>
    public bool TryLeave(RequestPacket way)
    {
        Peer.Send(way);
        var answer = _running.Wait(() => Peer.Take<ResponsePacket>(packet => packet is MobfieldChangeResponsePacket or PortalTouchResposePacket), "an answer");
        if (answer is PortalTouchResposePacket)
            return false;
        Return();
        return true;
    }

    /// <summary>Enters the map to which the server has sent the player.</summary>
    public void Arrive()
    {
        Peer.Wait<MobfieldChangeResponsePacket>();
        Return();
    }

    /// <summary>Connects again, and enters the map on which the player was.</summary>
    public void Return()
    {
        Peer.Dispose();
        Peer = Peer.SignedIn(_running, Peer.Account);
        Peer.Enter(channel: 1, isLogin: false);
        Position = Peer.Position;
        Hunter = null;
        _monsters.Clear();
        _threats.Clear();
        // Reads the player's health again, because dead players are revived when they enter another map.
        Take(Peer.Ask<ChrStatResponsePacket>(new ChrStatRequestPacket()));
        Step();
    }

    public void Walk(Vector3 goal)
    {
        var way = goal - Position;
        Position = way.Length() <= Speed * Tick ? goal : Position + way * (float)(Speed * Tick / way.Length());
        Peer.Send(new MoveDetailRequestPacket(Position, new(0, Actor.YawOf(way), 0)));
    }

    // Dodges to the side. The player cannot attack until this has ended.
    void StepAside(Vector3 from)
    {
        Position += Vector3.Cross(Vector3.UnitY, Position - from).Normalised();
        Peer.Send(new RollingRequestPacket(default, Position));
        _free = Math.Max(_free, _now + FieldPlayerController.stepTime);
    }

    /// <summary>Walks to a monster and attacks it once, as soon as the previous attack has ended.</summary>
    public void Strike(SeatNo monster)
    {
        while (Sees(monster) && Hp > 0 && (_now < _free || Vector3.Distance(PlaceOf(monster), Position) > Arms.Range))
        {
            if (Vector3.Distance(PlaceOf(monster), Position) > Arms.Range)
                Walk(PlaceOf(monster));
            Step();
        }
        if (!Sees(monster) || Hp <= 0)
            return;
        var (skill, time) = Arms.Blows[_blow++ % Arms.Blows.Length];
        Strikes++;
        Strike(monster, skill, time);
    }

    /// <summary>Uses a skill on a monster, even if the previous skill has not ended.</summary>
    public void Strike(SeatNo monster, int skill, double time) => Use(monster, skill, time, [skill]);

    /// <summary>Uses a skill with several hitboxes. Either all of them hit or none.</summary>
    public void Use(SeatNo monster, int skill, double time, int[] volumes)
    {
        Begin(monster, skill, time, volumes);
        Step();
    }

    /// <summary>Starts using a skill without letting time pass, so that several players can act at the same time.</summary>
    public void Begin(SeatNo monster, int skill, double time, int[] volumes)
    {
        _free = _now + time;
        Invoke(skill, PlaceOf(monster));
        if (_chance.NextDouble() >= Clumsiness)
        {
            foreach (var volume in volumes)
                Peer.Send(new HitAttackRequestPacket(skill, volume, monster, 0, Position, default, 0));
        }
    }

    /// <summary>Fights until the monster or the player is dead.</summary>
    public void Fight(SeatNo monster, Action? beforeEachBlow = null)
    {
        for ((Strikes, _blow) = (0, 0); Sees(monster) && Hp > 0 && Strikes < 500; Strike(monster))
            beforeEachBlow?.Invoke();
    }

    public void Invoke(int skill, Vector3? target = null) => Peer.Send(new InvokeSkillRequestPacket(skill, target ?? Position, Position, true));

    public void Hit(int skill, SeatNo target, float rate = 0) => Peer.Send(new HitAttackRequestPacket(skill, skill, target, rate, Position, default, 0));

    public void Dispose() => Peer.Dispose();

    float Reach(int skill) => _running.Server.Skills.Find(skill)!.Skill.max_range + 1;

    void Take(ResponsePacket packet)
    {
        switch (packet)
        {
            case MoveLightResponsePacket move when move.inSeatNumber >= Peer.Entry.startMobSeatNo:
                if (_monsters.TryGetValue(move.inSeatNumber, out var known))
                    _monsters[move.inSeatNumber] = (known.kind, move.inPos);
                else
                    Peer.Send(new ChrInfoRequestPacket(move.inSeatNumber));
                break;
            case MobInfoResponsePacket info:
                _monsters[info.inSeatNumber] = (info.inMonsterNumber, OnServer.Field.Find(info.inSeatNumber)?.Position ?? default);
                break;
            case MobfieldOutResponse gone:
                _monsters.Remove(gone.seatId);
                break;
            case SkillInvocationPacket skill when skill.inSeatNumber >= Peer.Entry.startMobSeatNo:
                _monsters[skill.inSeatNumber] = (_monsters.GetValueOrDefault(skill.inSeatNumber).kind, skill.inPos);
                Hunter = skill.inSeatNumber;
                if (_chance.NextDouble() >= Nimbleness && !IsSilent)
                    _threats.Add((_now + 0.4, skill.inSeatNumber, skill.inSkillID));
                else if (StepsAside)
                    StepAside(skill.inPos);
                break;
            case HitSkillResponsePacket hit:
                Hits.Add(hit);
                if (hit.inHitSeatNumber == Seat)
                    Hp = hit.inHitHpPercent == 0 ? 0 : Math.Max(Hp - (int)hit.inDamage, 1);
                else if (hit.inHitHpPercent == 0)
                    _monsters.Remove(hit.inHitSeatNumber);
                break;
            case ChrStatResponsePacket status:
                Status = status;
                Hp = status.inHP;
                break;
            case ExpResponsePacket gain:
                Gains.Add(gain);
                break;
            case MobdropResponsePacket drop:
                Drops.Add(drop.item_no);
                break;
        }
    }
}

/// <summary>A type of weapon: its range, and its attacks with the duration of each in seconds.</summary>
public sealed record Arms(float Range, params (int skill, double time)[] Blows);
