namespace Engine;

/// <summary>The one source of chance; a test gives it a seed.</summary>
public static class GameRandom
{
    static Random _random = new();

    /// <summary>Starts a known row of numbers.</summary>
    public static void Seed(int seed) => _random = new Random(seed);

    /// <summary>A whole number from min to below max.</summary>
    public static int Range(int min, int max) => max <= min ? min : _random.Next(min, max);

    /// <summary>A number from min to max.</summary>
    public static float Range(float min, float max) => min + (max - min) * _random.NextSingle();

    /// <summary>A number from 0 to below 1.</summary>
    public static float Value => _random.NextSingle();
}
