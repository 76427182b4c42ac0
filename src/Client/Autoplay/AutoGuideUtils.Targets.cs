namespace Morvik.AutoGuide;

// Finds targets for fights during auto-play.
public static partial class AutoGuideUtils
{
    /// <summary>
    /// Returns hostile characters, nearest first. Monsters that the character avoids are included only while they attack it.
    /// </summary>
    /// <param name="from">Character whose enemies are returned, and from which distances are measured.</param>
    /// <param name="monsterNoList">IDs of the monsters to include; null for all.</param>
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
