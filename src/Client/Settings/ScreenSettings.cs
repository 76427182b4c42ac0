using Morvik.Context.PlayerPrefsService;

/// <summary>Applies the settings for graphics and the window.</summary>
public static class ScreenSettings
{
    const string FullScreenKey = "ScreenFull", VerticalSyncKey = "ScreenVerticalSync";

    /// <summary>Whether the player has asked for a window of a certain size. The game then begins in it, also after full screen.</summary>
    public static bool hasGivenSize { get; set; }

    /// <summary>
    /// Whether the game fills the screen. A change takes effect at once. When the player leaves full screen, the window returns to its
    /// former size.
    /// </summary>
    public static bool isFullScreen
    {
        get => Screen.Main.IsFullScreen;
        set
        {
            var screen = Screen.Main;
            if (screen.IsFullScreen == value)
                return;
            if (value)
                ApplicationConfig.lastScreenResolution = new(screen.Width, screen.Height);
            screen.IsFullScreen = value;
            if (!value && ApplicationConfig.lastScreenResolution is var size && (size.X < screen.Display.Width || size.Y < screen.Display.Height))
                screen.Resize((int)size.X, (int)size.Y);
            Preferences.Set(FullScreenKey, value ? 1 : 0);
        }
    }

    /// <summary>
    /// Restores the window settings from the last time that the game was played. If none are saved, the window stays unchanged.
    /// </summary>
    public static void Restore()
    {
        Screen.Main.VerticalSync = Preferences.GetInt(VerticalSyncKey) == 1;
        if (Preferences.GetInt(FullScreenKey) == 1 && !hasGivenSize)
            Screen.Main.IsFullScreen = true;
    }

    public static void Apply(GraphicConfig graphics, EtcConfig etc)
    {
        ScreenResolution.SetResolution(graphics.screenSize);
        // Adapts the drawing quality to the speed of the computer, unless the player has chosen the lowest preset or high quality.
        var isLow = graphics.preset == GraphicConfig.PresetType.Low;
        AutoQuality.IsOn = !isLow && graphics.UseMapLowQuality;
        if (!AutoQuality.IsOn)
            Graphics.Quality = isLow ? DrawQuality.Low : DrawQuality.High;
        Clock.TargetFrameRate = etc.targetFramerate;
        Screen.Main.VerticalSync = etc.isVSync;
        Preferences.Set(VerticalSyncKey, etc.isVSync ? 1 : 0);
        Screen.Main.KeepsAwake = etc.enableSleepStop;
    }
}
