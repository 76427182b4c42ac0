/// <summary>
/// Darkens a button that cannot be used now, together with its content. The button still reports clicks, so that the game can explain why
/// it cannot be used.
/// </summary>
public static class ButtonShade
{
    public static void Shade(this Button button, bool isUsable, params ReadOnlySpan<Text?> texts)
    {
        var shade = isUsable ? 1 : 0.5f;
        button.TargetGraphic?.Color = new(shade, shade, shade);
        foreach (var text in texts)
            text?.Alpha = shade;
    }
}
