namespace LocalServer;

public sealed partial class Character
{
    public int[] Achievements = [];

    /// <summary>The achievements whose rewards it has not taken yet.</summary>
    public HashSet<int> Unclaimed = [];

    /// <summary>What it has taken for many achievements.</summary>
    public HashSet<int> GroupRewards = [];

    /// <summary>How often it has done what achievements ask for.</summary>
    public Dictionary<int, int> Slain = [];

    /// <summary>The day to which its daily ones belong.</summary>
    public DateOnly DeedDay;
}
