using System.Runtime.CompilerServices;
using static StringTable.TableData;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Says what the player has to do himself, and gives him time for it: as long as he does anything at all, and a while to begin.</summary>
public sealed class HandOverActionNode : IActionNode
{
    /// <summary>Once it is done nobody has to make up his mind.</summary>
    const float WhenDone = 4;

    public float Duration = 15;

    double _since, _lastUsed;
    int _questId;
    NPCElement? _person;

    public bool isFinish => Clock.Now >= _since + (IsLeft ? Duration : WhenDone) && AutoGuideUtils.isMainScreenQuiet;
    public IActionNode? nextNode { get; set; }

    // Some quests want several people to be met. Their list may be a new one after each window.
    bool IsLeft => GameSystem.inst.questData.FindQuestInfo(_questId) is { } quest && AutoGuideUtils.IsLeftToThePlayer(quest) && AutoGuideUtils.FindWhomToMeet(quest) == _person;

    /// <summary>What there is to do, in the words of the guide line.</summary>
    public static string TextFor(GELM.Quest.QuestInfo quest) => StringTable.GetStringTable(AutoGuideUI5,
        GameSystem.inst.guideLineManager.FindStep(quest.element.questId) is { missionDescText: { Length: > 0 } text } ? text : quest.element.name);

    public void OnStart()
    {
        _since = Clock.Now;
        _lastUsed = Input.LastUsed;
        _questId = GlobalParameter.Get(ParameterType.QuestId, 0);
        _person = GlobalResources.instance.npcData.Find(GlobalParameter.Get(ParameterType.DestinationNPCNo, 0));
        if (GameSystem.inst.questData.FindQuestInfo(_questId) is { } quest)
            InformTextWindow.ShowText(TextFor(quest), isDuplicationCheck: true);
    }

    public void OnUpdate()
    {
        if (_lastUsed == Input.LastUsed && !PadInput.inst.anyAssignedPadInput && !GameSystem.inst.tutorialFlowManager.isHeld && AutoGuideUtils.isMainScreenQuiet)
            return;
        _lastUsed = Input.LastUsed;
        _since = Clock.Now;
    }

    public void OnFinish()
    {
        Leave();
        if (IsLeft && _person is not null)
            InformTextWindow.ShowText(AutoGuideUtils.WaitingText(_person));
    }

    /// <summary>Notes that it was left to the player, so that the guide goes on with something else.</summary>
    public void Leave() => PlayerController.inst.autoGuideController.NoteHandOver(_person?.npcNo ?? 0);

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("HandOver", () => new HandOverActionNode());
}
