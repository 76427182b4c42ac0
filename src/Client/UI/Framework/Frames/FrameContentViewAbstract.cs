/// <summary>The root of a page. Features derive from it and name the page's parts.</summary>
public abstract class FrameContentViewAbstract : Component
{
    // A page with panes of its own stands on the window's cloth instead of on linen.

    [field: Bound] public bool isOnCloth { get; }
}
