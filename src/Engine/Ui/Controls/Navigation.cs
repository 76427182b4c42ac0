namespace Engine;

/// <summary>Ways in which keys and game pad move from one control to the next.</summary>
public enum NavigationMode
{
    /// <summary>Moves to the nearest control in the pressed direction.</summary>
    Automatic,
    /// <summary>
    /// Like Automatic, but left and right stay in the same row. Buttons in the window's corners are reached with up and down.
    /// </summary>
    Row,
    /// <summary>Like Automatic, but the back key does not return here from the page of the tab.</summary>
    Tab,
    /// <summary>Moves only to the controls that were set explicitly.</summary>
    Explicit,
    /// <summary>Keys and game pad cannot select or leave the control.</summary>
    None,
}

/// <summary>
/// Controls that keys and game pad reach from this control. A control that is set here takes precedence over the nearest one.
/// </summary>
[Bound]
public sealed class Navigation
{
    [Bound] public NavigationMode Mode;
    [Bound] public Selectable? Left, Up, Right, Down;
}
