using System.Collections;

/// <summary>Animates a score that counts up to its final value.</summary>
public static class ScoreCount
{
    const double Lasts = 0.8;

    /// <param name="text">Text that shows the score.</param>
    /// <param name="score">Final value.</param>
    /// <param name="write">Formats a value.</param>
    public static void Start(Text text, long score, Func<long, string> write) => text.StartTask(Count(text, score, write));

    static IEnumerator Count(Text text, long score, Func<long, string> write)
    {
        for (var begun = Clock.Now; Clock.Now - begun < Lasts;)
        {
            var left = 1 - (Clock.Now - begun) / Lasts;
            text.Value = write((long)(score * (1 - left * left * left)));
            yield return null;
        }
        text.Value = write(score);
    }
}
