public partial class FieldPlayerController
{
    public MonsterElement? monster { get; set; }
    public FieldMonsterStatusElement? monsterStatus { get; protected set; }
    public ISummonMobInfo summonMobInfo = SummonMobInfo_None.instance;

    /// <summary>It is shown from any distance.</summary>
    public bool ignore_range_disp;

    /// <summary>Whether it is near enough to be drawn.</summary>
    public bool isRendering = true;

    /// <summary>The obstacle that it carries with it.</summary>
    public CollisionObjectController? collisionCtrler { get; protected set; }

    public int combatRank => monsterStatus?.combatRank ?? monster?.combatRank ?? 0;
}
