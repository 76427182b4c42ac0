namespace LocalServer;

public sealed partial class Monster : Actor
{
    readonly Dictionary<Player, long> _wounds = [];
    long _hp;
    double _growth = 1;

    public Monster(Field field, SeatNo seat, MonsterElement kind, FieldMonsterElement home, Vector3 position, float yaw) : base(field, seat)
    {
        Kind = kind;
        Home = home;
        Position = position;
        Rotation = new(0, yaw, 0);
        Status = field.Server.Tables.fieldMonsterStatusData.Find(home.mobstatus_no);
        _skills = field.Server.Skills.OfMonster(kind);
        _girth = Breadth * Radius;
        _closeRange = _skills.Where(skill => !skill.IsFarewell).Select(skill => skill.Skill.max_range).DefaultIfEmpty().Min();
        _hp = MaxHp;
        _nextLook = field.Server.Time + Awakening;
    }

    public MonsterElement Kind { get; }

    /// <summary>Area in which the monster lives and respawns.</summary>
    public FieldMonsterElement Home { get; }

    /// <summary>Special values of the monster in this map; null if there are none.</summary>
    public FieldMonsterStatusElement? Status { get; }

    /// <summary>Kind of behaviour in this map.</summary>
    byte Action => Status?.monsteraction_no ?? Kind.monsteraction_no;

    public int Level
    {
        get => field > 0 ? field : Status is { monsterLv: > 0 } status ? status.monsterLv : Kind.level_no;
        init;
    }

    public override long MaxHp => Math.Max((long)(Kind.status_mhp * _growth), 1);
    public override long Hp => _hp;
    public override bool IsThere => IsAlive;
    protected override float Radius => Kind.damage_area.Max(area => area.damage_radius);
    public override bool HasLeft => !IsAlive;

    /// <summary>Whether attacks never interrupt the monster.</summary>
    public override bool IsSteadfast => Kind.hit_motion_enabled == 0 || IsHeavy;

    /// <summary>The monster that this one helps; null if it was not summoned by a monster.</summary>
    public Monster? Leader
    {
        get;
        init
        {
            field = value;
            // A summoned helper fights at once, without the usual delay.
            _nextLook = 0;
        }
    }

    /// <summary>Whether it was summoned by a monster or a player. Summoned monsters do not have to be defeated to clear a room.</summary>
    public bool IsCalled => Leader is not null || Caller is not null;

    /// <summary>Whether the monster is the only one of its area, as bosses are.</summary>
    public bool LivesAlone => Home.dungeonSpownCount <= 1 && Leader is null;

    /// <summary>Damage that the monster has taken from each player.</summary>
    public IReadOnlyDictionary<Player, long> Wounds => _wounds;

    public void Hurt(Actor by, long damage)
    {
        damage = Math.Min(damage, _hp);
        _hp -= damage;
        if ((by as Player ?? (by as Monster)?.Caller) is { } player)
            _wounds[player] = _wounds.GetValueOrDefault(player) + damage;
        NoteWound();
        // A fight against its helpers also keeps the leader from returning to its area and recovering.
        Leader?.NoteWound();
        Defy(by);
    }

    /// <summary>
    /// Transfers the recorded damage of a player who has died or lost the connection to the new player object of the same character.
    /// </summary>
    public void Recognise(Player player)
    {
        if (_wounds.Keys.FirstOrDefault(other => other.Character.No == player.Character.No) is { } before && _wounds.Remove(before, out var damage))
            _wounds.Add(player, damage);
    }

    /// <summary>Multiplies the monster's maximum health by a factor. The remaining percentage stays the same.</summary>
    public void Grow(double times)
    {
        _hp = (long)Math.Ceiling(_hp * (times / _growth));
        _growth = times;
    }

    public override void Introduce(Session session)
    {
        session.Send(new MobInfoResponsePacket
        {
            inSeatNumber = Seat,
            inMonsterNumber = Kind.monster_no,
            teamType = Side,
            hp_rate_100 = HpPercent,
            level = Level,
            fieldMobStatusNo = Home.mobstatus_no,
            playerSummonerSeatNo = Caller?.Seat ?? default,
            playerSummonerCharaNo = Caller?.Character.No ?? 0,
        });
        Afflictions.Introduce(session, Field.Server.Time);
    }

    void Recover()
    {
        var missing = MaxHp - _hp;
        _hp = MaxHp;
        _wounds.Clear();
        _missed.Clear();
        _known.Clear();
        _mercyEnds = 0;
        if (missing > 0)
            LocalServer.Wounds.ShowRecovery(this, missing);
    }
}
