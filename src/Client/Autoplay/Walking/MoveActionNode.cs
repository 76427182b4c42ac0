using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Walks to a map, or to a position on it.</summary>
public sealed class MoveActionNode : MoveBaseActionNode
{
    public MoveActionNode()
    {
    }

    public MoveActionNode(int fieldNo, Vector3? position = null) => UpdateMoveTo(fieldNo, position);

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Move", () => new MoveActionNode());
}
