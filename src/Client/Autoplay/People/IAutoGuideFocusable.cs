namespace Morvik.AutoGuide;

/// <summary>A part of the interface at which auto-play can point.</summary>
public interface IAutoGuideFocusable
{
    /// <param name="parameter">What in it is meant, if it has several things.</param>
    void SetAutoGuideFocus(object? parameter);
}
