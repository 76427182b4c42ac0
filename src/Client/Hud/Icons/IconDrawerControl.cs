/// <summary>A drawer that takes no space while it is closed, so that its neighbours move up.</summary>
public sealed class IconDrawerControl : DrawerControl
{
    [Bound] Image _buttonImage = null!;
    [Bound] LayoutGroup _viewportLayoutGroup = null!;
    [Bound] LayoutElement _viewportLayoutElement = null!;

    bool isMoving;

    SceneObject frame => contentPanel.Parent!;

    protected override void OnCreate()
    {
        if (button.Exists())
            button.OnClick.Add(OnClickButton);
    }

    // Opens or closes the drawer only now, since the icons were not in their places yet when it was created.
    protected override void OnStart() => Rest();

    protected override void OnDisable()
    {
        if (isMoving)
            Rest();
    }

    protected override void OnOpenStart()
    {
        frame.Active = true;
        HoldWidth(true);
        base.OnOpenStart();
    }

    protected override void OnOpenFinish()
    {
        base.OnOpenFinish();
        _buttonImage.Mirror(true);
        HoldWidth(false);
    }

    protected override void OnCloseStart()
    {
        _viewportLayoutGroup.MarkLayout();
        HoldWidth(true);
        base.OnCloseStart();
    }

    protected override void OnCloseFinish()
    {
        base.OnCloseFinish();
        _buttonImage.Mirror(false);
        isMoving = false;
        frame.Active = false;
    }

    public override void OpenImmediate()
    {
        frame.Active = true;
        HoldWidth(true);
        base.OpenImmediate();
    }

    protected override Tween[] GetDrawerTweens() => [.. contentPanel.Components.OfType<Tween>(), .. frame.Components.OfType<Tween>()];

    // While the drawer moves, the animation sets its width; otherwise the icons do.
    void HoldWidth(bool isHeld)
    {
        isMoving = isHeld;
        _viewportLayoutElement.Enabled = isHeld;
        _viewportLayoutGroup.Enabled = !isHeld;
    }

    void Rest()
    {
        if (defaultOpen)
            OpenImmediate();
        else
            CloseImmediate();
    }
}
