using System.Runtime.CompilerServices;
using GELM.Quest;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Finds the monsters on this map that the tracked quest still requires, and passes their IDs to other nodes. If they are too strong, it
/// chooses other monsters.
/// </summary>
public abstract class QuestTargetBaseActionNode : IActionNode
{
    /// <summary>Whether the IDs are added to those that the other nodes already have, instead of replacing them.</summary>
    public bool AppendMonsterList;
    public IDeliverablesAction<HashSet<int>?>[] DeliverTargetNodes = [];

    public bool isFinish { get; private set; }
    public IActionNode? nextNode { get; set; }

    public void OnStart() => isFinish = false;

    public void OnUpdate()
    {
        var quest = AutoGuideUtils.FindHuntingQuest();
        if (quest is { acceptStatus: AcceptStatus.Accept })
            PlayerController.inst.autoGuideController.SayIfItGrowsFor(quest);
        int[] kinds = SceneManager.inst.currentField is { field_no: var here } && AutoGuideUtils.FindPrey(here) is { } prey && prey.fieldNo == here
            ? [.. Choose(prey.Kinds, quest)] : [];
        foreach (var receiver in DeliverTargetNodes)
        {
            var known = receiver.GetParameter() ?? [];
            if (!AppendMonsterList)
                known.Clear();
            known.UnionWith(kinds);
            receiver.SendParameter(known);
        }
        isFinish = true;
    }

    protected abstract IEnumerable<int> Choose(IReadOnlyList<int> prey, QuestInfo? quest);
}

/// <summary>Chooses monsters that have to be defeated for the quest, or others that give experience.</summary>
public sealed class CheckDefeatQuestActionNode : QuestTargetBaseActionNode
{
    protected override IEnumerable<int> Choose(IReadOnlyList<int> prey, QuestInfo? quest) =>
        quest is null ? prey : prey.Except(GuidePrey.ToCollectFrom(quest).Except(GuidePrey.ToDefeat(quest)));

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("CheckDefeatQuest", () => new CheckDefeatQuestActionNode());
}

/// <summary>Chooses monsters that drop items for the quest.</summary>
public sealed class CheckCollectQuestActionNode : QuestTargetBaseActionNode
{
    protected override IEnumerable<int> Choose(IReadOnlyList<int> prey, QuestInfo? quest) => quest is null ? [] : prey.Intersect(GuidePrey.ToCollectFrom(quest));

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("CheckCollectQuest", () => new CheckCollectQuestActionNode());
}
