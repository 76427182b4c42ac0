using Morvik.AutoGuide.ActionNode;

namespace Morvik.AutoGuide;

/// <summary>All node types that a graph can use. Each node type registers itself in its own file.</summary>
public static class ActionNodeType
{
    static readonly Dictionary<string, Func<IActionNode>> actionNodeType = [];

    public static void Add(string type, Func<IActionNode> create) => actionNodeType.Add(type, create);

    /// <summary>Function that creates a node of the given type; null if the type is unknown.</summary>
    public static Func<IActionNode>? Find(string type) => actionNodeType.GetValueOrDefault(type);

    public static IReadOnlyCollection<string> GetKeyList() => actionNodeType.Keys;
}
