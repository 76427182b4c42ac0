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

    void ProgressTime(float time);
    bool CheckSame(IStatusEffectInfo other);
}
