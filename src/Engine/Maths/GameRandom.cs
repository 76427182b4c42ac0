namespace Engine;

/// <summary>The game's only source of random numbers. Tests set a seed to get the same numbers each time.</summary>
public static class GameRandom
{
    static Random _random = new();

    /// <summary>Restarts the random numbers with a seed. Equal seeds give equal sequences.</summary>
    public static void Seed(int seed) => _random = new Random(seed);

    /// <summary>Returns a random integer from min to below max.</summary>
    public static int Range(int min, int max) => max <= min ? min : _random.Next(min, max);

    /// <summary>Returns a random number from min to max.</summary>
    public static float Range(float min, float max) => min + (max - min) * _random.NextSingle();

    /// <summary>Random number from 0 to below 1.</summary>
    public static float Value => _random.NextSingle();
}
