using System.Runtime.CompilerServices;
using GELM.Quest;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Tells other nodes which kinds of monsters the followed quest still wants.</summary>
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
        int[] kinds = GameSystem.inst.questData.trackingQuestInfo is { isClear: false } quest ? [.. Wanted(quest)] : [];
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

    protected abstract IEnumerable<int> Wanted(QuestInfo quest);
}

/// <summary>Those that are to be defeated.</summary>
public sealed class CheckDefeatQuestActionNode : QuestTargetBaseActionNode
{
    protected override IEnumerable<int> Wanted(QuestInfo quest) => GuidePrey.ToDefeat(quest);

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("CheckDefeatQuest", () => new CheckDefeatQuestActionNode());
}

/// <summary>Those of this field that leave behind what is to be collected.</summary>
public sealed class CheckCollectQuestActionNode : QuestTargetBaseActionNode
{
    protected override IEnumerable<int> Wanted(QuestInfo quest) => SceneManager.inst.currentField is not { } field ? []
        : GuidePrey.ToCollectFrom(quest).Intersect(GlobalResources.instance.fieldMonsterData.GetMobNoListInField(field.field_no));

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("CheckCollectQuest", () => new CheckCollectQuestActionNode());
}
