/// <summary>The people and things of the field that can be talked to.</summary>
public sealed partial class NPCManager : Component
{
    const double RENDER_CHECK_INTERVAL = 1, DISP_CHECK_INTERVAL = 1;

    readonly List<NPCController> npcList = [];
    double renderJudgeCount, m_dispCheckInterval;

    /// <summary>Raised with everybody who comes.</summary>
    public GameEvent<NPCController> onAdd { get; } = new();

    public SceneObject spownNpcRoot => field.Exists() ? field : field = new("SpownNpcRoot");

    static float dispDistance => GameConstants.Keep("NpcShowDistance", 999f);

    public NPCController? Find(Predicate<NPCController> predicate) => npcList.Find(predicate);
    public List<NPCController> FindAll(Predicate<NPCController> predicate) => npcList.FindAll(predicate);
    public List<NPCController>.Enumerator GetEnumerator() => npcList.GetEnumerator();

    /// <summary>Shows those who are near enough.</summary>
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

    /// <summary>Lets everybody look again at a kind of condition.</summary>
    public void CheckDisp(NPCConditionType checkType)
    {
        foreach (var npc in npcList)
        {
            if (npc.Exists())
                npc.CheckDisp(checkType);
        }
    }

    public void SetRenderQueue(int queue) => npcList.ForEach(npc => npc.SetRenderQueue(queue));
    public void ResetRenderQueue() => npcList.ForEach(npc => npc.ResetRenderQueue());

    /// <summary>Leaves the field empty for the next one.</summary>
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
}
