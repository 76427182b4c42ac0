/// <summary>
/// Table of the monsters in defence battles, and when and where they appear. The targets that players protect are also in this table.
/// </summary>
public sealed class DefenseMonsterData : DataParseRecordListAbstract<int, DefenseMonsterElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadDefence, ReadElement, monster => monster.defenseId);

    public List<DefenseMonsterElement> Find(int defenseId) => FindInternal(defenseId);

    static int ReadDefence(BinaryStreamReader reader)
    {
        reader.ReadInt();
        return reader.ReadInt();
    }
}

public sealed class DefenseMonsterElement : ITableRecord
{
    public enum MonsterType : byte
    {
        None,

        /// <summary>The main target. If it is destroyed, the players lose.</summary>
        MainTarget,

        /// <summary>An additional target that only adds to the score.</summary>
        SubTarget,

        /// <summary>An attacker that follows a route.</summary>
        RootMoveMob,

        /// <summary>An attacker that heads straight for its target.</summary>
        NormalMoveMob,
    }

    public int id, defenseId;
    public int fieldNo;
    public MonsterType mobType;
    public int mobNo, mobStatusNo;

    /// <summary>Level of the monster in this battle; 0 for its default level.</summary>
    public int mobLevel;

    /// <summary>Number of monsters that appear at the same time.</summary>
    public int mobSpawnCount;

    /// <summary>Two corners of the area in which the monsters appear.</summary>
    public Vector3 spawnBegin, spawnEnd;
    public float startRotate;

    /// <summary>ID of the route that the monsters follow.</summary>
    public int rootGroupNo;

    /// <summary>
    /// Seconds from the start until the first monsters appear, seconds between two groups, and seconds from the start until the last group.
    /// </summary>
    public int spawnBeginTime, spawnInterval, spawnEndTime;

    /// <summary>Row IDs of the targets that the monster attacks, in this order. If empty, it attacks all targets.</summary>
    public string targetHate = "";

    /// <summary>
    /// How many seconds the monster chases a player: initial value, increase with each hit, decrease per second, and maximum.
    /// </summary>
    public int playerHate, playerHateAdd, playerHateDec, playerHateMax;

    public bool isBoss;

    /// <summary>Whether hits can push the monster back.</summary>
    public bool isEnableBlow;

    /// <summary>Row IDs of the targets that are listed in <see cref="targetHate"/>.</summary>
    public List<int> goals => QuestElement.Numbers(targetHate, StringSplitOptions.RemoveEmptyEntries);

    public bool isTarget => mobType is MonsterType.MainTarget or MonsterType.SubTarget;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref defenseId, "Defense");
        c.I32(ref fieldNo, "Fields");
        c.U8(ref mobType);
        c.I32(ref mobNo, "Monsters");
        c.I32(ref mobStatusNo, "FieldMonsterStatus");
        c.I32(ref mobLevel);
        c.I32(ref mobSpawnCount);
        c.Vector(ref spawnBegin);
        c.Vector(ref spawnEnd);
        c.F32(ref startRotate);
        c.I32(ref rootGroupNo, "DefenseRoutes");
        c.I32(ref spawnBeginTime);
        c.I32(ref spawnInterval);
        c.Str16(ref targetHate);
        c.I32(ref playerHate);
        c.I32(ref playerHateAdd);
        c.I32(ref playerHateDec);
        c.I32(ref playerHateMax);
        c.Bool(ref isBoss);
        c.I32(ref spawnEndTime);
        c.Bool(ref isEnableBlow);
    }
}

/// <summary>Table of the attackers' routes, with one row per waypoint. Only the server uses it.</summary>
public sealed class DefenseRouteData : DataParseRecordListAbstract<int, DefenseRouteElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, corner => corner.rootGroupNo);

    public List<DefenseRouteElement> Find(int rootGroupNo) => FindInternal(rootGroupNo);
}

public sealed class DefenseRouteElement : ITableRecord
{
    public int rootGroupNo;
    public Vector3 position;

    public void Fields(RecordCodec c)
    {
        c.I32(ref rootGroupNo, "DefenseRoutes");
        c.Vector(ref position);
    }
}
