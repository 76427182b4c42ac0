using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static PortalController.PortalType;

public partial class PlayerController
{
    const string PortalSound = "Sound/241_PORTAL";

    /// <summary>
    /// Seconds to wait for a response after touching a portal. A server that does not respond must not block the player for ever.
    /// </summary>
    const double PortalPatience = 10;
    const double WarpTime = 2;
    const float Warped = 1;

    double portalTouchStartTime = double.NegativeInfinity;
    double? _portalEnd;
    bool _isOutsidePortals, _awaitsPortal;
    Vector3 _portalPlace;
    (Vector3 place, float yaw)? _expected;

    /// <summary>Enters the portal at which the player stands.</summary>
    public void CheckPortal()
    {
        var portal = SceneManager.portalManager.GetCollidedPortal(Transform.Position);
        var isResting = Clock.Now < portalTouchStartTime + GlobalResources.instance.constData.portalTouchInterval;
        // After a portal was used, none works for a moment. A player who steps into one during that time enters it afterwards.
        _awaitsPortal = isResting && portal is not null && (_awaitsPortal || _isOutsidePortals);
        _isOutsidePortals = portal is null;
        if (isResting || portal is null || PassesPortal())
            return;
        portalTouchStartTime = Clock.Now;
        if (portal.m_portalType == NORMAL && GlobalResources.instance.fieldData.Find(portal.m_toFieldNo) is { } field && !field.CheckLimitLevel(playerStatus.level))
        {
            OkDialog.Create(null, StringTable.GetStringTable(StringTable.TableData.TransportUI9),
                $"{StringTable.GetStringTable(StringTable.TableData.TransportUI14)}\n{field.limitLevelText}");
            return;
        }
        switch (portal.m_portalType)
        {
            case NORMAL or CHALLENGE:
                // Blocks the player's movement until the map changes, or until the server responds that it will not change.
                if (portal.m_toFieldNo > 0)
                    WaitForPortal();
                // Auto-play may start the next run only if the player has left the dungeon through its exit.
                DungeonAutoPlayConfig.validReplay = portal is { m_portalType: CHALLENGE, ToFloorId: ChallengeDungeonFloorData.EXIT_FLOOR_NO };
                if (UserRaidUtil.LeadsBack(portal.m_toFieldNo))
                    UserRaidUtil.ChangeMapUserRaidReception();
                else if (portal.sendPosition is { } place)
                    CommonApi.MapChange(portal.m_toFieldNo, place, 0);
                else
                    NetManager.inst.SendPacket(Touch(portal));
                break;
            case QUEST_MAP or ETC when portal.m_toFieldNo > 0:
                if (portal.sendPosition is { } former)
                    CommonApi.MapChange(portal.m_toFieldNo, former, 0);
                else
                    CommonApi.MapChange(portal.m_toFieldNo, portal.m_toEntransNo);
                break;
            case EVOLUTION when portal.m_toFieldNo > 0:
                StartTask(LeaveEvolution(portal));
                break;
            case GRAID_QUEST_NEXT when portal.m_NextQuestID > 0:
                StartTask(GoThere(dst => CommonUtilBase.WhileConnecting(GELM.Quest.META.RaidNextRoomJoin(dst, portal.m_NextQuestID))));
                break;
            case USER_RAID:
                UserRaidUtil.SaveReceptionBackInfo();
                StartTask(GoThere(dst => UserRaidUtil.UserRaidPortalExec(dst, portal.m_UserRaidUID)));
                break;
        }
    }

    // A player who jumps or dodges into a portal enters it as well.
    void LeapAtPortals() => _awaitsPortal |= _isOutsidePortals;

    // The exit of the dungeon lobby leads back to the player's previous map.
    PortalTouchRequestPacket Touch(PortalController portal) =>
        NetManager.inst.channelFieldNo == FieldSpecialElement.SystemFieldQueDunReception.fieldId && portal.m_toFieldNo == FieldSpecialElement.SystemFieldLoby.fieldId
            ? new(portal.Transform.Position, QueDunTransfer.WayBack.Field, QueDunTransfer.WayBack.Entrance)
            : new(portal.Transform.Position);

    // Asks before leaving an evolution dungeon, because items found there are lost.
    IEnumerator LeaveEvolution(PortalController portal)
    {
        var field = portal.m_toFieldNo;
        var entrance = portal.m_toEntransNo;
        var isLeaving = false;
        SceneManager.invalidGamePlay = true;
        UIManager.MainUIVisible = false;
        DoIdling();
        try
        {
            yield return YesNoDialog.Create(yes => isLeaving = yes, StringTable.GetStringTable(StringTable.TableData.MainMenuManagerUI3),
                StringTable.GetStringTable(StringTable.TableData.EvoDungeonMainMenu19));
        }
        finally
        {
            SceneManager.invalidGamePlay = false;
            UIManager.MainUIVisible = true;
            portalTouchStartTime = Clock.Now;
        }
        if (!isLeaving)
            yield break;
        NetManager.inst.isDumpSubbag = GlobalResources.instance.fieldEntranceData.Find(field, entrance) is not null;
        CommonApi.MapChange(field, entrance);
    }

    // Enters a room that belongs to other players, once the server has let the player join.
    IEnumerator GoThere(Func<Action<bool>, IEnumerator> join)
    {
        var hasJoined = false;
        SceneManager.invalidGamePlay = true;
        DoIdling();
        try
        {
            yield return join(joined => hasJoined = joined);
        }
        finally
        {
            SceneManager.invalidGamePlay = false;
            // If the server refuses, the player may try the portal again sooner.
            if (!hasJoined)
                portalTouchStartTime = Clock.Now - GlobalResources.instance.constData.portalTouchInterval / 2;
        }
    }

    void WaitForPortal()
    {
        SceneManager.invalidGamePlay = true;
        _portalEnd = Clock.Now + PortalPatience;
        _portalPlace = Transform.Position;
        SceneManager.soundManager.AddSound(PortalSound, Transform.Position);
        DoIdling();
    }

    /// <summary>
    /// Sets the direction in which the player looks after a teleport to another player on the same map, so that they face each other. The
    /// server sends only the position.
    /// </summary>
    public void LookAfterWarp(Vector3 place, float yaw) => _expected = (place, yaw);

    /// <summary>Runs after the server has moved the player's character to another position on the same map.</summary>
    public void OnWarped()
    {
        _way.Arrive(Transform.Position);
        SceneManager.switchConditionManager.EndWhatIsLeftBehind();
        if (_expected is var (place, yaw) && Vector3.Distance(Transform.Position, place) < Warped)
        {
            SetPositionImmediate(Transform.Position, new(0, yaw, 0));
            playerCamera.LookAhead();
        }
        _expected = null;
        // Plays the portal's sound at the destination, if the portal leads to another position on the same map.
        if (Clock.Now < portalTouchStartTime + WarpTime)
            SceneManager.soundManager.AddSound(PortalSound, Transform.Position);
    }

    // Lets the player move again after using a portal to another position on the same map. The server's only response to it is the new
    // position.
    void ReleasePortal()
    {
        if (_portalEnd is not { } end || !SceneManager.invalidGamePlay || NetManager.inst is not { isLoginWorking: false })
            _portalEnd = null;
        else if (Clock.Now > end || Vector3.Distance(_portalPlace, Transform.Position) > Warped)
        {
            _portalEnd = null;
            SceneManager.invalidGamePlay = false;
            portalTouchStartTime = Clock.Now;
        }
    }
}
