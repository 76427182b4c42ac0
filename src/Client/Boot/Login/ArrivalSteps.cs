using System.Collections;

/// <summary>What features still do when a character has arrived and may play already, one after the other.</summary>
public static class ArrivalSteps
{
    static readonly List<(Turn turn, Func<bool, IEnumerator> step)> steps = [];

    /// <summary>When a step has its turn. Laps lead on into the next room, so that nothing can come after them.</summary>
    public enum Turn { News, Windows, Laps }

    /// <summary>Adds a step; it is told whether the player came from the title.</summary>
    public static void Add(Turn turn, Func<bool, IEnumerator> step) => steps.Add((turn, step));

    internal static IEnumerator Run(bool isTitleLogin)
    {
        // Each is a task of its own, so that a fault in one does not stop the others.
        foreach (var (_, step) in steps.OrderBy(step => step.turn))
            yield return NetManager.inst.StartTask(step(isTitleLogin));
    }
}
