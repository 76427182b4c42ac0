using System.Collections;

// A task that yields a dialog goes on when the dialog is gone.
public abstract partial class DialogBase : UIPanel, IWait
{
    [Bound] private Button _backgroundButton = null!;
    [Bound] private LayoutRect _windowFrame = null!;
    private bool _isAnswered, _isClosing;

    public Button backgroundButton => _backgroundButton;
    public LayoutRect windowFrame => _windowFrame;

    bool IWait.IsDone => !this.Exists();

    // Neither fade is running: only then do buttons and back key reach the dialog.
    protected bool acceptsInput => this.GroupState.BlocksInput;

    protected override void OnCreate()
    {
        Open();
        RegistEvent();
    }

    protected virtual void Open()
    {
        StartTask(UIUtil.Display(Object));
        ScaleTween.Begin(_windowFrame.Object, new(0.96f, 0.96f, 1), Vector3.One, UIUtil.DefaultFadeSec).Curve = Curve.EaseOut;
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

    protected virtual void RegistEvent() { }

    protected virtual void UnregistEvent() { }

    public override bool OnBackKey()
    {
        if (acceptsInput)
            Close();
        return true;
    }

    // Reports first and closes second. The first answer counts, whatever else is pressed while the dialog fades.
    protected void Answer(Action? report)
    {
        if (_isAnswered)
            return;
        _isAnswered = true;
        try
        {
            report?.Invoke();
        }
        finally
        {
            Close();
        }
    }

    private IEnumerator HideAndDestroy()
    {
        yield return UIUtil.Hide(Object);
        Object.Destroy();
    }
}
