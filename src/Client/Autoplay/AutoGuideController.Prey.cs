namespace Morvik.AutoGuide;

// Whom to leave alone: those that cannot be reached, those that are far too strong, and everybody else while it is wounded.
public partial class AutoGuideController
{
    const double LeftAloneTime = 15;

    /// <summary>Percent of its health below which it begins no new fight, and from which it does so again.</summary>
    const int Wounded = 40, Rested = 80;

    /// <summary>Percent of its health from which on it cares only for those that it looks for.</summary>
    const int Sound = 60;

    /// <summary>Metres within which a monster gives it no rest.</summary>
    const float AtItsHeels = 8;

    /// <summary>The action of monsters that hunt whom they notice.</summary>
    internal const int Hunts = 4;

    // A monster behind a rock would stay the nearest one, and the character would run against the rock for ever. So it is left alone for a while.
    readonly Dictionary<FieldPlayerController, double> leftAlone = [];

    /// <summary>It lets its wounds heal.</summary>
    public bool IsResting { get; private set; }

    /// <summary>Thinks of others for a while.</summary>
    public void LeaveAlone(FieldPlayerController target)
    {
        foreach (var (other, until) in leftAlone)
        {
            if (until < Clock.Now)
                leftAlone.Remove(other);
        }
        leftAlone[target] = Clock.Now + LeftAloneTime;
    }

    /// <summary>Whether it begins a fight with a monster. A room has nobody weaker to turn to, and whoever has gone in wants to fight.</summary>
    public bool Dares(FieldPlayerController monster) =>
        !IsResting && (monster.stBaseLevel <= StrongestLevel || !IsInOpenField) && !HasLostTo(monster.monster?.monster_no ?? 0) && !IsLeftAlone(monster);

    /// <summary>Whether a monster is attacking and cannot be avoided. The character does not go back to one from which it has run away.</summary>
    public bool IsAttackedBy(FieldPlayerController monster) => Owner.foes.IsAttacker(monster) && !IsLeftAlone(monster)
        && (!IsResting || Vector3.Distance(Owner.Transform.Position, monster.Transform.Position) < AtItsHeels);

    /// <summary>
    /// Whether a monster that it was not looking for holds it up. A herd in the way comes back as fast as it falls, so a healthy character
    /// runs past.
    /// </summary>
    public bool IsHeldUpBy(FieldPlayerController monster) => IsAttackedBy(monster) && GlobalParameter.Get(ParameterType.PlayerHPRate, 100) < Sound;

    /// <summary>Whether it is better to run: there must be health left for that, too.</summary>
    public bool IsLosingTo(FieldPlayerController monster) => IsResting && 2 * monster.stHpRate > GlobalParameter.Get(ParameterType.PlayerHPRate, 100);

    /// <summary>Whether it has found no way to somebody, or has run from them, a moment ago.</summary>
    public bool IsLeftAlone(FieldPlayerController other) => leftAlone.TryGetValue(other, out var until) && Clock.Now < until;

    void FeelWounds(int healthRate)
    {
        var wasResting = IsResting;
        IsResting = healthRate < (wasResting ? Rested : Wounded);
        if (IsResting && !wasResting && IsRunning)
            NoteRest();
    }
}
