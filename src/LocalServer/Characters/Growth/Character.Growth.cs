namespace LocalServer;

public sealed partial class Character
{
    public int Level = 1;
    public long Exp;
    public int StatusPoints, Str = 1, Int = 1, Vit = 1, Men = 1, Dex = 1;
    public int Job = 1, JobLevel = 1, JobExp;

    /// <summary>Progress in the character's other jobs, and which jobs it has unlocked.</summary>
    public Dictionary<int, JobRecord> Jobs = [];
}

public sealed class JobRecord
{
    public int Exp;
    public int MasterSkill;
    public bool IsOpen;
}
