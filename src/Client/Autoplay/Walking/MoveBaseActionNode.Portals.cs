namespace Morvik.AutoGuide.ActionNode;

// Uses portals to walk to other maps.
public partial class MoveBaseActionNode
{
    const float SamePlace = 1;

    /// <summary>
    /// Distance in metres at which the character stops in front of an NPC who takes players to another map, and seconds that it waits
    /// there.
    /// </summary>
    const float TalkDistance = 2;
    const double PatienceOfGuide = 5;

    bool isStopingAtPortal, _isStepingAside;
    double _touchedAt;
    int _attempts;

    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>
    /// Whether to enter the portal that the character touches. It must be the next portal on the planned route, not one that the character
    /// only passes.
    /// </summary>
    public virtual bool usePortal =>
        SceneManager.portalManager.GetCollidedPortal(Owner.Transform.Position) is { } portal
        && (portal == currentTargetPortal || portal.navMeshlink is not null && _way.landing is not null);

    /// <summary>Next portal on the route; null if the character is already on the destination's map.</summary>
    public PortalController? currentTargetPortal => fieldRootNodeStack.Count > 1 && fieldRootNodeStack.Peek().TargetPosition is { } place
        ? SceneManager.portalManager.GetNear(place, SamePlace) : null;

    void GoThrough(Vector3 place)
    {
        var reach = currentTargetPortal?.m_collidedDist ?? SamePlace;
        // Wait while the player uses a window, a dialogue or the menu, because changing maps would disturb them.
        isStopingAtPortal = (!AutoGuideUtils.isMainScreenQuiet || AutoGuideUtils.isSelectingButtons)
            && Vector3.Distance(_place, place) < reach + Constants.autoPlayStopPortalDistance;
        if (isStopingAtPortal || !HasStopped(place, reach / 2))
            _touchedAt = Clock.Now;
        else if (_isStepingAside)
        {
            _isStepingAside = false;
            _isWalking = false;
        }
        else if (!_hasArrived)
        {
            isBlocked = true;
            isFinish = true;
        }
        else if (Clock.Now > _touchedAt + Constants.portalTouchInterval)
            StepAside(place);
    }

    /// <summary>Walks to an NPC who takes players to another map, and accepts the offer.</summary>
    void FollowTo(NPCElement guide)
    {
        // Wait while the player uses a window, a dialogue or the menu, because changing maps would disturb them.
        if (!HasStopped(guide.position, TalkDistance) || !AutoGuideUtils.isMainScreenQuiet || AutoGuideUtils.isSelectingButtons
            || Clock.Now < _touchedAt + PatienceOfGuide)
            return;
        if (!_hasArrived && Vector3.Distance(_place, guide.position) > 2 * TalkDistance || ++_attempts > Constants.autoPlayPortalTurnBackCount)
        {
            isBlocked = true;
            isFinish = true;
            return;
        }
        _touchedAt = Clock.Now;
        if (guide.npcType == NPCType.QueDunTransporter)
            QueDunTransfer.Go(guide.shopNo);
        else
            PvTransferManager.Go();
    }

    /// <summary>Steps out of the portal in order to enter it again.</summary>
    void StepAside(Vector3 place)
    {
        if (++_attempts >= Constants.autoPlayPortalTurnBackCount)
        {
            isBlocked = true;
            isFinish = true;
            return;
        }
        var aside = Vector3.Transform(Vector3.UnitZ, Angles.Yaw(GameRandom.Range(0f, 360f)));
        _isStepingAside = true;
        _way.Go(_place, place + aside * Constants.autoPlayPortalTurnBackDistance);
    }
}
