/// <summary>A button that clicks once when tapped, and repeatedly while it is held, faster the longer it is held.</summary>
public class RepeatButton : Selectable, ISubmit
{
    /// <summary>Steps of acceleration. Each step has a number of clicks, and the seconds between them.</summary>
    [Bound]
    public struct StepCongig
    {
        [Bound] public float duration;
        [Bound] public int stepCount;
    }

    [Bound] StepCongig[] _repeatConfig =
    [
        new() { duration = 0.3f, stepCount = 4 },
        new() { duration = 0.2f, stepCount = 6 },
        new() { duration = 0.1f, stepCount = 8 },
    ];
    long _releaseFrame = -1;

    public virtual IReadOnlyList<StepCongig> repeatConfig => _repeatConfig;
    public virtual StepCongig currentConfig =>
        _repeatConfig.Length == 0 ? default : _repeatConfig[Math.Clamp(repeatStepIndex, 0, _repeatConfig.Length - 1)];

    public virtual int repeatStepIndex { get; set; }
    public virtual int repeatStepCount { get; set; }
    public virtual float deltaTimeFromLast { get; set; }
    public virtual bool isRepeating { get; set; }
    public virtual bool isPointerDown { get; set; }

    public virtual GameEvent onClick { get; } = new();

    public override void OnPointerDown(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return;
        isPointerDown = true;
        // The time since the previous frame does not count, because the button was not held yet.
        deltaTimeFromLast = -(float)Clock.Delta;
        base.OnPointerDown(e);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return;
        if (isPointerDown)
            _releaseFrame = Clock.Frame;
        // A drag that begins on the button scrolls the list around it, and is no click.
        if (isPointerDown && !isRepeating && !e.IsDragging)
            InvokeOnClickEvent();
        ResetRepeatConfig();
        base.OnPointerUp(e);
    }

    public override void OnPointerExit(PointerEvent e)
    {
        isPointerDown = false;
        isRepeating = false;
        base.OnPointerExit(e);
    }

    /// <summary>Handles the confirm key. Does nothing if the release of the key has already counted as a click in the same frame.</summary>
    public virtual void OnSubmit(UiEvent e)
    {
        if (_releaseFrame != Clock.Frame)
            InvokeOnClickEvent();
    }

    protected override void OnDisable()
    {
        ResetRepeatConfig();
        base.OnDisable();
    }

    protected override void OnLateUpdate()
    {
        if (!isPointerDown || currentConfig.duration <= 0)
            return;
        // Ends the repetition if the window loses the focus, because the release of the button is then never reported.
        if (!IsInteractable)
        {
            ResetRepeatConfig();
            return;
        }
        deltaTimeFromLast += (float)Clock.Delta;
        while (isPointerDown && currentConfig.duration > 0 && deltaTimeFromLast >= currentConfig.duration)
        {
            isRepeating = true;
            deltaTimeFromLast -= currentConfig.duration;
            repeatStepCount++;
            InvokeOnClickEvent();
            if (repeatStepCount >= currentConfig.stepCount)
                ChangeNextRepeatConfig();
        }
    }

    void InvokeOnClickEvent()
    {
        if (IsActive && IsInteractable)
            onClick.Raise();
    }

    void ResetRepeatConfig()
    {
        isPointerDown = false;
        isRepeating = false;
        deltaTimeFromLast = 0;
        repeatStepIndex = 0;
        repeatStepCount = 0;
    }

    void ChangeNextRepeatConfig()
    {
        repeatStepCount = 0;
        if (repeatStepIndex < _repeatConfig.Length)
            repeatStepIndex++;
    }
}
