namespace Morvik.AutoGuide;

// Auto-play avoids monsters that it cannot reach or that are far too strong, and all others while the character is wounded.
public partial class AutoGuideController
{
    const double LeftAloneTime = 15;

    /// <summary>Health in percent below which the character begins no new fights, and from which on it does so again.</summary>
    const int Wounded = 40, Rested = 80;

    /// <summary>Health in percent from which on the character fights only the monsters that it is looking for.</summary>
    const int Sound = 60;

    /// <summary>Metres within which an attacking monster cannot be ignored.</summary>
    const float AtItsHeels = 8;

    /// <summary>Action number of monsters that attack everybody they notice.</summary>
    internal const int Hunts = 4;

    // Monsters to avoid, and until when. A monster behind a rock would otherwise stay the nearest one, and the character would run against
    // the rock for ever.
    readonly Dictionary<FieldPlayerController, double> leftAlone = [];

    /// <summary>Whether the character avoids fights until it has recovered.</summary>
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
    /// Whether the character would begin a fight with a monster. In rooms the level does not matter: there are no weaker monsters, and
    /// players who have entered want to fight.
    /// </summary>
    public bool Dares(FieldPlayerController monster) =>
        !IsResting && (monster.stBaseLevel <= StrongestLevel || !IsInOpenField) && !HasLostTo(monster.monster?.monster_no ?? 0) && !IsLeftAlone(monster);

    /// <summary>
    /// Whether a monster is attacking and cannot be avoided. The character does not go back to one from which it has run away.
    /// </summary>
    public bool IsAttackedBy(FieldPlayerController monster) => Owner.foes.IsAttacker(monster) && !IsLeftAlone(monster)
        && (!IsResting || Vector3.Distance(Owner.Transform.Position, monster.Transform.Position) < AtItsHeels);

    /// <summary>
    /// Whether the character has to fight a monster that it was not looking for. While it is healthy it runs past, since a herd in the way
    /// returns as fast as it falls.
    /// </summary>
    public bool IsHeldUpBy(FieldPlayerController monster) => IsAttackedBy(monster) && GlobalParameter.Get(ParameterType.PlayerHPRate, 100) < Sound;

    /// <summary>Whether the character should run away. It has to do so while there is still some health left for the way.</summary>
    public bool IsLosingTo(FieldPlayerController monster) => IsResting && 2 * monster.stHpRate > GlobalParameter.Get(ParameterType.PlayerHPRate, 100);

    /// <summary>Whether the character avoids somebody, because it has found no way to them or has just run away.</summary>
    public bool IsLeftAlone(FieldPlayerController other) => leftAlone.TryGetValue(other, out var until) && Clock.Now < until;

    void FeelWounds(int healthRate)
    {
        var wasResting = IsResting;
        IsResting = healthRate < (wasResting ? Rested : Wounded);
        if (IsResting && !wasResting && IsRunning)
            NoteRest();
    }
}
