public partial class PlayerController
{
    const double IdleReportTime = 10;
    const float GoalDistance = 0.3f;

    double m_sent_time;
    Vector3 m_sent_pos = new(0, -30000, 0);
    Vector3 _lastPosition;

    bool CanAct => !isDead && !SceneManager.invalidGamePlay && !UIManager.inst.isShortcutRegist;

    /// <summary>Tells the server where the character is.</summary>
    public void SendPosToNetwork(Vector3 position)
    {
        (m_sent_pos, m_sent_time) = (position, Clock.Now);
        NetManager.inst?.SendMove(position, Transform.WorldAngles);
    }

    public override void DoWalking(Vector3 direction)
    {
        base.DoWalking(direction);
        CheckPortal();
    }

    protected override void OnUpdate()
    {
        // Between the fields there is nothing to walk on and nothing to see it with.
        if (!Camera.Main.Exists() || !SceneManager.inst.Exists() || SceneManager.inst.currentField == null)
            return;
        TouchButtonManager.ButtonRefresh();
        moveFloor.Update();
        frameTime = (float)Clock.Delta;
        CheckGroundedNear();
        if (!isDead && !UseSkills() && !isAnyAction && !isJumping)
            Steer();
        _lastPosition = Transform.Position;
        UpdateCommonTask();
        UpdateSetAvatarTask();
        moveFloor.LateUpdate();
        UpdateAnimationEnable();
        UpdateSysmotionSound();
        FollowWithModel();
        Report();
    }

    void Steer()
    {
        var direction = CanAct ? GetInputDirection() : Vector3.Zero;
        if (direction != Vector3.Zero)
        {
            SheatheCountCancel();
            DoWalking(direction);
        }
        else if (!IsPuttingAway)
        {
            DoIdling();
            StartSheatheCount();
        }
    }

    // The stick wins over the place that was tapped.
    Vector3 GetInputDirection()
    {
        var stick = TouchButtonManager.GetAnalogData((int)TouchButtonManager.StyckTipe.Styck0);
        // Whoever is confused goes the other way, whoever is held goes nowhere.
        stick = m_condition_manager.AdjustInput(stick.X, stick.Y);
        if (stick != Vector2.Zero)
        {
            controls.goal = null;
            return CommonUtilBase.GetInputDirection(stick.X, stick.Y);
        }
        if (controls.goal is not { } goal || m_condition_manager.IsRestrictAction(Condition.ConditionRestrictType.Move))
            return Vector3.Zero;
        var way = (goal - Transform.Position) with { Y = 0 };
        var isStuck = moveDirection != Vector3.Zero && Vector3.Distance(_lastPosition, Transform.Position) < runSpeed * Clock.Delta / 4;
        if (way.Length() > GoalDistance && !isStuck)
            return way.Normalised();
        controls.goal = null;
        return Vector3.Zero;
    }

    void Report()
    {
        var position = Transform.Position;
        var interval = position != m_sent_pos ? NetManager.moveSendInterval : IdleReportTime;
        if (Clock.Now - m_sent_time > interval)
            SendPosToNetwork(position);
    }
}
