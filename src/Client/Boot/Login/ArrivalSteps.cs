using System.Collections;

/// <summary>
/// Steps that features add to a login. They run one after the other when the character is on the map and the player can already act.
/// </summary>
public static class ArrivalSteps
{
    static readonly List<(Turn turn, Func<bool, IEnumerator> step)> steps = [];

    /// <summary>Order of the steps. Laps (repeated dungeon runs) come last, because they take the player to the next room.</summary>
    public enum Turn { News, Windows, Laps }

    /// <summary>Adds a step. Its parameter is true if the player has come from the title screen.</summary>
    public static void Add(Turn turn, Func<bool, IEnumerator> step) => steps.Add((turn, step));

    internal static IEnumerator Run(bool isTitleLogin)
    {
        // Each step is a separate coroutine, so that an error in one does not stop the others.
        foreach (var (_, step) in steps.OrderBy(step => step.turn))
            yield return NetManager.inst.StartTask(step(isTitleLogin));
    }
}
