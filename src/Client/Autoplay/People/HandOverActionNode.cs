using System.Runtime.CompilerServices;
using static StringTable.TableData;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Says what the player has to do himself, and gives him time for it: as long as he is at it, and a moment to begin.</summary>
public sealed class HandOverActionNode : IActionNode
{
    public float Duration = 15;

    double _end;

    public bool isFinish => Clock.Now >= _end && AutoGuideUtils.isMainScreenQuiet;
    public IActionNode? nextNode { get; set; }

    /// <summary>What there is to do, in the words of the guide line.</summary>
    public static string TextFor(GELM.Quest.QuestInfo quest) => StringTable.GetStringTable(AutoGuideUI5,
        GameSystem.inst.guideLineManager.FindStep(quest.element.questId) is { missionDescText: { Length: > 0 } text } ? text : quest.element.name);

    public void OnStart()
    {
        _end = Clock.Now + Duration;
        if (GameSystem.inst.questData.FindQuestInfo(GlobalParameter.Get(ParameterType.QuestId, 0)) is not { } quest)
            return;
        InformTextWindow.ShowText(TextFor(quest));
        (AutoGuideStatus.Current!.Controller as AutoGuidePlayerController)?.NoteHandOver(GlobalParameter.Get(ParameterType.DestinationNPCNo, 0));
    }

    // A lesson has kept the player from it.
    public void OnUpdate()
    {
        if (GameSystem.inst.tutorialFlowManager.isHeld)
            _end = Clock.Now + Duration;
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("HandOver", () => new HandOverActionNode());
}
