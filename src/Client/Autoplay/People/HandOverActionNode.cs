using System.Runtime.CompilerServices;
using static StringTable.TableData;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Tells the player what only they can do for a quest. Then waits for some seconds, and for longer while the player is active.
/// </summary>
public sealed class HandOverActionNode : IActionNode
{
    /// <summary>Seconds to wait after the player has completed their part of the quest.</summary>
    const float WhenDone = 4;

    public float Duration = 15;

    double _since, _lastUsed;
    int _questId;
    NPCElement? _person;

    public bool isFinish => Clock.Now >= _since + (IsLeft ? Duration : WhenDone) && AutoGuideUtils.isMainScreenQuiet;
    public IActionNode? nextNode { get; set; }

    // Whether the player still has to talk to this NPC for the quest. Looks the quest up each time, because windows may replace the list of
    // quests.
    bool IsLeft => GameSystem.inst.questData.FindQuestInfo(_questId) is { } quest && AutoGuideUtils.IsLeftToThePlayer(quest) && AutoGuideUtils.FindWhomToMeet(quest) == _person;

    /// <summary>
    /// Text that tells the player what to do for a quest. It comes from the guide line (the game's directions for players) if that has a
    /// step for the quest; otherwise it is the quest's name.
    /// </summary>
    public static string TextFor(GELM.Quest.QuestInfo quest) => StringTable.GetStringTable(AutoGuideUI5,
        GameSystem.inst.guideLineManager.FindStep(quest.element.questId) is { missionDescText: { Length: > 0 } text } ? text : quest.element.name);

    public void OnStart()
    {
        _since = Clock.Now;
        _lastUsed = Input.LastUsed;
        _questId = GlobalParameter.Get(ParameterType.QuestId, 0);
        _person = GlobalResources.instance.npcData.Find(GlobalParameter.Get(ParameterType.DestinationNPCNo, 0));
        // The character may have passed the NPC on its way. The talk key would then address somebody else in front of the character.
        if (_person is not null)
            PlayerController.inst.FaceTo(_person.position);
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

    /// <summary>Remembers that this part of the quest was left to the player, so that auto-play continues with something else.</summary>
    public void Leave() => PlayerController.inst.autoGuideController.NoteHandOver(_person?.npcNo ?? 0);

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("HandOver", () => new HandOverActionNode());
}
