namespace LocalServer;

public sealed partial class Character
{
    /// <summary>The raid that the character has called and not fought yet; usually null.</summary>
    public RaidCall? RaidCall;

    /// <summary>Rewards of won raids that the character has not received yet.</summary>
    public List<RaidReward> RaidRewards = [];
}

/// <summary>The right to begin a raid. Its own number tells it from all other calls.</summary>
public sealed record RaidCall(int Uid, int Raid);

/// <param name="Uid">Unique number of the raid's call.</param>
/// <param name="Raid">Number of the raid in the tables.</param>
/// <param name="Place">Place by damage, from 1 on.</param>
/// <param name="HasCalled">Whether this character had called the raid.</param>
public sealed record RaidReward(int Uid, int Raid, int Place, bool HasCalled);
