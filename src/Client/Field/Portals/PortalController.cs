using OverheadPanel;

/// <summary>A spot that leads elsewhere.</summary>
public class PortalController : Component
{
    public enum PortalType { NORMAL, MYTOWER, EVOLUTION, QUEST_MAP, CHALLENGE, GRAID_QUEST_NEXT, USER_RAID, ETC }

    const float FarthestGround = 1000;

    SceneObject? m_effectObject;
    string m_releaseEffFileName = "";

    public PortalType m_portalType;

    /// <summary>0 for those that have no number.</summary>
    public int m_portal_id;

    /// <summary>0 leads nowhere, or elsewhere in the same field.</summary>
    public int m_toFieldNo;
    public int m_toEntransNo;
    public PortalLooksType m_locksType;
    public float m_collidedDist = 1;

    /// <summary>Quests that open it; less than 1 for none.</summary>
    public int UnlockQuestID1, UnlockQuestID2;

    public bool m_IsMinimapEnable = true;
    public bool m_unlockPortal;

    /// <summary>The next room of a group's quest, and the raid into which it leads.</summary>
    public int m_NextQuestID, m_UserRaidUID;

    /// <summary>When it goes, by the server's time.</summary>
    public DateTime? m_dispEndDate;

    /// <summary>Where it leads within a field.</summary>
    public Vector3? sendPosition;

    /// <summary>How high its name floats.</summary>
    public float m_DispNameTall = 4;

    /// <summary>The floor of a dungeon to which it leads.</summary>
    public virtual int ToFloorId { get; set; }

    public OverheadPanelPortal? overheadPanel { get; private set; }

    public bool inFieldTeleport => m_toFieldNo == 0 && sendPosition is not null;

    /// <summary>Shows those who walk by themselves where it leads within the field.</summary>
    public NavMeshLink? navMeshlink { get; private set; }

    public void CreateNaVMeshLink(Vector3 destination)
    {
        CommonUtilBase.AdjustHeight(ref destination, FarthestGround);
        navMeshlink = Object.GetOrAdd<NavMeshLink>();
        navMeshlink.endPoint = destination - Transform.Position;
        navMeshlink.bidirectional = false;
        navMeshlink.Enabled = m_unlockPortal;
    }

    public void SetText(string name)
    {
        if (!overheadPanel.Exists())
        {
            if (name.Length == 0 || UIManager.inst.overheadRoot is not { } root)
                return;
            overheadPanel = root.AddPanelPortal(this);
        }
        overheadPanel.portalName = name;
    }

    /// <summary>Says anew where it leads, for when more is known of that place.</summary>
    public virtual void Refresh()
    {
    }

    /// <summary>Says how it looks once its quests have opened it.</summary>
    public void SetReleaseEffect(string fileName) => m_releaseEffFileName = fileName;

    /// <summary>Opens it when its quests are done.</summary>
    public virtual void UnlockCheck()
    {
        if (!IsDone(UnlockQuestID1) || !IsDone(UnlockQuestID2))
            return;
        DispPortal(true);
        if (UnlockQuestID1 > 0 || UnlockQuestID2 > 0)
            SetPortalEffect(m_releaseEffFileName);
    }

    public void DispPortal(bool unlocked)
    {
        m_unlockPortal = unlocked;
        navMeshlink?.Enabled = unlocked;
        CommonUtilBase.SetActiveRecursively(Object, true);
    }

    public virtual void SetPortalDisable(bool disable) =>
        SetPortalEffect(disable ? PortalManager.NOT_RELESE_PORTAL_EFF_NAME : PortalManager.RELESE_PORTAL_EFF_NAME);

    /// <summary>Takes the look of a file; one that is not there leaves it without any.</summary>
    public void SetPortalEffect(string name) => Wear(EffectManager.GetPortalObject(name));

    public void SetPortalEffect(PortalLooksType looks) => Wear(EffectManager.GetPortalObject(m_locksType = looks));

    void Wear(SceneObject? effect)
    {
        if (m_effectObject.Exists())
            m_effectObject.Destroy();
        m_effectObject = effect;
        effect?.SetParent(Object, keepWorld: false);
        effect?.Transform.LocalPosition = Vector3.Zero;
        effect?.Active = true;
    }

    protected override void OnUpdate()
    {
        if (SceneManager.serverTimeManager.EmulationTime > m_dispEndDate)
            SceneManager.portalManager.Remove(this);
    }

    /// <summary>Whether a quest on which a way depends is done; 0 is none.</summary>
    public static bool IsDone(int questId) => questId < 1 || GameSystem.inst.questData.CheckQuestClear(questId);
}
