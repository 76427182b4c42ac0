namespace Morvik.AutoGuide;

/// <summary>A part of the interface at which auto-play can point.</summary>
public interface IAutoGuideFocusable
{
    /// <param name="parameter">Part of the interface to point at, if there are several.</param>
    void SetAutoGuideFocus(object? parameter);
}
