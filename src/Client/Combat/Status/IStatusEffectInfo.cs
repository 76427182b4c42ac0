/// <summary>A status effect on the player's own character, temporary or permanent.</summary>
public interface IStatusEffectInfo
{
    int id { get; }
    string iconName { get; }

    /// <summary>Remaining seconds.</summary>
    float restTime { get; }

    /// <summary>Whether the effect ends when the character is revived.</summary>
    bool reviveReset { get; }
    float effectValue { get; }

    /// <summary>Whether the value is a fraction instead of an absolute number.</summary>
    bool isShare => true;

    /// <summary>Explanation for the player; empty if none is needed.</summary>
    string descText => "";

    void ProgressTime(float time);
    bool CheckSame(IStatusEffectInfo other);
}
