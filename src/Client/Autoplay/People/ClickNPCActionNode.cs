using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Talks with somebody who stands near. If nobody comes, auto-play ends.</summary>
public sealed class ClickNPCActionNode : IActionNode, IDeliverablesAction<NPCElement?>
{
    const double Patience = 5;

    NPCElement? TargetNpc;
    double end;

    public bool isFinish { get; private set; }
    public IActionNode? nextNode { get; set; }

    // What somebody was to hear of may be sold or locked by now. Without news he would only show what else he has.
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
        // Time stands still while the player does something else.
        if (runner.Owner.skillContoroler.isAttacking() || AutoGuideUtils.isWindowOpen)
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

    // Some people have a double in the same place, for other levels or times.
    static NPCController? Find(NPCElement wanted)
    {
        var there = SceneManager.npcManager.FindAll(npc => npc.Exists() && npc.IsForceDisp
            && (npc.NpcElement.npcNo == wanted.npcNo || npc.NpcElement.position == wanted.position));
        return there.Find(npc => npc.NpcElement.npcNo == wanted.npcNo) ?? there.FirstOrDefault();
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("ClickNPC", () => new ClickNPCActionNode());
}
