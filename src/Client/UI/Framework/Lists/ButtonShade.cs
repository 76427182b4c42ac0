/// <summary>A button that cannot be used now is darker, with all that is written on it, but still tells its listeners of a press.</summary>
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
