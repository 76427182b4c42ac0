using System.Globalization;

namespace LocalServer;

/// <summary>How far somebody of a line of jobs has come.</summary>
/// <param name="Line">What he fights with.</param>
/// <param name="Level">His level.</param>
/// <param name="Rank">That of his job; 0 for what is usual at his level.</param>
public sealed record Strength(int Line, int Level, int Rank = 0)
{
    public const int LastRank = 7;

    /// <summary>Reads "30" or "30/7".</summary>
    public static Strength Read(int line, string text)
    {
        var numbers = Array.ConvertAll(text.Split('/'), number => int.Parse(number, CultureInfo.InvariantCulture));
        return new(line, numbers[0], numbers.ElementAtOrDefault(1));
    }

    public int JobIn(Server server)
    {
        var jobs = JobBalanceTests.Lines[Line].Jobs;
        return Rank > 0 ? Array.Find(jobs, job => server.Tables.jobData.FindByJobID(job)!.jobRank == Rank) : jobs[Level < 12 ? 0 : Level < 20 ? 1 : 2];
    }

    public override string ToString() => $"{JobBalanceTests.Lines[Line].Weapon} {Level}{(Rank > 0 ? $"/{Rank}" : "")}";
}
