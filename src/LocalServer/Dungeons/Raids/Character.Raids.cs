namespace LocalServer;

public sealed partial class Character
{
    /// <summary>What it has called and not met yet; none mostly.</summary>
    public RaidCall? RaidCall;

    /// <summary>What waits for it since a raid was won.</summary>
    public List<RaidReward> RaidRewards = [];
}

/// <summary>The right to begin a raid. Its number tells this one from all others.</summary>
public sealed record RaidCall(int Uid, int Raid);

/// <param name="Uid">The raid.</param>
/// <param name="Raid">What was fought in it.</param>
/// <param name="Place">By who did most, from 1 on.</param>
/// <param name="HasCalled">Whether it was this character who had called it.</param>
public sealed record RaidReward(int Uid, int Raid, int Place, bool HasCalled);
