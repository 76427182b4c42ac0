/// <summary>A completed achievement.</summary>
public struct AchieveClearInfo
{
    public int achive_no;

    /// <summary>Whether the player has claimed the reward.</summary>
    public bool gained;
}
