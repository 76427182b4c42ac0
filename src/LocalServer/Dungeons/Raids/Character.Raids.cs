namespace LocalServer;

public sealed partial class Character
{
    /// <summary>The raid that the character has summoned and not fought yet; usually null.</summary>
    public RaidCall? RaidCall;

    /// <summary>Rewards of won raids that the character has not received yet.</summary>
    public List<RaidReward> RaidRewards = [];
}

/// <summary>Permission to start a raid. Its unique ID distinguishes it from all others.</summary>
public sealed record RaidCall(int Uid, int Raid);

/// <param name="Uid">Unique ID of the summoned raid.</param>
/// <param name="Raid">ID of the raid in the tables.</param>
/// <param name="Place">Rank by damage, beginning with 1.</param>
/// <param name="HasCalled">Whether this character summoned the raid.</param>
public sealed record RaidReward(int Uid, int Raid, int Place, bool HasCalled);
