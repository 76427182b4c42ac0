namespace Morvik.AutoGuide;

/// <summary>Number of setbacks on one level. It starts again at 0 with the next level.</summary>
readonly record struct Setbacks(int Level, int Count)
{
    public int On(int level) => Level == level ? Count : 0;

    public Setbacks After(int level) => new(level, On(level) + 1);
}
