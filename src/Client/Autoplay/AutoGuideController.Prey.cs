namespace Morvik.AutoGuide;

// Auto-play avoids monsters that it cannot reach or that are far too strong. While the character has little health, it avoids all monsters.
public partial class AutoGuideController
{
    const double LeftAloneTime = 15;

    /// <summary>Health in percent below which the character stops starting fights, and health from which it starts fights again.</summary>
    const int Wounded = 40, Rested = 80;

    /// <summary>
    /// Below this health in percent, the character fights back when attacked. Above it, the character ignores attackers and runs on to its
    /// target.
    /// </summary>
    const int Sound = 60;

    /// <summary>An attacking monster within this distance in metres cannot be ignored.</summary>
    const float AtItsHeels = 8;

    /// <summary>Behaviour ID of monsters that attack every player they notice.</summary>
    internal const int Hunts = 4;

    // Monsters to avoid, and the time until which to avoid them. Without this, the character would keep running against a rock because the
    // nearest monster stands behind it.
    readonly Dictionary<FieldPlayerController, double> leftAlone = [];

    /// <summary>Whether the character avoids fights until its health has recovered.</summary>
    public bool IsResting { get; private set; }

    /// <summary>Makes the character avoid a monster for a while.</summary>
    public void LeaveAlone(FieldPlayerController target)
    {
        foreach (var (other, until) in leftAlone)
        {
            if (until < Clock.Now)
                leftAlone.Remove(other);
        }
        leftAlone[target] = Clock.Now + LeftAloneTime;
    }

    /// <summary>
    /// Whether the character would start a fight with a monster. In dungeons and other rooms the monster's level does not matter, because
    /// there are no weaker monsters and the player has entered in order to fight.
    /// </summary>
    public bool Dares(FieldPlayerController monster) =>
        !IsResting && (monster.stBaseLevel <= StrongestLevel || !IsInOpenField) && !HasLostTo(monster.monster?.monster_no ?? 0) && !IsLeftAlone(monster);

    /// <summary>
    /// Whether the character has to fight back against an attacking monster. It ignores monsters from which it has just run away.
    /// </summary>
    public bool IsAttackedBy(FieldPlayerController monster) => Owner.foes.IsAttacker(monster) && !IsLeftAlone(monster)
        && (!IsResting || Vector3.Distance(Owner.Transform.Position, monster.Transform.Position) < AtItsHeels);

    /// <summary>
    /// Whether the character has to fight a monster that it was not looking for. While its health is high it runs past, because defeated
    /// monsters on the route reappear quickly.
    /// </summary>
    public bool IsHeldUpBy(FieldPlayerController monster) => IsAttackedBy(monster) && GlobalParameter.Get(ParameterType.PlayerHPRate, 100) < Sound;

    /// <summary>Whether the character should run away. It does so early, while it still has enough health to escape.</summary>
    public bool IsLosingTo(FieldPlayerController monster) => IsResting && 2 * monster.stHpRate > GlobalParameter.Get(ParameterType.PlayerHPRate, 100);

    /// <summary>Whether the character currently avoids a target, because it found no route there or has just run away from it.</summary>
    public bool IsLeftAlone(FieldPlayerController other) => leftAlone.TryGetValue(other, out var until) && Clock.Now < until;

    void FeelWounds(int healthRate)
    {
        var wasResting = IsResting;
        IsResting = healthRate < (wasResting ? Rested : Wounded);
        if (IsResting && !wasResting && IsRunning)
            NoteRest();
    }
}
