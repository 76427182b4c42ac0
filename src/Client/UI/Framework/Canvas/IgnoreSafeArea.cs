/// <summary>
/// Extends an object inside the safe area to the edges of the screen, on those sides where it touches the edges of its parent.
/// </summary>
public sealed class IgnoreSafeArea : Component, ISafeAreaUser
{
    protected override void OnCreate() => Set();

    public void Set()
    {
        var safe = Screen.Main.SafeArea;
        var rect = Object.Rect;
        rect.AnchorMin = new(Lower(rect.AnchorMin.X, safe.X, safe.Width), Lower(rect.AnchorMin.Y, safe.Y, safe.Height));
        rect.AnchorMax = new(Upper(rect.AnchorMax.X, safe.XMax, safe.Width), Upper(rect.AnchorMax.Y, safe.YMax, safe.Height));
    }

    static float Lower(float anchor, float start, float size) => anchor > 0 ? anchor : -start / size;

    static float Upper(float anchor, float end, float size) => anchor < 1 ? anchor : (1 - end) / size + 1;
}
