namespace Morvik.AutoGuide.ActionNode;

// How it gets through the portals on its way.
public partial class MoveBaseActionNode
{
    const float SamePlace = 1;

    /// <summary>A portal that does not open after this many tries is closed to this character.</summary>
    const int MostTouches = 3;

    /// <summary>How near the character goes to the person who leads on, and for how many seconds it waits there.</summary>
    const float TalkDistance = 2;
    const double PatienceOfGuide = 5;

    bool isStopingAtPortal, _isStepingAside;
    double _touchedAt;
    int _attempts;

    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>Only the portal to which the way leads, not those that lie on it.</summary>
    public virtual bool usePortal =>
        SceneManager.portalManager.GetCollidedPortal(Owner.Transform.Position) is { } portal
        && (portal == currentTargetPortal || portal.navMeshlink is not null && _way.landing is not null);

    /// <summary>The portal that comes next; none in the field where the way ends.</summary>
    public PortalController? currentTargetPortal => fieldRootNodeStack.Count > 1 && fieldRootNodeStack.Peek().TargetPosition is { } place
        ? SceneManager.portalManager.GetNear(place, SamePlace) : null;

    void GoThrough(Vector3 place)
    {
        var reach = currentTargetPortal?.m_collidedDist ?? SamePlace;
        // A player who is reading or writing does not want to be carried off.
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

    /// <summary>Goes up to somebody who leads on, as one does who says yes to him.</summary>
    void FollowTo(NPCElement guide)
    {
        // A player who is reading or writing does not want to be carried off.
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

    /// <summary>Steps out of the portal, to touch it anew.</summary>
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
