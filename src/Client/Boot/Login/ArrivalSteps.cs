using System.Collections;

/// <summary>
/// Steps that features add to a login. They run one after the other when the character has arrived and the player can already act.
/// </summary>
public static class ArrivalSteps
{
    static readonly List<(Turn turn, Func<bool, IEnumerator> step)> steps = [];

    /// <summary>Order of the steps. Laps come last, since they take the player on to the next room.</summary>
    public enum Turn { News, Windows, Laps }

    /// <summary>Adds a step. Its argument tells whether the player has come from the title.</summary>
    public static void Add(Turn turn, Func<bool, IEnumerator> step) => steps.Add((turn, step));

    internal static IEnumerator Run(bool isTitleLogin)
    {
        // Each step is a separate task, so that an error in one does not stop the others.
        foreach (var (_, step) in steps.OrderBy(step => step.turn))
            yield return NetManager.inst.StartTask(step(isTitleLogin));
    }
}
