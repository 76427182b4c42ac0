/// <summary>Keeps an object away from notches and round corners of the screen, by limiting its anchors to the safe area.</summary>
public sealed class SafeRect : Component, ISafeAreaUser
{
    Vector2 defaultAnchorMin, defaultAnchorMax;

    protected override void OnCreate()
    {
        defaultAnchorMin = Object.Rect.AnchorMin;
        defaultAnchorMax = Object.Rect.AnchorMax;
        Set();
    }

    public void Set()
    {
        var safe = Screen.Main.SafeArea;
        Object.Rect.AnchorMin = Vector2.Clamp(defaultAnchorMin, safe.Min, safe.Max);
        Object.Rect.AnchorMax = Vector2.Clamp(defaultAnchorMax, safe.Min, safe.Max);
    }
}
