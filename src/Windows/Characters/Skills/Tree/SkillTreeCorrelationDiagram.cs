/// <summary>Which node of a skill tree leads to which.</summary>
public sealed class SkillTreeCorrelationDiagram
{
    /// <summary>Where a node stands: in which layer of its category, and there in which place.</summary>
    public readonly record struct Key(int category, int layer, int arrayIndex);

    /// <summary>What a node builds on, and what builds on it.</summary>
    public sealed class Transition
    {
        public List<Key> prevList { get; } = [];
        public List<Key> nextList { get; } = [];
    }

    public Dictionary<Key, Transition> transitionDic { get; } = [];

    /// <summary>None for a node that stands alone.</summary>
    public Transition? GetTransition(Key key) => transitionDic.GetValueOrDefault(key);

    public void Join(Key before, Key after)
    {
        TransitionOf(after).prevList.Add(before);
        TransitionOf(before).nextList.Add(after);
    }

    /// <summary>The node that stands on the same line to the right.</summary>
    public Key? GetHorizontalChildKey(Key key) => GetTransition(key)?.nextList is [var first, ..] ? first : null;

    /// <summary>All that follow each other on the line to the right.</summary>
    public List<Key> GetHorizontalChildKeyList(Key key)
    {
        var line = new List<Key>();
        // Nodes of two categories may need each other.
        for (var next = GetHorizontalChildKey(key); next is { } child && child != key && !line.Contains(child); next = GetHorizontalChildKey(child))
            line.Add(child);
        return line;
    }

    Transition TransitionOf(Key key) => transitionDic.TryGetValue(key, out var known) ? known : transitionDic[key] = new();
}
