namespace LocalServer;

public sealed class Monster : Actor
{
    public Monster(Field field, SeatNo seat, MonsterElement kind, FieldMonsterElement home, Vector3 position, float yaw) : base(field, seat)
    {
        (Kind, Home, Position, Rotation) = (kind, home, position, new(0, yaw, 0));
        Status = field.Server.Tables.fieldMonsterStatusData.Find(home.mobstatus_no);
        Hp = MaxHp;
    }

    public MonsterElement Kind { get; }

    /// <summary>The area where it lives, and comes to life again.</summary>
    public FieldMonsterElement Home { get; }

    /// <summary>What is special about it in this field.</summary>
    public FieldMonsterStatusElement? Status { get; }

    public int Level => Status is { monsterLv: > 0 } status ? status.monsterLv : Kind.level_no;
    public long MaxHp => Math.Max(Kind.status_mhp, 1);
    public long Hp { get; set; }

    public override bool IsThere => Hp > 0;

    public override void Introduce(Session session) => session.Send(new MobInfoResponsePacket
    {
        inSeatNumber = Seat,
        inMonsterNumber = Kind.monster_no,
        teamType = GameConstants.TeamType.Mob,
        hp_rate_100 = (byte)Math.Clamp(100 * Hp / MaxHp, 1, 100),
        level = Level,
        fieldMobStatusNo = Home.mobstatus_no,
    });
}
