namespace Morvik.AutoGuide;

// Whom to fight.
public static partial class AutoGuideUtils
{
    /// <summary>Hostile characters, the nearest first. Those that are better left alone are not among them, unless they attack.</summary>
    /// <param name="from">Whose enemies they are, and from where they are seen.</param>
    /// <param name="monsterNoList">The only kinds that count; none for all.</param>
    public static List<FieldPlayerController> DistanceSortedMobList(FieldPlayerController from, IReadOnlySet<int>? monsterNoList = null)
    {
        var own = PlayerController.inst;
        var place = from.Transform.Position;
        var found = SceneManager.mobManager.spownMonsterList.FindAll(monster => IsEnemy(monster) && !monster.summonMobInfo.isSummonMob
            && monster.monster is { } row
            && (monsterNoList?.Contains(row.monster_no) != false
                ? own.autoGuideController.IsAttackedBy(monster) || own.autoGuideController.Dares(monster)
                : own.autoGuideController.IsHeldUpBy(monster)));
        if (SceneManager.opcManager.IsPvpField)
            found.AddRange(SceneManager.opcManager.opcList.Where(IsEnemy));
        found.Sort((one, other) => Distance(one).CompareTo(Distance(other)));
        return found;

        bool IsEnemy(FieldPlayerController other) => other.Exists() && !other.isDead && other.IsFoeOf(own)
            && GameSystem.inst.dungeonController?.WhySheltered(other) is null or "";
        float Distance(FieldPlayerController other) => Vector3.DistanceSquared(place, other.Transform.Position);
    }
}
