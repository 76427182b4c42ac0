using Morvik.AutoGuide.ActionNode;

namespace Morvik.AutoGuide;

/// <summary>The nodes that a graph can name. Each adds itself, beside its class.</summary>
public static class ActionNodeType
{
    static readonly Dictionary<string, Func<IActionNode>> actionNodeType = [];

    public static void Add(string type, Func<IActionNode> create) => actionNodeType.Add(type, create);

    /// <summary>What makes a node of a type; none for an unknown name.</summary>
    public static Func<IActionNode>? Find(string type) => actionNodeType.GetValueOrDefault(type);

    public static IReadOnlyCollection<string> GetKeyList() => actionNodeType.Keys;
}
