using System.Globalization;

namespace LocalServer;

/// <summary>Progress of a simulated player.</summary>
/// <param name="Line">Job line, which determines the weapon.</param>
/// <param name="Level">Level of the character.</param>
/// <param name="Rank">Rank of the character's job, from 1 to 7; 0 for the usual rank at this level.</param>
/// <param name="TakesOther">Whether the character has learned the second variant of skills that have two, instead of the first.</param>
public sealed record Strength(int Line, int Level, int Rank = 0, bool TakesOther = false)
{
    public const int LastRank = 7;
    const char Other = 'b';

    /// <summary>
    /// Reads a level, such as "30", or a level and a job's rank, such as "30/7". A "b" at the end stands for the second variants of skills.
    /// </summary>
    public static Strength Read(int line, string text)
    {
        var numbers = Array.ConvertAll(text.TrimEnd(Other).Split('/'), number => int.Parse(number, CultureInfo.InvariantCulture));
        return new(line, numbers[0], numbers.ElementAtOrDefault(1), text.EndsWith(Other));
    }

    public int JobIn(Server server)
    {
        var jobs = JobBalanceTests.Lines[Line].Jobs;
        return Rank > 0 ? Array.Find(jobs, job => server.Tables.jobData.FindByJobID(job)!.jobRank == Rank) : jobs[Level < 12 ? 0 : Level < 20 ? 1 : 2];
    }

    public override string ToString() => $"{JobBalanceTests.Lines[Line].Weapon} {Level}{(Rank > 0 ? $"/{Rank}" : "")}{(TakesOther ? Other : "")}";
}
