using Morvik.Context.PlayerPrefsService;

/// <summary>Applies the settings for graphics and the window.</summary>
public static class ScreenSettings
{
    const string FullScreenKey = "ScreenFull", VerticalSyncKey = "ScreenVerticalSync";

    /// <summary>Whether the game fills the screen. A change applies at once, and the window later returns to its former size.</summary>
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

    /// <summary>Restores the player's last settings for the window. Without any, the window stays as the program has opened it.</summary>
    public static void Restore()
    {
        Screen.Main.VerticalSync = Preferences.GetInt(VerticalSyncKey) == 1;
        if (Preferences.GetInt(FullScreenKey) == 1)
            Screen.Main.IsFullScreen = true;
    }

    public static void Apply(GraphicConfig graphics, EtcConfig etc)
    {
        ScreenResolution.SetResolution(graphics.screenSize);
        // Between the lowest and the highest preset, the quality follows the speed of the machine.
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
