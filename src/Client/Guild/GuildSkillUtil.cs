using System.Collections;

/// <summary>What the skills of the own guild do for its members. No guild has learned any yet.</summary>
public static class GuildSkillUtil
{
    /// <summary>Tells how much more merchants pay, as a share of the price.</summary>
    public static IEnumerator GetSellUpSkillStatus(Action<float> callback)
    {
        callback(0);
        yield break;
    }
}
