/// <summary>Something that affects the own character for a while, or for good.</summary>
public interface IStatusEffectInfo
{
    int id { get; }
    string iconName { get; }

    /// <summary>Seconds that are left.</summary>
    float restTime { get; }

    /// <summary>Ends when the character is revived.</summary>
    bool reviveReset { get; }
    float effectValue { get; }

    /// <summary>Whether the value is a share, not a number.</summary>
    bool isShare => true;

    /// <summary>Explains it to the player; empty for what needs no words.</summary>
    string descText => "";

    void ProgressTime(float time);
    bool CheckSame(IStatusEffectInfo other);
}
