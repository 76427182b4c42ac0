/// <summary>A drawer that gives its room back to its neighbours when it is shut.</summary>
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

    // The icons have found their places by then.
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

    // While it moves, its width is what the tween says, not what the icons need.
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
