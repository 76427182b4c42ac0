using System.Collections;

/// <summary>A task that yields a dialog goes on when the dialog is gone.</summary>
public abstract class DialogBase : UIPanel, IWait
{
    readonly List<(Button button, Action onClick)> _wired = [];
    bool _isClosing;

    [field: Bound] public Button backgroundButton { get; } = null!;
    [field: Bound] public LayoutRect windowFrame { get; } = null!;

    [field: Bound] protected ScrollView? scrollRect { get; }
    protected bool isAnswered { get; private set; }

    /// <summary>It fades in, and is about to take all presses.</summary>
    public bool isOpening { get; private set; }

    bool IWait.IsDone => !this.Exists();

    /// <summary>Neither fade is running, and its layer is seen: only then do buttons and back key reach the dialog.</summary>
    protected bool acceptsInput => this.GroupState.BlocksInput && GroupState.LetsReact(Object.Parent!);

    protected override void OnCreate()
    {
        Open();
        RegistEvent();
    }

    protected override void OnStart() => ScrollToTop();

    protected virtual void Open()
    {
        StartTask(FadeIn());
        ScaleTween.Begin(windowFrame.Object, new(0.96f, 0.96f, 1), Vector3.One, UIUtil.DefaultFadeSec).Curve = Curve.EaseOut;
    }

    public virtual void Close()
    {
        if (_isClosing)
            return;
        _isClosing = true;
        UnregistEvent();
        // A hidden dialog runs no tasks and has nothing to fade.
        if (Object.ActiveInHierarchy)
            StartTask(HideAndDestroy());
        else
            Object.Destroy();
    }

    // Hiding a closing dialog ends its fade; it must not come back without its buttons.
    protected override void OnDisable()
    {
        if (_isClosing)
            Object.Destroy();
    }

    protected virtual void RegistEvent() { }

    protected virtual void UnregistEvent()
    {
        foreach (var (button, onClick) in _wired)
            button.OnClick.Remove(onClick);
        _wired.Clear();
    }

    /// <summary>Lets a button do something until the dialog closes. A pad could press it while the dialog still fades.</summary>
    protected void Wire(Button button, Action onClick)
    {
        var guarded = () =>
        {
            if (acceptsInput)
                onClick();
        };
        button.OnClick.Add(guarded);
        if (button != backgroundButton)
            button.Object.GetOrAdd<HoverSelects>();
        _wired.Add((button, guarded));
    }

    public override bool OnBackKey()
    {
        if (acceptsInput)
            OnBack();
        return true;
    }

    /// <summary>What the back key does while the dialog accepts input.</summary>
    protected virtual void OnBack() => Close();

    protected void ScrollToTop()
    {
        if (scrollRect.Exists())
            scrollRect.VerticalNormalizedPosition = 1;
    }

    /// <summary>Reports first and closes second. The first answer counts, whatever else is pressed while the dialog fades.</summary>
    protected void Answer(Action? report)
    {
        if (isAnswered)
            return;
        isAnswered = true;
        try
        {
            report?.Invoke();
        }
        finally
        {
            Close();
        }
    }

    IEnumerator FadeIn()
    {
        isOpening = true;
        try
        {
            yield return UIUtil.Display(Object);
        }
        finally
        {
            isOpening = false;
        }
    }

    IEnumerator HideAndDestroy()
    {
        yield return UIUtil.Hide(Object);
        Object.Destroy();
    }

    public enum BackgroundType
    {
        None,
        Tint,
        TintButton,
        Invisible,
        InvisibleButton,
    }

    public virtual void SetBackgroundType(BackgroundType type)
    {
        var image = backgroundButton.Get<Image>()!;
        switch (type)
        {
            case BackgroundType.Tint or BackgroundType.TintButton:
                image.Color = UIUtil.DefaultTintColor;
                backgroundButton.Enabled = type == BackgroundType.TintButton;
                break;
            case BackgroundType.Invisible:
                image.Color = Color.Clear;
                backgroundButton.Enabled = false;
                break;
            case BackgroundType.InvisibleButton:
                image.Color = Color.Clear;
                backgroundButton.Object.Active = true;
                backgroundButton.Enabled = true;
                break;
            default:
                backgroundButton.Object.Active = false;
                break;
        }
    }
}
