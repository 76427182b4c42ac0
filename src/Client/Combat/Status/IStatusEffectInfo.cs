/// <summary>A status effect on the player's own character, temporary or permanent.</summary>
public interface IStatusEffectInfo
{
    int id { get; }
    string iconName { get; }

    /// <summary>Remaining seconds of the effect.</summary>
    float restTime { get; }

    /// <summary>Whether the effect ends when the character is revived.</summary>
    bool reviveReset { get; }
    float effectValue { get; }

    /// <summary>Whether the effect's value is a fraction, such as 0.5 for 50 %, instead of an absolute number.</summary>
    bool isShare => true;

    /// <summary>Explanation of the effect for the player; empty if none is needed.</summary>
    string descText => "";

    void ProgressTime(float time);
    bool CheckSame(IStatusEffectInfo other);
}
