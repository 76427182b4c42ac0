namespace Engine;

/// <summary>Puts pictures out: OpenGL in the program, one that only counts in tests.</summary>
public interface IDrawDevice : IDisposable
{
    /// <summary>Size of the picture in pixels.</summary>
    (int Width, int Height) Size { get; }

    /// <summary>Draws what a canvas made.</summary>
    void Draw(UiDrawList list);

    /// <summary>Draw calls since the frame began.</summary>
    int DrawCalls { get; }
}
