/*
 * Links the monster kinds of a map to the areas where they appear. One node looks up the kinds and
 * hands them on through SendParameter in OnFinish; the other two store what they receive and test
 * it in their own OnStart, so the graph must reach the lookup first. All three choose the next
 * node by whether they found anything.
 */
using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Passes the IDs of all monsters that live on a map to other nodes.</summary>
public sealed class FindAllMonsterInFieldActionNode() : ConditionBaseActionNode(FindAndKeep)
{
    public int targetFieldNo;
    public IDeliverablesAction<HashSet<int>?>[] DeliverTargetNodes = [];

    HashSet<int> savedMonsterList = [];

    public override void OnFinish()
    {
        // Runs after an empty lookup too, so receivers then get an empty set instead of keeping
        // the kinds of an earlier lookup. All are handed the same set instance.
        foreach (var receiver in DeliverTargetNodes)
            receiver.SendParameter(savedMonsterList);
    }

    static bool FindAndKeep(IActionNode sender)
    {
        var node = (FindAllMonsterInFieldActionNode)sender;
        node.savedMonsterList = [.. GlobalResources.instance.fieldMonsterData.GetMobNoListInField(node.targetFieldNo)];
        return node.savedMonsterList.Count > 0;
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("FindAllMonsterInField", () => new FindAllMonsterInFieldActionNode());
}

/// <summary>Finds an area of the current map where one of the wanted monsters appears, and passes the area to other nodes.</summary>
public sealed class FindMonsterFieldActionNode()
    : ConditionBaseActionNode(sender => ((FindMonsterFieldActionNode)sender).FieldMonsterList.Count > 0),
    IDeliverablesAction<HashSet<int>?>
{
    /// <summary>Whether to choose a different area each time.</summary>
    public bool RotateIndex;
    public IDeliverablesAction<FieldMonsterElement?>[] DeliverTargetNodes = [];

    HashSet<int>? registeredMonsterNoList;
    int currentIndex;

    /// <summary>
    /// Filtered again on each access, so the condition and OnFinish can see different areas if the
    /// map changes in between. Without received kinds or a current map the list is empty.
    /// </summary>
    List<FieldMonsterElement> FieldMonsterList => registeredMonsterNoList is not { } kinds || SceneManager.inst.currentField is not { } here ? []
        : GlobalResources.instance.fieldMonsterData.Find(here.field_no).FindAll(area => kinds.Contains(area.monster_no));

    public void SendParameter(HashSet<int>? parameter) => registeredMonsterNoList = parameter;
    public HashSet<int>? GetParameter() => registeredMonsterNoList;

    public override void OnFinish()
    {
        if (FieldMonsterList is not { Count: > 0 } areas)
            return;
        // The number of areas may differ from the last run: index 4 with 3 areas becomes 1, and
        // index 3 wraps to 0.
        currentIndex %= areas.Count;
        foreach (var receiver in DeliverTargetNodes)
            receiver.SendParameter(areas[currentIndex]);
        if (RotateIndex)
            currentIndex++;
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("FindMonsterField", () => new FindMonsterFieldActionNode());
}

/// <summary>Tests whether there are any monsters to look for.</summary>
public sealed class AnyTargetConditionActionNode()
    : ConditionBaseActionNode(sender => ((AnyTargetConditionActionNode)sender)._kinds?.Count > 0),
    IDeliverablesAction<HashSet<int>?>
{
    /// <summary>
    /// Null until another node sends its kinds; null and an empty set both fail the test.
    /// </summary>
    HashSet<int>? _kinds;

    public void SendParameter(HashSet<int>? parameter) => _kinds = parameter;
    public HashSet<int>? GetParameter() => _kinds;

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("Condition (Any Target)", () => new AnyTargetConditionActionNode());
}
