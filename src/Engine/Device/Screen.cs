namespace Engine;

/// <summary>The window or display on which the game is drawn. This base class has no window; tests set its size.</summary>
public class Screen
{
    /// <summary>The screen of this process.</summary>
    public static Screen Main { get; set; } = new();

    /// <summary>Width of the drawn picture in pixels.</summary>
    public int Width { get; private set; } = 1280;

    /// <summary>Height of the drawn picture in pixels.</summary>
    public int Height { get; private set; } = 720;

    /// <summary>Pixels for each unit in which the system measures windows, above 1 on fine displays.</summary>
    public float Density { get; protected set; } = 1;

    /// <summary>Width and height of the display that shows the picture, in pixels.</summary>
    public (int Width, int Height) Display { get; protected set; } = (1920, 1080);

    /// <summary>Pictures that the display shows in a second.</summary>
    public float RefreshRate { get; set; } = 60;

    /// <summary>Pixels that notches and rounded corners take from each edge.</summary>
    public ScreenInsets Insets { get; set; }

    /// <summary>Part of the picture that notches and rounded corners leave free, in fractions of its size.</summary>
    public Rectangle SafeArea => Rectangle.Between(
        new((float)Insets.Left / Width, (float)Insets.Bottom / Height),
        new(1 - (float)Insets.Right / Width, 1 - (float)Insets.Top / Height));

    /// <summary>Whether keys and pads are meant for the game.</summary>
    public bool IsFocused { get; set; } = true;

    /// <summary>Whether the picture covers the whole display.</summary>
    public virtual bool IsFullScreen { get; set; }

    /// <summary>Whether each frame waits for the display's next refresh.</summary>
    public virtual bool VerticalSync { get; set; }

    /// <summary>Whether the display stays on while the player touches nothing.</summary>
    public virtual bool KeepsAwake { get; set; } = true;

    /// <summary>Orientation of the picture on devices that can be turned; without effect on a desktop.</summary>
    public ScreenOrientation Orientation { get; set; }

    /// <summary>Changes the size of the picture, in pixels.</summary>
    public virtual void Resize(int width, int height) => SetSize(width, height);

    /// <summary>Records the current size of the picture.</summary>
    protected void SetSize(int width, int height)
    {
        Width = Math.Max(1, width);
        Height = Math.Max(1, height);
    }
}

/// <summary>Orientation of the picture on devices that can be turned.</summary>
public enum ScreenOrientation { LandscapeLeft, Automatic }

/// <summary>Distances from the four edges of the screen, in pixels.</summary>
public readonly record struct ScreenInsets(int Left, int Bottom, int Right, int Top);
