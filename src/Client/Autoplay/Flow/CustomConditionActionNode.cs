/*
 * Branches a graph on a stored game value, which is read once when the node starts.
 */
using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Compares a game value, such as the character's health, with a number.</summary>
public sealed class CustomConditionActionNode() : ConditionBaseActionNode(Check)
{
    public ParameterType valueType;
    public ComparisonType comparisonType;
    public int comparisonValue;

    static bool Check(IActionNode sender)
    {
        var node = (CustomConditionActionNode)sender;
        // The cast unboxes, so the stored value must be an int: a bool throws, and so does a value
        // not yet set.
        return node.comparisonType.Holds((int)GlobalParameter.Get(node.valueType), node.comparisonValue);
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Condition", () => new CustomConditionActionNode());
}
