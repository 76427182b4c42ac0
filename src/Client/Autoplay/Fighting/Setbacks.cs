namespace Morvik.AutoGuide;

/// <summary>Number of setbacks, such as lost fights, at one character level. The count restarts at 0 with the next level.</summary>
readonly record struct Setbacks(int Level, int Count)
{
    public int On(int level) => Level == level ? Count : 0;

    public Setbacks After(int level) => new(level, On(level) + 1);
}
