using GELM.Quest;
using Morvik.AutoGuide.ActionNode;
using static GuideLineElement;

namespace Morvik.AutoGuide;

// Creates auto-play graphs for single tasks, such as walking to an NPC. The result is null if there is no route.
public static partial class AutoGuideNodePresets
{
    const float OutOfSight = 3;

    static GlobalResources Tables => GlobalResources.instance;

    static int FieldNo => SceneManager.inst.currentField?.field_no ?? 0;

    /// <summary>
    /// Creates the graph for a step of the guide line (the game's directions for players): walking to its destination, or working on its
    /// quest.
    /// </summary>
    public static IActionNode? CreateFromGuideline(GuideLineElement step)
    {
        // The character's level is too low for this step, so it gains experience first.
        if (GuidelineManager.FindTooEarly(step) is { } later)
            return CreateDefeatAndCollectQuest(later);
        var target = step.targetInfo;
        var quest = FindQuest(step);
        return target.type switch
        {
            TargetType.None => quest is null ? null : CreateFromQuest(quest),
            TargetType.Npc => CreateNPCActionPreset(Tables.npcData.Find(target.id), quest, step.forceNpcTalk, step.isUseTransportNpc),
            TargetType.NpcShopNo =>
                CreateNPCActionPreset(GuidelineUtils.GetNearestNPCByShopNo(target.id, target.npcType, currentFieldOnly: false),
                    quest, step.forceNpcTalk),
            TargetType.Portal => CreatePortalActionPreset(Tables.fieldPortalData.FindFromPortalId(target.id)),
            TargetType.PortalTrans => GetPreset(PresetType.MoveToField, target.id, step.isUseTransportNpc),
            TargetType.Position => new MoveActionNode(target.id > 0 ? target.id : step.showFieldsNo.FirstOrDefault(), target.position),
            _ => null,
        };
    }

    /// <summary>
    /// Creates the graph for a quest: walking to the NPC who gives the quest or receives the report, or hunting the quest's monsters.
    /// </summary>
    public static IActionNode? CreateFromQuest(QuestInfo quest) => quest switch
    {
        { acceptStatus: AcceptStatus.Accept, isWaitReport: true } or { isOver: true } => CreateNPCActionPreset(Tables.npcData.FindListener(quest.element.shopNo, quest.element.acceptNpc), quest),
        { acceptStatus: AcceptStatus.Accept, element: { isTargetDefeat: true } or { isTargetCollect: true } } => CreateDefeatAndCollectQuest(quest),
        // The NPC who gives the quest also lets the player into the quest's own map.
        { acceptStatus: AcceptStatus.NoAccept } or { element.isTargetSpDefeat: true } => CreateNPCActionPreset(Tables.npcData.Find(quest.element.acceptNpc), quest),
        _ => null,
    };

    /// <summary>Creates the graph for fighting on a quest's own map; null if the character is not on one.</summary>
    public static IActionNode? CreateForQuestMap() =>
        GameSystem.inst.dungeonController is QuestRoomController ? GetPreset(PresetType.SpecialDefeat) : null;

    /// <summary>Creates the graph for walking to an NPC and talking, optionally about a quest.</summary>
    static IActionNode? CreateNPCActionPreset(NPCElement? person, QuestInfo? quest, bool isForceTalk = false, bool? viaTransport = null)
    {
        if (person is null)
            return null;
        GlobalParameter.Set(ParameterType.DestinationNPCNo, person.npcNo);
        GlobalParameter.Set(ParameterType.ForceNpcTalk, isForceTalk);
        GlobalParameter.Set(ParameterType.QuestId, quest?.element.questId ?? 0);
        IActionNode? last = null;
        var first = GetPreset(PresetType.MoveAndTapToNPC, person.fieldNo, ref last, viaTransport);
        if (quest is not null)
            GetPreset(quest.acceptStatus == AcceptStatus.NoAccept ? PresetType.CheckQuestAccept : PresetType.CheckQuestNotAccept, ref last);
        return first;
    }

    /// <summary>Creates the graph for travelling to a map and then continuing with another node.</summary>
    public static IActionNode CreateWayBack(int fieldNo, IActionNode next)
    {
        IActionNode? last = null;
        var first = GetPreset(PresetType.MoveToField, fieldNo, ref last);
        last!.nextNode = next;
        return first;
    }

    /// <summary>Creates the graph for walking to a shopkeeper and buying tea.</summary>
    public static IActionNode CreateForTea(NPCElement seller) =>
        CreateWayBack(seller.fieldNo, new MoveToNPCActionNode { TargetNPCNo = seller.npcNo, MustArrive = true, nextNode = new BuyTeaActionNode(seller) });

    /// <summary>
    /// Creates the graph for walking to an NPC with whom only the player can complete the quest; null if the quest has no such NPC.
    /// </summary>
    public static IActionNode? CreateForThePlayer(QuestInfo quest)
    {
        if (AutoGuideUtils.FindWhomToMeet(quest) is not { } person)
            return null;
        GlobalParameter.Set(ParameterType.DestinationNPCNo, person.npcNo);
        GlobalParameter.Set(ParameterType.QuestId, quest.element.questId);
        return GetPreset(PresetType.LeadToNPC, person.fieldNo, GameSystem.inst.guideLineManager.FindStep(quest.element.questId)?.isUseTransportNpc);
    }

    /// <summary>Finds the unfinished quest that belongs to a step of the guide line (the game's directions for players).</summary>
    static QuestInfo? FindQuest(GuideLineElement step) => !step.isQuestTarget ? null
        : GameSystem.inst.questData.questInfoList.Find(quest => step.CheckConditionId(quest.element.questId) && !quest.isClear);

    static IActionNode? CreatePortalActionPreset(FieldPortalElement? portal)
    {
        if (portal is null)
            return null;
        GlobalParameter.Set(ParameterType.DestinationPortalId, portal.portal_id);
        return GetPreset(PresetType.MoveToPortal, portal.to_field_no);
    }

    /// <summary>Creates the graph for hunting the monsters of a quest, or other monsters if the quest's are too strong.</summary>
    static IActionNode? CreateDefeatAndCollectQuest(QuestInfo quest)
    {
        if (AutoGuideUtils.FindRuler(quest, FieldNo) is { } ruler)
            return CreateWayToRuler(ruler);
        var fieldNo = quest.element.autoTargetFieldNo > 0 ? quest.element.autoTargetFieldNo : AutoGuideUtils.FindPrey(quest, FieldNo)?.fieldNo ?? 0;
        return fieldNo == 0 ? null : GetPreset(PresetType.DefeatAndCollectQuest, fieldNo);
    }

    /// <summary>Creates the graph for hunting the monsters that give the most experience.</summary>
    public static IActionNode? CreateToGrow() => AutoGuideUtils.FindHerd(FieldNo) is { } herd ? GetPreset(PresetType.DefeatAndCollectQuest, herd.fieldNo) : null;

    /// <summary>Creates the graph for walking towards a boss. The character stops before the boss notices it.</summary>
    static IActionNode CreateWayToRuler(GuidePrey ruler)
    {
        var kind = Tables.monsterData.Find(ruler.Kinds[0])!;
        return CreateWayBack(ruler.fieldNo, new MoveActionNode(ruler.fieldNo, ruler.Nearest(PlayerController.inst.Transform.Position))
        {
            stopDistance = kind.sight + OutOfSight,
            nextNode = new LeaveFightActionNode(kind),
        });
    }

    static IActionNode GetPreset(PresetType preset, int fieldNo, bool? viaTransport = null)
    {
        IActionNode? last = null;
        return GetPreset(preset, fieldNo, ref last, viaTransport);
    }

    // Each step of the guide line (the game's directions for players) can set whether the character may use the ferry or teleport to its
    // home town.
    static IActionNode GetPreset(PresetType preset, int fieldNo, ref IActionNode? lastNode, bool? viaTransport = null)
    {
        GlobalParameter.Set(ParameterType.DestinationFieldNo, fieldNo);
        var isByFerry = viaTransport ?? Tables.constData.autoGuideDefaultViaTransport != 0;
        GlobalParameter.Set(ParameterType.UsePortal, isByFerry ? 1 : 0);
        return GetPreset(preset, ref lastNode);
    }
}
