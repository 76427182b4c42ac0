namespace Engine;

/// <summary>Draws frames: with OpenGL in the program, while the one for tests only counts.</summary>
public interface IDrawDevice : IDisposable
{
    /// <summary>Size of the screen's picture in pixels.</summary>
    (int Width, int Height) Size { get; }

    /// <summary>Draw calls since the frame began.</summary>
    int DrawCalls { get; }

    /// <summary>Starts a frame: the counters go to zero.</summary>
    void Begin();

    /// <summary>Draws the view of a camera.</summary>
    void Draw(DrawView view);

    /// <summary>Draws the interface of a canvas, on the screen or on a texture.</summary>
    void Draw(UiDrawList list, RenderTexture? target = null);

    /// <summary>
    /// Fills a texture, or the screen, with a picture that is drawn through a material. Without a source, the screen's current picture is
    /// used.
    /// </summary>
    void Copy(Texture? source, RenderTexture? target, Material? material = null);

    /// <summary>The pixels of a drawn texture, or of the screen, from the bottom row up.</summary>
    uint[] Read(RenderTexture? source);
}
