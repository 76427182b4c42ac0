using System.Collections;

/// <summary>Base class for all dialogs. A coroutine can yield a dialog to wait until it has closed.</summary>
public abstract class DialogBase : UIPanel, IWait
{
    readonly List<(Button button, Action onClick)> _wired = [];
    bool _isClosing;

    [field: Bound] public Button backgroundButton { get; } = null!;
    [field: Bound] public LayoutRect windowFrame { get; } = null!;

    [field: Bound] protected ScrollView? scrollRect { get; }
    protected bool isAnswered { get; private set; }

    /// <summary>Whether the dialog is fading in. When the fade has ended, the dialog receives all presses.</summary>
    public bool isOpening { get; private set; }

    /// <summary>Whether the dialog only shows how far some work is, which must be completed.</summary>
    public bool showsProgress { get; set; }

    bool IWait.IsDone => !this.Exists();

    /// <summary>Whether the dialog reacts to buttons and the back key. It does so if it is not fading and its layer is visible.</summary>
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
        // Closes an inactive dialog without fading, because it cannot run the coroutine for the fade.
        if (Object.ActiveInHierarchy)
            StartTask(HideAndDestroy());
        else
            Object.Destroy();
    }

    // Destroys a dialog that is hidden while it fades out. The fade has stopped, so the dialog would otherwise reappear without working
    // buttons.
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

    /// <summary>
    /// Registers the action of a button. The action is ignored while the dialog fades, because a pad could still press the button then.
    /// </summary>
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

    /// <summary>Action of the back key. It is called only while the dialog accepts input.</summary>
    protected virtual void OnBack() => Close();

    protected void ScrollToTop()
    {
        if (scrollRect.Exists())
            scrollRect.VerticalNormalizedPosition = 1;
    }

    /// <summary>
    /// Reports the answer, then closes the dialog. Only the first answer counts; presses during the fade-out are ignored.
    /// </summary>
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
