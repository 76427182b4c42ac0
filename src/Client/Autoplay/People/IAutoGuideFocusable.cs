namespace Morvik.AutoGuide;

/// <summary>A component of the user interface at which auto-play can point.</summary>
public interface IAutoGuideFocusable
{
    /// <param name="parameter">Part of the component to point at, if it has several.</param>
    void SetAutoGuideFocus(object? parameter);
}
