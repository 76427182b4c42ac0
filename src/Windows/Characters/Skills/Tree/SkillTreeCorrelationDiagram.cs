/// <summary>Connections between the nodes of a skill tree.</summary>
public sealed class SkillTreeCorrelationDiagram
{
    /// <summary>Position of a node: its category, the layer there, and the position in that layer.</summary>
    public readonly record struct Key(int category, int layer, int arrayIndex);

    /// <summary>Nodes that a node requires, and nodes that require it.</summary>
    public sealed class Transition
    {
        public List<Key> prevList { get; } = [];
        public List<Key> nextList { get; } = [];
    }

    public Dictionary<Key, Transition> transitionDic { get; } = [];

    /// <summary>Connections of a node; null if it has none.</summary>
    public Transition? GetTransition(Key key) => transitionDic.GetValueOrDefault(key);

    public void Join(Key before, Key after)
    {
        TransitionOf(after).prevList.Add(before);
        TransitionOf(before).nextList.Add(after);
    }

    /// <summary>The next node to the right in the same row; null if there is none.</summary>
    public Key? GetHorizontalChildKey(Key key) => GetTransition(key)?.nextList is [var first, ..] ? first : null;

    /// <summary>All nodes to the right of this one in the same row.</summary>
    public List<Key> GetHorizontalChildKeyList(Key key)
    {
        var line = new List<Key>();
        // The search ends at a node that was already visited, because nodes of two categories may require each other.
        for (var next = GetHorizontalChildKey(key); next is { } child && child != key && !line.Contains(child); next = GetHorizontalChildKey(child))
            line.Add(child);
        return line;
    }

    Transition TransitionOf(Key key) => transitionDic.TryGetValue(key, out var known) ? known : transitionDic[key] = new();
}
