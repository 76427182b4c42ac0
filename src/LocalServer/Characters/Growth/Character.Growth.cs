namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Limit of job experience. Clients add skill prices to it, and these sums must not overflow.</summary>
    const int MostJobExp = 2_000_000_000;

    public int Level = 1;
    public long Exp;
    public int StatusPoints, Str = 1, Int = 1, Vit = 1, Men = 1, Dex = 1;
    public int Job = 1, JobLevel = 1, JobExp;

    /// <summary>Progress in the character's other jobs, and which jobs it has unlocked.</summary>
    public Dictionary<int, JobRecord> Jobs = [];

    /// <summary>
    /// Adds job experience, up to the limit. Older servers had no limit: higher numbers stay, and those that were too high for an <c>int</c>
    /// were stored as negative ones.
    /// </summary>
    public void AddJobExp(long more) => JobExp = (int)Math.Min((uint)JobExp + more, Math.Max(JobExp, MostJobExp));
}

public sealed class JobRecord
{
    public int Exp;
    public int MasterSkill;
    public bool IsOpen;
}
