/// <summary>A deed that was done.</summary>
public struct AchieveClearInfo
{
    public int achive_no;

    /// <summary>Whether the reward was fetched.</summary>
    public bool gained;
}
