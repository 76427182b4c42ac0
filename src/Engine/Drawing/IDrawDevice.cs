namespace Engine;

/// <summary>Draws frames. The game uses OpenGL; tests use a device that only counts the draw calls.</summary>
public interface IDrawDevice : IDisposable
{
    /// <summary>Size of the screen's image in pixels.</summary>
    (int Width, int Height) Size { get; }

    /// <summary>Number of draw calls since the start of the frame.</summary>
    int DrawCalls { get; }

    /// <summary>Starts a frame and resets the counters.</summary>
    void Begin();

    /// <summary>Draws the view of a camera.</summary>
    void Draw(DrawView view);

    /// <summary>Draws a canvas on the screen or on a texture.</summary>
    void Draw(UiDrawList list, RenderTexture? target = null);

    /// <summary>
    /// Fills a texture, or the screen, with an image that is drawn with a material. If there is no source, the screen's current image is
    /// used.
    /// </summary>
    void Copy(Texture? source, RenderTexture? target, Material? material = null);

    /// <summary>Returns the pixels of a drawn texture, or of the screen, beginning with the bottom row.</summary>
    uint[] Read(RenderTexture? source);
}
