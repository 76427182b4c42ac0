using GELM.Quest;

/// <summary>Monsters of one field that are worth going after: those that a quest still wants, or a herd to grow by.</summary>
public sealed class GuidePrey
{
    /// <summary>Another monster must be this much nearer before the player is led to it.</summary>
    const float Loyalty = 4;
    const int Herd = 4;

    readonly int[] _kinds;
    readonly Vector3[] _homes;
    FieldPlayerController? _nearest;

    GuidePrey(int fieldNo, int[] kinds, Vector3[] homes) => (this.fieldNo, _kinds, _homes) = (fieldNo, kinds, homes);

    public int fieldNo { get; }
    public IReadOnlyList<int> Kinds => _kinds;

    static GlobalResources Tables => GlobalResources.instance;

    /// <summary>Looks first where the quest says, then here, then anywhere. None when nobody has what it wants.</summary>
    /// <param name="quest">The quest.</param>
    /// <param name="currentFieldNo">Where the player is.</param>
    /// <param name="isWanted">The only kinds that count; none for all.</param>
    public static GuidePrey? Find(QuestInfo quest, int currentFieldNo, Predicate<int>? isWanted = null)
    {
        var kinds = Wanted(quest).Where(kind => isWanted?.Invoke(kind) != false).ToHashSet();
        return kinds.SelectMany(OpenFieldsOf).Prepend(currentFieldNo).Prepend(quest.element.defeatFieldNo)
            .Select(fieldNo => In(fieldNo, Generous(quest, fieldNo, kinds))).FirstOrDefault(prey => prey is not null);
    }

    /// <summary>Those of a field without whoever seldom leaves what others there leave often.</summary>
    static HashSet<int> Generous(QuestInfo quest, int fieldNo, HashSet<int> kinds)
    {
        var here = Tables.fieldMonsterData.Find(fieldNo).Select(placement => placement.monster_no).Where(kinds.Contains).ToHashSet();
        return [.. ToDefeat(quest).Where(here.Contains), .. StillWanted(quest).SelectMany(item =>
        {
            var drops = Tables.monsterDropData.FindByItemNo(item.itemNo).FindAll(drop => here.Contains(drop.monsterNo));
            return drops.FindAll(drop => drop.dropRate * 2 >= drops.Max(other => other.dropRate)).Select(drop => drop.monsterNo);
        })];
    }

    /// <summary>Whether a quest that the player has taken on wants a monster.</summary>
    public static bool IsWanted(FieldPlayerController character) => character.monster is { } kind
        && GameSystem.inst.questData?.questInfoList.Exists(quest => quest.acceptStatus == AcceptStatus.Accept && Wanted(quest).Contains(kind.monster_no)) == true;

    /// <summary>
    /// The herd by which one grows fastest: the strongest, or for who strikes softly the one that brings most for each blow. Of two equal ones,
    /// the one that lives here. After a monster that lives alone there is nothing to do for a while.
    /// </summary>
    public static GuidePrey? FindHerd(int currentFieldNo, Predicate<int> isWanted, bool isCareful = false) =>
        Tables.monsterData.FindAll(row => isWanted(row.monster_no))
        .OrderByDescending(row => isCareful ? (double)row.status_exp / Math.Max(1, row.status_mhp) : row.level_no)
        .SelectMany(row => OpenFieldsOf(row.monster_no).Where(fieldNo => IsHerd(fieldNo, row.monster_no))
            .OrderBy(fieldNo => fieldNo == currentFieldNo ? 0 : 1).Select(fieldNo => In(fieldNo, [row.monster_no]))).FirstOrDefault(prey => prey is not null);

    /// <summary>Whether some of a kind live together in a field. Rulers do not, nor do a few that are far stronger than all around them.</summary>
    public static bool IsHerd(int fieldNo, int monsterNo) =>
        Tables.fieldMonsterData.Find(fieldNo).Exists(area => area.monster_no == monsterNo && area.dungeonSpownCount >= Herd);

    /// <summary>The nearest one that is to be seen, or else the nearest place where they live.</summary>
    public Vector3 Nearest(Vector3 from)
    {
        var least = IsAlive(_nearest) ? Vector3.Distance(from, _nearest!.Transform.Position) - Loyalty : float.MaxValue;
        if (least == float.MaxValue)
            _nearest = null;
        foreach (var monster in SceneManager.mobManager.spownMonsterList)
        {
            if (!IsAlive(monster) || Array.IndexOf(_kinds, monster.monster!.monster_no) < 0
                || Vector3.Distance(from, monster.Transform.Position) is var distance && distance >= least)
                continue;
            _nearest = monster;
            least = distance;
        }
        if (_nearest is not null)
            return _nearest.Transform.Position;
        var home = _homes[0];
        foreach (var other in _homes)
        {
            if (Vector3.DistanceSquared(from, other) < Vector3.DistanceSquared(from, home))
                home = other;
        }
        return home;
    }

    static bool IsAlive(FieldPlayerController? monster) => monster.Exists() && monster is { isDead: false, monster: not null };

    // Monsters of a room are met only in its quest.
    static IEnumerable<int> OpenFieldsOf(int monsterNo) =>
        Tables.fieldMonsterData.GetFieldListInMobNo(monsterNo).Where(fieldNo => fieldNo < SceneManager.FirstInstanceField);

    static GuidePrey? In(int fieldNo, HashSet<int> kinds)
    {
        var placements = Tables.fieldMonsterData.Find(fieldNo).FindAll(placement => kinds.Contains(placement.monster_no));
        if (placements.Count == 0)
            return null;
        return new(fieldNo,
            [.. placements.Select(placement => placement.monster_no)],
            [.. placements.Select(placement => (placement.respawn_begin + placement.respawn_end) / 2)]);
    }

    static IEnumerable<int> Wanted(QuestInfo quest) => ToDefeat(quest).Concat(ToCollectFrom(quest));

    /// <summary>Monsters that a quest wants to be defeated, as long as it does.</summary>
    public static IEnumerable<int> ToDefeat(QuestInfo quest) => !quest.element.isTargetDefeat ? [] : quest.element.targetMobs.Zip(quest.defeatProgresses)
        .Where(target => target.First.isValid && target.Second < target.First.count).Select(target => target.First.monsterNo);

    /// <summary>Monsters that leave behind what a quest still wants.</summary>
    public static IEnumerable<int> ToCollectFrom(QuestInfo quest) =>
        StillWanted(quest).SelectMany(item => Tables.monsterDropData.FindByItemNo(item.itemNo)).Select(drop => drop.monsterNo);

    static IEnumerable<ItemCountPair> StillWanted(QuestInfo quest) =>
        !quest.element.isTargetCollect ? [] : quest.element.targetItems.Where((_, i) => quest.LacksItem(i));
}
