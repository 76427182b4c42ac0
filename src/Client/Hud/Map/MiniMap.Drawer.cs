public partial class MiniMap
{
    public override void OnClickButton()
    {
        if (enableLargeMap)
            base.OnClickButton();
    }

    public override void OpenImmediate()
    {
        if (!enableLargeMap)
            return;
        PrepareOpening();
        base.OpenImmediate();
    }

    public override void CloseImmediate()
    {
        base.CloseImmediate();
        _minusIcon.Active = false;
    }

    protected override void OnOpenStart()
    {
        PrepareOpening();
        base.OnOpenStart();
    }

    protected override void OnOpenFinish()
    {
        base.OnOpenFinish();
        _iconLayerRoot.Object.Active = true;
        _minusIcon.Active = true;
        nextIconTypeUpdateTime = 0;
        UseScale(bigMapScale);
        _mapImage.Alpha = 1;
        // The whole large map closes when it is pressed, so the button covers it; the cross in its corner only indicates this.
        button!.Object.Rect.SizeDelta = _minusIcon.LayoutRect.Size;
    }

    protected override void OnCloseStart()
    {
        _iconLayerRoot.Object.Active = false;
        _minusIcon.Active = false;
        base.OnCloseStart();
    }

    // The base class would hide the content, but here it remains as the small map.
    protected override void OnCloseFinish()
    {
        // Animations that end later in this frame would move the small map out of its place, since their positions are those of the large
        // map.
        foreach (var tween in drawerTweens)
            tween.Enabled = false;
        contentGroupState.BlocksInput = true;
        isOpen = false;
        _plusIcon.Active = enableLargeMap;
        _iconLayerRoot.Object.Active = true;
        _closeRoot.Object.Active = true;
        _namePlate.Active = true;
        contentPanel.SetParent(_closeRoot.Object, keepWorld: false);
        contentRectTra.AnchoredPosition = Vector2.Zero;
        UseScale(baseMapScale);
        _mapImage.Alpha = mapAlpha;
        button!.Object.Rect.SizeDelta = _closeRoot.Size;
        nextIconUpdateTime = 0;
        onCloseFinished.Raise();
    }

    protected override Tween[] GetDrawerTweens() => [_mapPostionTween, _mapOffsetTween, _mapScaleTween];

    void PrepareOpening()
    {
        _plusIcon.Active = false;
        _iconLayerRoot.Object.Active = false;
        contentPanel.SetParent(_openRoot.Object, keepWorld: true);
        _closeRoot.Object.Active = false;
        _namePlate.Active = false;
        contentRectTra.LocalScale = Vector3.One;
        _mapImage.Circle = default;
        // The banner with the field's name would cover the middle of the map.
        if (SceneManager.inst.mapNamePlateObj is { } plate && plate.Exists())
            plate.Destroy();
        FitTweens();
    }

    void FitTweens()
    {
        _mapScaleTween.From = new(baseMapScale);
        _mapScaleTween.To = new(bigMapScale);
        _mapPostionTween.From = new(contentRectTra.AnchoredPosition, 0);
        _mapOffsetTween.From = new(_mapOffsetRoot.AnchoredPosition, 0);
        _mapOffsetTween.To = new((_mapImage.Rect.Pivot - new Vector2(0.5f)) * bigMapScale * _mapImage.Rect.Size, 0);
    }
}
