public partial class FieldPlayerController
{
    const float ArrivalDistance = 0.25f;

    /// <summary>
    /// False until the character is first placed, so that it does not walk in from wherever it was
    /// created.
    /// </summary>
    bool _isInitializedPos;
    bool _moveToPosFinished = true;
    Vector3 _moveToPos;
    Vector3 _moveEndRot;

    public float runSpeed { get; set; } = GlobalResources.instance.constData.GetValue("PlayerRunSpeedBase", 4.9f);

    /// <summary>The own velocity in metres a second.</summary>
    public Vector3 moveDirection { get; protected set; }

    /// <summary>Lets the character walk to where the server says it is. The first time it is placed there.</summary>
    public void SetMoveTo(Vector3 position, Vector3 rotation)
    {
        if (!_isInitializedPos)
        {
            SetMoveImmediate(position, rotation);
            return;
        }
        (_moveToPos, _moveEndRot, _moveToPosFinished) = (position, rotation, false);
    }

    /// <summary>
    /// Also ends a walk that is under way, since the next update would otherwise go on towards the
    /// old target.
    /// </summary>
    public void SetMoveImmediate(Vector3 position, Vector3 rotation)
    {
        Transform.Position = position;
        Transform.Rotation = Angles.ToRotation(rotation);
        (_moveToPosFinished, _isInitializedPos) = (true, true);
    }

    public virtual void SetPositionImmediate(Vector3 position, Vector3 rotation)
    {
        SetMoveImmediate(position, rotation);
        _moveEndRot = rotation;
    }

    public virtual void DoIdling() => moveDirection = Vector3.Zero;

    public virtual void DoWalking(Vector3 direction)
    {
        moveDirection = direction * runSpeed;
        Transform.LookAt(Transform.Position + moveDirection);
    }

    protected override void OnUpdate()
    {
        // The walk sets moveDirection before the step below uses it. If OnGround finds no place,
        // the character stays where it is and tries again in the next update.
        if (!_moveToPosFinished)
            WalkToTarget();
        // The edge of the map stops everybody.
        if (FieldMap.OnGround(Transform.Position + moveDirection * (float)Clock.Delta) is { } place)
            Transform.Position = place;
    }

    void WalkToTarget()
    {
        // Only the horizontal distance counts, so a target at another height can still be reached.
        var way = (_moveToPos - Transform.Position) with { Y = 0 };
        // The limit is never shorter than one step, or the character could run past the target and
        // turn back again and again. At 4.9 m/s a frame of 0.1 s covers 0.49 m, which then
        // replaces the 0.25 m.
        if (way.Length() > Math.Max(ArrivalDistance, runSpeed * Clock.Delta))
        {
            DoWalking(way.Normalised());
            return;
        }
        // The velocity is cleared first, so the step that follows in OnUpdate does not carry the
        // character past the target.
        DoIdling();
        SetMoveImmediate(_moveToPos, _moveEndRot);
    }
}
