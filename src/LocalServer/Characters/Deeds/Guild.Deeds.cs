namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>What it has achieved, and when. Members who came later had no part in it.</summary>
    public Dictionary<int, DateTimeOffset> Achievements = [];

    /// <summary>How often its members have done what its achievements ask for.</summary>
    public Dictionary<int, int> Counted = [];
}
