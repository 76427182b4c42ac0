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
        // Resizes the button to cover the whole large map, because a press anywhere closes the map; the cross in the corner only indicates
        // this.
        button!.Object.Rect.SizeDelta = _minusIcon.LayoutRect.Size;
    }

    protected override void OnCloseStart()
    {
        _iconLayerRoot.Object.Active = false;
        _minusIcon.Active = false;
        base.OnCloseStart();
    }

    // Turns the large map back into the minimap. The base class would hide it instead.
    protected override void OnCloseFinish()
    {
        // Stops the animations. If they ended later in this frame, they would move the minimap to the position of the large map.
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
        // Removes the banner with the name of the area, because it would cover the middle of the large map.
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
