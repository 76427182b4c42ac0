using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Walks to a position that another node has provided.</summary>
public sealed class DeliverableMoveActionNode : MoveBaseActionNode, IDeliverablesAction<Vector3>
{
    public void SendParameter(Vector3 parameter) => UpdateMoveTo(0, parameter);
    public Vector3 GetParameter() => moveToPosition ?? Vector3.Zero;

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Move (Delivered)", () => new DeliverableMoveActionNode());
}
