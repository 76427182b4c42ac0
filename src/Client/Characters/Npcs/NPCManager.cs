using System.Collections;
using MyRoomEdit;

/// <summary>All NPCs on the map, including objects that can be talked to.</summary>
public sealed class NPCManager : Component
{
    const double RENDER_CHECK_INTERVAL = 1, DISP_CHECK_INTERVAL = 1;

    readonly List<NPCController> npcList = [];
    double renderJudgeCount, m_dispCheckInterval;

    /// <summary>Raised for each NPC that is added to the map.</summary>
    public GameEvent<NPCController> onAdd { get; } = new();

    public SceneObject spownNpcRoot => field.Exists() ? field : field = new("SpownNpcRoot");

    static float dispDistance => GameConstants.Keep(static constants => constants.npcShowDistance);

    public NPCController? Find(Predicate<NPCController> predicate) => npcList.Find(predicate);
    public List<NPCController> FindAll(Predicate<NPCController> predicate) => npcList.FindAll(predicate);
    public List<NPCController>.Enumerator GetEnumerator() => npcList.GetEnumerator();

    /// <summary>Shows the NPCs that are near enough.</summary>
    public void CreateDrawNPCList()
    {
        npcList.RemoveAll(npc => !npc.Exists());
        foreach (var npc in npcList)
            npc.SetVisible(Vector3.DistanceSquared(PlayerController.inst.Transform.Position, npc.Transform.Position) <= dispDistance * dispDistance);
    }

    public void CheckDisplayAtLevelAndTime()
    {
        m_dispCheckInterval = 0;
        foreach (var npc in npcList)
        {
            if (npc.Exists())
                npc.CheckDispAtLevelAndTime();
        }
    }

    /// <summary>Makes all NPCs check one type of condition again.</summary>
    public void CheckDisp(NPCConditionType checkType)
    {
        foreach (var npc in npcList)
        {
            if (npc.Exists())
                npc.CheckDisp(checkType);
        }
        // The mark above an NPC with quests must not stay after the player has accepted the last one.
        m_dispCheckInterval = DISP_CHECK_INTERVAL;
    }

    public void SetRenderQueue(int queue) => npcList.ForEach(npc => npc.SetRenderQueue(queue));
    public void ResetRenderQueue() => npcList.ForEach(npc => npc.ResetRenderQueue());

    /// <summary>Removes all NPCs when the map changes.</summary>
    public void Reset()
    {
        foreach (var npc in npcList)
        {
            if (npc.Exists())
                npc.Object.Destroy();
        }
        npcList.Clear();
    }

    protected override void OnCreate()
    {
        if (GameSystem.inst is not { } game)
            return;
        Follow(game.questData.onQuestAccept, CheckAccepted);
        Follow(game.questData.onQuestAbort, CheckAccepted);
        Follow(game.questData.onQuestReport, CheckCleared);
        Follow(game.questData.onQuestProgress, CheckProgress);
        Follow(game.achieveData.onAddNewClearAchieve, CheckAchieved);
    }

    protected override void OnUpdate()
    {
        renderJudgeCount += Clock.Delta;
        m_dispCheckInterval += Clock.Delta;
        if (PlayerController.inst is null)
            return;
        if (renderJudgeCount > RENDER_CHECK_INTERVAL)
        {
            renderJudgeCount = 0;
            CreateDrawNPCList();
        }
        if (m_dispCheckInterval > DISP_CHECK_INTERVAL)
            CheckDisplayAtLevelAndTime();
    }

    void CheckAccepted(int quest) => CheckDisp(NPCConditionType.QUEST_ACCEPT);
    void CheckCleared(int quest) => CheckDisp(NPCConditionType.QUEST_CLEAR);
    void CheckAchieved(int achievement) => CheckDisp(NPCConditionType.ACHIEVE_ACCEPT);

    void CheckProgress(int quest)
    {
        if (GameSystem.inst.questData.GetQuestProgress(quest) >= 1)
            CheckDisp(NPCConditionType.QUEST_PROGRESS_HUNDRED);
    }

    // Adding and removing NPCs.

    /// <summary>
    /// Adds an NPC without a model, unless it does not exist for this player. <see cref="InitEmptyNPCTask"/> adds the model.
    /// </summary>
    public NPCController? CreateEmptyNPC(NPCElement row)
    {
        if (!row.isPermitLocale || IsOfAnotherRoom(row) || !IsForPlayer(row))
            return null;
        var npc = new SceneObject("NPC" + row.name, spownNpcRoot) { Layer = MorvikLayerMask.inst.RECEIVE_LIGHT }.Add<NPCController>();
        npc.NpcElement = row;
        npc.isRendering = false;
        npc.Enabled = false;
        npcList.Add(npc);
        onAdd.Raise(npc);
        return npc;
    }

    /// <summary>Loads and shows the model of an NPC. There is no callback if the NPC is removed before that.</summary>
    public IEnumerator InitEmptyNPCTask(Action<NPCController?>? callback, NPCController? npc)
    {
        if (npc is null)
        {
            callback?.Invoke(null);
            yield break;
        }
        npc.Enabled = true;
        npc.Init(npc.NpcElement);
        yield return npc.LoadModel();
        if (!npc.Exists())
            yield break;
        // Checks the conditions immediately, because NPCs would otherwise appear a second after the player.
        npc.CheckDispAtLevelAndTime();
        npc.SetVisible(true);
        callback?.Invoke(npc);
    }

    /// <summary>Makes an NPC check all its conditions again.</summary>
    public IEnumerator CheckDisp(NPCController npc)
    {
        if (npc.Exists())
            npc.CheckDisp(NPCConditionType.NON);
        yield break;
    }

    public TaskHandle AddNewNPCStart(Action<NPCController?>? callback, NPCElement row) => StartTask(InitEmptyNPCTask(callback, CreateEmptyNPC(row)));

    /// <summary>Adds an NPC after the map has been loaded.</summary>
    public IEnumerator AddNPCTask(Action<NPCController?>? callback, NPCElement? row)
    {
        if (row is null)
        {
            callback?.Invoke(null);
            yield break;
        }
        if (row.resident_effect_id.Length > 0)
            yield return EffectManager.instance.LoadEffectResource(null, GlobalResources.instance.effectData.Find(row.resident_effect_id), isResident: false);
        yield return AddNewNPCStart(callback, row);
    }

    /// <summary>Adds an object of a siege (battle for a fort), unless it already exists.</summary>
    public IEnumerator AddNPCTaskSiegeObj(Action<NPCController?>? callback, NPCElement? row, int objID) =>
        AddOnce(npc => npc.siegeObjectID == objID, callback, row);

    /// <summary>Adds the reward object of a raid, unless it already exists.</summary>
    public IEnumerator AddNPCTaskUserRaidReward(Action<NPCController?>? callback, NPCElement? row, int raid_uid) =>
        AddOnce(npc => npc.userRaidUID == raid_uid, callback, row);

    public void DestroyNPC(NPCController npc)
    {
        npcList.Remove(npc);
        if (npc.Exists())
            npc.Object.Destroy();
    }

    public void DestroyNPC(int npcNo) => FindAll(npc => npc.NpcElement.npcNo == npcNo).ForEach(DestroyNPC);

    public void DestroyNPCBySiegeObjID(int obj_id)
    {
        if (npcList.FindLast(npc => npc.siegeObjectID == obj_id) is { } npc)
            DestroyNPC(npc);
    }

    IEnumerator AddOnce(Predicate<NPCController> isIt, Action<NPCController?>? callback, NPCElement? row)
    {
        if (Find(isIt) is null)
            yield return AddNPCTask(callback, row);
    }

    static bool IsOfAnotherRoom(NPCElement row) => row.npcType == NPCType.MyRoom && MyRoomEditManager.GetInstance().owner != PlayerController.inst.playerNo;

    /// <summary>
    /// Whether an NPC exists for a player with this level and number of rebirths. The table also contains ranks from battles between game
    /// worlds; they count as 0, because there are no such battles yet.
    /// </summary>
    public static bool IsForPlayer(NPCElement row) => GlobalResources.instance.npcFilterData.IsDisplay(
        row.npcNo, wvw_rank: 0, PlayerController.inst.ReincarnationCount, PlayerController.inst.playerStatus.level);
}
