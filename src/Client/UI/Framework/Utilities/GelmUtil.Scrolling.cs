namespace Morvik.Util;

public static partial class GelmUtil
{
    /// <summary>Brings a child into view and returns the position that it set: 1 puts the child's top at the top of the view, 0 its bottom at the bottom.</summary>
    public static float ScrollToChil(ScrollView scrollRect, SceneObject go, float align)
    {
        var (contentHeight, viewHeight) = (scrollRect.Content!.Height, scrollRect.View.Height);
        if (contentHeight <= viewHeight)
            return 0;
        var area = go.Rect.Area;
        var bottom = contentHeight + go.Rect.LocalPosition.Y + area.Y;
        var position = Math.Clamp((bottom + align * (area.Height - viewHeight)) / (contentHeight - viewHeight), 0, 1);
        scrollRect.VerticalNormalizedPosition = position;
        return position;
    }
}
