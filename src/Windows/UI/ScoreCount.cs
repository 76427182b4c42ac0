using System.Collections;

/// <summary>Lets a score count up before the player's eyes.</summary>
public static class ScoreCount
{
    const double Lasts = 0.8;

    /// <param name="text">Where it stands.</param>
    /// <param name="score">Where it ends.</param>
    /// <param name="write">Puts a number into words.</param>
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
