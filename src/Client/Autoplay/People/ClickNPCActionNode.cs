using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Talks to an NPC nearby. If the NPC does not appear, auto-play stops.</summary>
public sealed class ClickNPCActionNode : IActionNode, IDeliverablesAction<NPCElement?>
{
    const double Patience = 5;

    NPCElement? TargetNpc;
    double end;

    public bool isFinish { get; private set; }
    public IActionNode? nextNode { get; set; }

    // Whether talking to the NPC is useless, because the quest's items were sold or locked on the way. The NPC would then only show the
    // usual menu.
    static bool IsInVain => GameSystem.inst.questData.FindQuestInfo(GlobalParameter.Get(ParameterType.QuestId, 0)) is
        { acceptStatus: GELM.Quest.AcceptStatus.Accept, isWaitReport: false, isOver: false, element.isTargetCollect: true };

    public void SendParameter(NPCElement? parameter) => TargetNpc = parameter;
    public NPCElement? GetParameter() => TargetNpc;

    public void OnStart()
    {
        isFinish = TargetNpc is null || IsInVain;
        end = Clock.Now + Patience;
    }

    public void OnUpdate()
    {
        var runner = AutoGuideStatus.Current!.Controller;
        // Restart the waiting time while the player is doing something else.
        if (runner.Owner.skillContoroler.isAttacking() || AutoGuideUtils.isWindowOpen || AutoGuideUtils.isSelectingButtons)
            end = Clock.Now + Patience;
        else if (Find(TargetNpc!) is { } person)
        {
            runner.Owner.DoIdling();
            person.ExecNPCTap(GlobalParameter.Get(ParameterType.ForceNpcTalk, false));
            isFinish = true;
        }
        else if (Clock.Now > end)
            (runner as AutoGuidePlayerController)?.StopNodeForced();
    }

    // Finds the NPC, or another one at the same position. Some NPCs exist twice there, for different levels or times of day.
    static NPCController? Find(NPCElement wanted)
    {
        var there = SceneManager.npcManager.FindAll(npc => npc.Exists() && npc.IsForceDisp
            && (npc.NpcElement.npcNo == wanted.npcNo || npc.NpcElement.position == wanted.position));
        return there.Find(npc => npc.NpcElement.npcNo == wanted.npcNo) ?? there.FirstOrDefault();
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("ClickNPC", () => new ClickNPCActionNode());
}
