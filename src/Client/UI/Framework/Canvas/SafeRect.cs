/// <summary>Keeps an object off notches and round corners: its anchors are confined to the safe area.</summary>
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
