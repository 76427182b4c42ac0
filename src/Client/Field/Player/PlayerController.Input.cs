using Condition;

// The player's input in this frame: with the stick, with buttons, or by tapping a position.
public partial class PlayerController
{
    /// <summary>Direction in which the character dodges while the stick is not moved.</summary>
    static readonly Vector2 Backwards = new(0, -1);

    /// <summary>The player's input in one frame. Directions are horizontal and have length 1 or 0.</summary>
    readonly record struct Wishes(bool any, bool steers, Vector3 direction, BarWishes bar);

    readonly PlayerWay _way;
    bool _hasHeardOfPause;
    double _talkPressedAt = double.MinValue;

    public PlayerController()
    {
        _way = new(BodiesInTheWay, () => SceneManager.portalManager.Portal.Select(portal => (portal.Transform.Position, portal.m_collidedDist)));
        foes = new(this);
    }

    bool CanAct => !isDead && !SceneManager.invalidGamePlay && !UIManager.inst.isShortcutRegist;

    /// <summary>Position to which the character walks automatically. The stick and most actions cancel the walk.</summary>
    public Vector3? goal
    {
        get => _way.goal;
        set
        {
            // A player may already stand in the middle of the portal that was clicked, for example after a throw.
            if (value is { } place)
                _way.Go(Transform.Position, place, arrived: CheckPortal);
            else
                _way.Stop();
        }
    }

    Wishes ReadInput()
    {
        ShowCoolTimes();
        var wasSteering = isRadiconMode;
        if (wasSteering && radicon!.Update())
            return default;
        radicon = null;
        // The talk button also turns the pages of a conversation, and on a pad it closes windows.
        if (PadInput.GetButton(PadInput.ActionType.Talk) && (SceneManager.invalidGamePlay || EventSystem.Current?.Selected is not null || isTalkResting))
            _talkPressedAt = Clock.Now;
        if (!CanAct || TalkAhead())
        {
            _way.Stop();
            return default;
        }

        var direction = GetInputDirection();
        var steers = direction != Vector3.Zero;
        var bar = ReadBar();
        TakeSimulatedSkill(ref bar);
        if (steers)
            StopGoingByItself();
        else if (!IsRestrictActionCondition(ConditionRestrictType.Move))
            direction = GoByItself(ref bar);
        return new(steers || bar.any || wasSteering || direction != Vector3.Zero, steers, direction, bar);
    }

    /// <summary>Horizontal direction of the stick, after changes by status conditions such as confusion.</summary>
    public Vector3 GetInputDirection()
    {
        var stick = TouchButtonManager.GetAnalogData((int)TouchButtonManager.StyckTipe.Styck0);
        stick = m_condition_manager.AdjustInput(stick.X, stick.Y);
        return CommonUtilBase.GetInputDirection(stick.X, stick.Y);
    }

    void StopGoingByItself()
    {
        _way.Stop();
        _quarry = null;
        if (!isAutoPlaying)
            return;
        autoGuideController.GiveWay();
        // Tells the player once that auto-play is only paused, because a character that walks on when the stick is released looks like a
        // bug.
        if (_hasHeardOfPause || !isAutoPlaying)
            return;
        InformTextWindow.ShowText(StringTable.GuideWaits);
        _hasHeardOfPause = true;
    }

    Vector3 GoByItself(ref BarWishes bar)
    {
        if (isAutoPlayActing)
            return autoGuideController.SimulateInputDirection;
        FollowQuarry(ref bar);
        if (isAnyAction)
            _way.Wait();
        var direction = _way.Next(Transform.Position);
        bar.jump |= _way.NeedsJump(Transform.Position) && hidenJumpSkillButton is not { notUseButton: true };
        return direction;
    }
}
