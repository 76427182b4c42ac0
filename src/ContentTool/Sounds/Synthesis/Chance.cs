namespace ContentTool.Sounds;

/// <summary>Random numbers that are the same in each build, because they begin with a fixed seed.</summary>
public struct Chance(uint seed)
{
    uint _state = seed * 2654435769 + 974711;

    /// <summary>Random number from -1 to 1.</summary>
    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (int)_state * (1f / int.MaxValue);
    }
}
