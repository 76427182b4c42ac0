namespace Engine;

/// <summary>Window or display on which the game is drawn. This base class has no window; tests set its size.</summary>
public class Screen
{
    /// <summary>The screen of this process.</summary>
    public static Screen Main { get; set; } = new();

    /// <summary>Width of the window's content in pixels.</summary>
    public int Width { get; private set; } = 1280;

    /// <summary>Height of the window's content in pixels.</summary>
    public int Height { get; private set; } = 720;

    /// <summary>Number of pixels for each unit in which the system measures windows; above 1 on high-resolution displays.</summary>
    public float Density { get; protected set; } = 1;

    /// <summary>Width and height in pixels of the display on which the window is.</summary>
    public (int Width, int Height) Display { get; protected set; } = (1920, 1080);

    /// <summary>Refresh rate of the display in frames per second.</summary>
    public float RefreshRate { get; set; } = 60;

    /// <summary>Pixels at each edge that are covered by notches and rounded corners.</summary>
    public ScreenInsets Insets { get; set; }

    /// <summary>Part of the screen that is not covered by notches and rounded corners, as fractions of the screen's size.</summary>
    public Rectangle SafeArea => Rectangle.Between(
        new((float)Insets.Left / Width, (float)Insets.Bottom / Height),
        new(1 - (float)Insets.Right / Width, 1 - (float)Insets.Top / Height));

    /// <summary>Whether the window has the focus, so that keys and game pads control the game.</summary>
    public bool IsFocused { get; set; } = true;

    /// <summary>Whether the window is minimised, so that nobody sees what the game draws.</summary>
    public bool IsMinimised { get; set; }

    /// <summary>Whether the game fills the whole display.</summary>
    public virtual bool IsFullScreen { get; set; }

    /// <summary>Whether each frame waits for the display's next refresh.</summary>
    public virtual bool VerticalSync { get; set; }

    /// <summary>Whether the display stays on while there is no input from the player.</summary>
    public virtual bool KeepsAwake { get; set; } = true;

    /// <summary>Screen orientation on devices that can be rotated; without effect on a desktop.</summary>
    public ScreenOrientation Orientation { get; set; }

    /// <summary>Changes the size of the window's content, in pixels.</summary>
    public virtual void Resize(int width, int height) => SetSize(width, height);

    /// <summary>Stores the new size after the window has changed.</summary>
    protected void SetSize(int width, int height)
    {
        Width = Math.Max(1, width);
        Height = Math.Max(1, height);
    }
}

/// <summary>Screen orientation on devices that can be rotated.</summary>
public enum ScreenOrientation { LandscapeLeft, Automatic }

/// <summary>Distances from the four edges of the screen, in pixels.</summary>
public readonly record struct ScreenInsets(int Left, int Bottom, int Right, int Top);
