using System.Runtime.CompilerServices;
using GELM.Quest;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Tells other nodes which kinds of monsters of this field the followed quest still wants. Where they are too strong, that is others.</summary>
public abstract class QuestTargetBaseActionNode : IActionNode
{
    /// <summary>Adds them to what the others know already.</summary>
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

/// <summary>Those that are to be defeated, or by which the character grows.</summary>
public sealed class CheckDefeatQuestActionNode : QuestTargetBaseActionNode
{
    protected override IEnumerable<int> Choose(IReadOnlyList<int> prey, QuestInfo? quest) =>
        quest is null ? prey : prey.Except(GuidePrey.ToCollectFrom(quest).Except(GuidePrey.ToDefeat(quest)));

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("CheckDefeatQuest", () => new CheckDefeatQuestActionNode());
}

/// <summary>Those that leave behind what is to be collected.</summary>
public sealed class CheckCollectQuestActionNode : QuestTargetBaseActionNode
{
    protected override IEnumerable<int> Choose(IReadOnlyList<int> prey, QuestInfo? quest) => quest is null ? [] : prey.Intersect(GuidePrey.ToCollectFrom(quest));

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("CheckCollectQuest", () => new CheckCollectQuestActionNode());
}
