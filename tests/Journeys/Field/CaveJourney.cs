using Morvik.AutoGuide.ActionNode;

/// <summary>Base class for end-to-end tests in a cave with a boss at its end.</summary>
public abstract class CaveJourney : FieldJourney
{
    /// <summary>Whether auto-play leaves the fight against the boss to the player.</summary>
    protected static bool IsLeft => Own.autoGuideController.MainNode?.CurrentActionNode is LeaveFightActionNode;

    /// <summary>Raises the character's level so much that monsters on the way do no harm.</summary>
    protected void Rise()
    {
        OnServer!.Character.Level = 40;
        OnServer.ShowStatus();
        OnServer.Heal(OnServer.MaxHp);
    }

    protected void RunTo(Vector3 place)
    {
        Own.goal = place;
        Until(() => Own.goal is null || Vector3.Distance(Own.Transform.Position with { Y = 0 }, place with { Y = 0 }) < 0.6f, "the place", seconds: 10);
        Own.goal = null;
    }
}
