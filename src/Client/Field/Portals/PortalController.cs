/// <summary>A spot that leads elsewhere.</summary>
public partial class PortalController : Component
{
    public enum PortalType { NORMAL, MYTOWER, EVOLUTION, QUEST_MAP, CHALLENGE, GRAID_QUEST_NEXT, USER_RAID, ETC }

    public PortalType m_portalType;
    public int m_portal_id;
    public int m_toFieldNo, m_toEntransNo;
    public PortalLooksType m_locksType;
    public float m_collidedDist = 1;
    public int UnlockQuestID1, UnlockQuestID2;
    public bool m_IsMinimapEnable = true;
    public bool m_unlockPortal;

    /// <summary>Where it leads within the same field.</summary>
    public Vector3? sendPosition;

    public bool inFieldTeleport => m_toFieldNo == 0 && sendPosition != null;

    /// <summary>Opens it once its quests are done.</summary>
    public virtual void UnlockCheck() => m_unlockPortal = IsDone(UnlockQuestID1) && IsDone(UnlockQuestID2);

    static bool IsDone(int questId) => questId < 1 || GameSystem.inst.questData.CheckQuestClear(questId);
}
