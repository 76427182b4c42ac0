namespace Morvik.AutoGuide.ActionNode;

// Passes through portals on the way to another field.
public partial class MoveBaseActionNode
{
    const float SamePlace = 1;

    /// <summary>Number of tries after which a portal counts as closed for this character.</summary>
    const int MostTouches = 3;

    /// <summary>Metres at which the character stops before a person who opens the way, and seconds that it waits there.</summary>
    const float TalkDistance = 2;
    const double PatienceOfGuide = 5;

    bool isStopingAtPortal, _isStepingAside;
    double _touchedAt;
    int _attempts;

    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>
    /// Whether to enter the portal that the character touches. It must be the next one on the way, not one that only lies there.
    /// </summary>
    public virtual bool usePortal =>
        SceneManager.portalManager.GetCollidedPortal(Owner.Transform.Position) is { } portal
        && (portal == currentTargetPortal || portal.navMeshlink is not null && _way.landing is not null);

    /// <summary>Next portal on the way; null in the field of the destination.</summary>
    public PortalController? currentTargetPortal => fieldRootNodeStack.Count > 1 && fieldRootNodeStack.Peek().TargetPosition is { } place
        ? SceneManager.portalManager.GetNear(place, SamePlace) : null;

    void GoThrough(Vector3 place)
    {
        var reach = currentTargetPortal?.m_collidedDist ?? SamePlace;
        // Players who are reading or writing do not want to be taken to another field.
        isStopingAtPortal = !AutoGuideUtils.isMainScreenQuiet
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

    /// <summary>Walks to a person who opens the way into another field, and accepts their offer.</summary>
    void FollowTo(NPCElement guide)
    {
        // Players who are reading or writing do not want to be taken to another field.
        if (!HasStopped(guide.position, TalkDistance) || !AutoGuideUtils.isMainScreenQuiet || Clock.Now < _touchedAt + PatienceOfGuide)
            return;
        if (!_hasArrived && Vector3.Distance(_place, guide.position) > 2 * TalkDistance || ++_attempts > MostTouches)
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

    /// <summary>Steps out of the portal, to enter it once more.</summary>
    void StepAside(Vector3 place)
    {
        if (++_attempts == MostTouches)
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
