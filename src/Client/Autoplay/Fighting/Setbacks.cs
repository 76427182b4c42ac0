namespace Morvik.AutoGuide;

/// <summary>How often something went badly on one level. With the next level it is forgotten.</summary>
readonly record struct Setbacks(int Level, int Count)
{
    public int On(int level) => Level == level ? Count : 0;

    public Setbacks After(int level) => new(level, On(level) + 1);
}
