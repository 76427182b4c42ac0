using System.Collections;
using Morvik.Context;
using static DialogBase.BackgroundType;
using static GameConstants;
using static StringTable.TableData;

public partial class NPCController
{
    /// <summary>
    /// Runs the service that an NPC offers. The map's menu can also run it without the NPC. Calls back at the end, except for services
    /// after which the player simply continues playing.
    /// </summary>
    public static IEnumerator ExecNpcBehaviorTask(Action<WindowResult> externalCallBack, NPCElement npcElement, FieldPlayerController? fieldPlayerController)
    {
        var kind = KindFor(npcElement);
        var service = NpcServices.Find(kind);
        if (RefusalFor(kind) is { } refusal)
        {
            yield return refusal;
            externalCallBack(WindowResult.Back);
            yield break;
        }
        if (service is { } known)
            yield return known.Work(npcElement, fieldPlayerController);
        else if (!NpcServices.IsIdle(kind))
            NotOpenYet.Tell($"what {npcElement.name} offers ({kind})");

        if (service?.Ending == NpcServices.Ending.QuestsAndReport)
            GameSystem.inst.questData.UpdateQuestInfoListAsync();
        if (service is { Ending: not NpcServices.Ending.Release })
            externalCallBack(WindowResult.Back);
        else
            HandBack();
    }

    // Some NPCs first want the player to link an account, and offer that instead of their usual service.
    static NPCType KindFor(NPCElement npc) =>
        Morvik.CommonUtil.isNeedDravonoAccountNPC(npc.npcNo) && !CommonApi.isLastAuthGm && !ZovAuthService.isSmsLinked ? NPCType.ZovAccountNpc : npc.npcType;

    /// <summary>
    /// Returns the dialog that explains why a type of service is not available to the player now; null if it is available.
    /// </summary>
    public static OkDialog? RefusalFor(NPCType kind)
    {
        var own = PlayerController.inst;
        if (ChangesCharacter(kind) && (own.isFixedAvatar || own.isMountAction || ShortCutManager.m_inst is { isFixed: true }))
            return OkDialog.Create(null, "", own.isMountAction ? MountExec.getOffFirst : StringTable.GetStringTable(TransformUI1), InvisibleButton);
        return NpcServices.Find(kind) is { IsRestricted: true } && SceneManager.inst.isStatusRestrictField
            ? OkDialog.Tell(OfficialPvMenuUI22)
            : null;
    }

    static bool ChangesCharacter(NPCType kind) => kind is NPCType.Blacksmith or NPCType.JobChange or NPCType.JobChangeRank or NPCType.HairSalon
        or NPCType.Reincarnation or NPCType.CaseManager or NPCType.TotalJobChange;
}
