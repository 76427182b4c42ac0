/// <summary>An achievement that was made.</summary>
public struct AchieveClearInfo
{
    public int achive_no;

    /// <summary>Its reward was taken.</summary>
    public bool gained;
}
