using System.Runtime.CompilerServices;

namespace GELM.Quest;

/// <summary>Sample data for the window preview: the quests of an experienced player.</summary>
static class QuestSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<QuestContentView>(page => page.Object.Add<QuestContentViewController>().SetContent(SomeQuests()));

    static List<QuestInfo> SomeQuests()
    {
        const int next = 12;
        PlayerController.inst.playerStatus.level = next;
        var quests = GameSystem.inst.questData.questInfoList;
        quests.AddRange(GlobalResources.instance.questData.FindAll(_ => true).Select(quest =>
            new QuestInfo { element = quest, acceptStatus = quest.questId < next ? AcceptStatus.Reported : AcceptStatus.Accept, isWaitReport = quest.questId == next }));
        return quests;
    }
}
