/// <summary>Who comes in each defence, when and from where; and what it is that has to be held.</summary>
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

        /// <summary>All is lost with it.</summary>
        MainTarget,

        /// <summary>It is worth something to hold it as well.</summary>
        SubTarget,

        /// <summary>Comes along a route.</summary>
        RootMoveMob,

        /// <summary>Goes straight for its goal.</summary>
        NormalMoveMob,
    }

    public int id, defenseId;
    public int fieldNo;
    public MonsterType mobType;
    public int mobNo, mobStatusNo;

    /// <summary>Its level here; 0 for that of its kind.</summary>
    public int mobLevel;

    /// <summary>How many come at the same time.</summary>
    public int mobSpawnCount;

    /// <summary>Two corners of the area in which they appear.</summary>
    public Vector3 spawnBegin, spawnEnd;
    public float startRotate;

    /// <summary>The route on which they come.</summary>
    public int rootGroupNo;

    /// <summary>Seconds after the start: when the first come, how long until the next, and when the last may.</summary>
    public int spawnBeginTime, spawnInterval, spawnEndTime;

    /// <summary>The rows of what they go for, in this order; all that is to be held where none is named.</summary>
    public string targetHate = "";

    /// <summary>
    /// How angry they are at players in their way, in seconds that they chase them: as soon as they notice one, more with each blow, less with
    /// each second, and at most.
    /// </summary>
    public int playerHate, playerHateAdd, playerHateDec, playerHateMax;

    public bool isBoss;

    /// <summary>Whether blows throw them back.</summary>
    public bool isEnableBlow;

    /// <summary>What <see cref="targetHate"/> names.</summary>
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

/// <summary>The ways on which they come, corner by corner. Only the server asks for them.</summary>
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
