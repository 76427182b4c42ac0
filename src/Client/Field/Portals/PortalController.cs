using OverheadPanel;

/// <summary>A portal on the map, which leads to another map or another position.</summary>
public class PortalController : Component
{
    public enum PortalType { NORMAL, MYTOWER, EVOLUTION, QUEST_MAP, CHALLENGE, GRAID_QUEST_NEXT, USER_RAID, ETC }

    const float FarthestGround = 1000;

    SceneObject? m_effectObject;
    string m_releaseEffFileName = "";

    public PortalType m_portalType;

    /// <summary>ID of the portal; 0 if it has none.</summary>
    public int m_portal_id;

    /// <summary>ID of the map to which the portal leads; 0 if it leads nowhere, or to another position on the same map.</summary>
    public int m_toFieldNo;
    public int m_toEntransNo;
    public PortalLooksType m_locksType;
    public float m_collidedDist = 1;

    /// <summary>IDs of the quests that unlock the portal; less than 1 for none.</summary>
    public int UnlockQuestID1, UnlockQuestID2;

    public bool m_IsMinimapEnable = true;
    public bool m_unlockPortal;

    /// <summary>
    /// ID of the next quest in a series, if the portal leads to that quest's room; unique ID of the raid, if the portal leads to a raid.
    /// </summary>
    public int m_NextQuestID, m_UserRaidUID;

    /// <summary>Server time at which the portal disappears; null if it is permanent.</summary>
    public DateTime? m_dispEndDate;

    /// <summary>Destination, if the portal leads to a position on the same map; null if it leads to an entrance.</summary>
    public Vector3? sendPosition;

    /// <summary>Height in metres at which the portal's name is shown.</summary>
    public float m_DispNameTall = 4;

    /// <summary>ID of the dungeon floor to which the portal leads.</summary>
    public virtual int ToFloorId { get; set; }

    public OverheadPanelPortal? overheadPanel { get; private set; }

    public bool inFieldTeleport => m_toFieldNo == 0 && sendPosition is not null;

    /// <summary>Link that tells the route search where the portal leads, if that is on the same map.</summary>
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

    /// <summary>Updates the displayed destination, when more is known about it.</summary>
    public virtual void Refresh()
    {
    }

    /// <summary>Sets the effect that the portal shows once its quests are completed.</summary>
    public void SetReleaseEffect(string fileName) => m_releaseEffFileName = fileName;

    /// <summary>Unlocks the portal if its quests are completed.</summary>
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

    /// <summary>Shows the effect with this name. If there is no such effect, the portal is shown without one.</summary>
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

    /// <summary>Whether a quest that unlocks a portal is completed. Always true for an ID below 1, which means no quest.</summary>
    public static bool IsDone(int questId) => questId < 1 || GameSystem.inst.questData.CheckQuestClear(questId);
}
