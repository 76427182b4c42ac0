/// <summary>A drawer that takes up no space while it is closed, so that the controls beside it move closer.</summary>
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

    // Sets the drawer to its open or closed position. This is not possible earlier, because the icons get their final positions only after
    // the drawer was created.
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

    // During an animation, the animation sets the drawer's width. At all other times, the icons determine the width.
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
