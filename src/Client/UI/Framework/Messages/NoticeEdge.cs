/// <summary>Keeps a notice at the upper edge of the screen, and at the lower one while a window is open: there it hides neither title nor text.</summary>
public sealed class NoticeEdge : Component
{
    /// <summary>From the lower edge of the screen to the notice.</summary>
    const float Margin = 6;

    float _top;
    bool _isLow;

    protected override void OnCreate()
    {
        _top = Object.Rect.AnchoredPosition.Y;
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (_isLow == FrameWindowAbstract.isAnyShown)
            return;
        _isLow = !_isLow;
        var rect = Object.Rect;
        var edge = _isLow ? 0 : 1;
        rect.AnchorMin = rect.AnchorMin with { Y = edge };
        rect.AnchorMax = rect.AnchorMax with { Y = edge };
        rect.Pivot = rect.Pivot with { Y = edge };
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = _isLow ? Margin : _top };
        if (Get<VerticalGroup>() is { } lines)
            lines.ChildAlignment = _isLow ? Alignment.LowerCenter : Alignment.UpperCenter;
    }
}
