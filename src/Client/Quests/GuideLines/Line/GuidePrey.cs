using GELM.Quest;

/// <summary>
/// Monsters on one map that are worth hunting: either those that a quest still requires, or a group that gives a lot of experience.
/// </summary>
public sealed class GuidePrey
{
    /// <summary>The player is led to another monster only if it is nearer by at least this many metres.</summary>
    const float Loyalty = 4;
    const int Herd = 4;

    readonly int[] _kinds;
    readonly Vector3[] _homes;
    FieldPlayerController? _nearest;

    GuidePrey(int fieldNo, int[] kinds, Vector3[] homes) => (this.fieldNo, _kinds, _homes) = (fieldNo, kinds, homes);

    public int fieldNo { get; }
    public IReadOnlyList<int> Kinds => _kinds;

    static GlobalResources Tables => GlobalResources.instance;

    /// <summary>
    /// Finds monsters to hunt for a quest. Searches the quest's own map first, then the current map, then all others. Returns null if there
    /// are none.
    /// </summary>
    /// <param name="quest">Quest for which to hunt.</param>
    /// <param name="currentFieldNo">ID of the map on which the player is.</param>
    /// <param name="isWanted">Limits the search to certain monsters; null for all.</param>
    public static GuidePrey? Find(QuestInfo quest, int currentFieldNo, Predicate<int>? isWanted = null)
    {
        var kinds = Wanted(quest).Where(kind => isWanted?.Invoke(kind) != false).ToHashSet();
        return kinds.SelectMany(OpenFieldsOf).Prepend(currentFieldNo).Prepend(quest.element.defeatFieldNo)
            .Select(fieldNo => In(fieldNo, Generous(quest, fieldNo, kinds))).FirstOrDefault(prey => prey is not null);
    }

    /// <summary>
    /// Monsters on a map that the quest requires. Leaves out those that drop the quest's items much more rarely than other monsters there.
    /// </summary>
    static HashSet<int> Generous(QuestInfo quest, int fieldNo, HashSet<int> kinds)
    {
        var here = Tables.fieldMonsterData.Find(fieldNo).Select(placement => placement.monster_no).Where(kinds.Contains).ToHashSet();
        return [.. ToDefeat(quest).Where(here.Contains), .. StillWanted(quest).SelectMany(item =>
        {
            var drops = Tables.monsterDropData.FindByItemNo(item.itemNo).FindAll(drop => here.Contains(drop.monsterNo));
            return drops.FindAll(drop => drop.dropRate * 2 >= drops.Max(other => other.dropRate)).Select(drop => drop.monsterNo);
        })];
    }

    /// <summary>Whether the player still has to defeat this monster, or collect its drops, for an accepted quest.</summary>
    public static bool IsWanted(FieldPlayerController character) => character.monster is { } kind
        && GameSystem.inst.questData?.questInfoList.Exists(quest => quest.acceptStatus == AcceptStatus.Accept && Wanted(quest).Contains(kind.monster_no)) == true;

    /// <summary>
    /// Finds the group of monsters that gives experience fastest: those with the highest level or, for weak players, those with the most
    /// experience per hit point. Groups on the current map have priority over equal ones. Single monsters are left out, because the player
    /// would have to wait until they reappear.
    /// </summary>
    public static GuidePrey? FindHerd(int currentFieldNo, Predicate<int> isWanted, bool isCareful = false) =>
        Tables.monsterData.FindAll(row => isWanted(row.monster_no))
        .OrderByDescending(row => isCareful ? (double)row.status_exp / Math.Max(1, row.status_mhp) : row.level_no)
        .SelectMany(row => OpenFieldsOf(row.monster_no).Where(fieldNo => IsHerd(fieldNo, row.monster_no))
            .OrderBy(fieldNo => fieldNo == currentFieldNo ? 0 : 1).Select(fieldNo => In(fieldNo, [row.monster_no]))).FirstOrDefault(prey => prey is not null);

    /// <summary>
    /// Whether several monsters of a type live together on a map. Bosses do not, and neither do the few monsters that are much stronger
    /// than those around them.
    /// </summary>
    public static bool IsHerd(int fieldNo, int monsterNo) =>
        Tables.fieldMonsterData.Find(fieldNo).Exists(area => area.monster_no == monsterNo && area.dungeonSpownCount >= Herd);

    /// <summary>Position of the nearest visible monster, or else of the nearest area where such monsters appear.</summary>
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

    // Leaves out monsters in separate quest rooms, because players only meet them during that quest.
    static IEnumerable<int> OpenFieldsOf(int monsterNo) =>
        Tables.fieldMonsterData.GetFieldListInMobNo(monsterNo).Where(fieldNo => fieldNo < FieldElement.FirstPrivateNo);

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

    /// <summary>IDs of the monsters that the player still has to defeat for a quest.</summary>
    public static IEnumerable<int> ToDefeat(QuestInfo quest) => !quest.element.isTargetDefeat ? [] : quest.element.targetMobs.Zip(quest.defeatProgresses)
        .Where(target => target.First.isValid && target.Second < target.First.count).Select(target => target.First.monsterNo);

    /// <summary>IDs of the monsters that drop items which a quest still requires.</summary>
    public static IEnumerable<int> ToCollectFrom(QuestInfo quest) =>
        StillWanted(quest).SelectMany(item => Tables.monsterDropData.FindByItemNo(item.itemNo)).Select(drop => drop.monsterNo);

    static IEnumerable<ItemCountPair> StillWanted(QuestInfo quest) =>
        !quest.element.isTargetCollect ? [] : quest.element.targetItems.Where((_, i) => quest.LacksItem(i));
}
