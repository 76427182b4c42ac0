/// <summary>
/// Base class for the root component of a window's page. Each feature derives a class from it that names the parts of its page.
/// </summary>
public abstract class FrameContentViewAbstract : Component
{
    // Whether the page is drawn directly on the cloth texture of the window's background. If not, there is a linen sheet behind it. Pages
    // with several panes need no sheet.

    [field: Bound] public bool isOnCloth { get; }

    /// <summary>Size of the page, for pages that need little space. If no size is set, the window fills the screen.</summary>
    [field: Bound] public Vector2 pageSize { get; }

    /// <summary>
    /// Control that is selected first when the player uses keys or a pad. By default this is the first row of a list, or else the first
    /// control.
    /// </summary>
    public virtual Selectable? firstControl => null;
}
