namespace Engine;

/// <summary>Puts pictures out: OpenGL in the program, one that only counts in tests.</summary>
public interface IDrawDevice : IDisposable
{
    /// <summary>Size of the picture in pixels.</summary>
    (int Width, int Height) Size { get; }

    /// <summary>Draw calls since the frame began.</summary>
    int DrawCalls { get; }

    /// <summary>Starts a frame: the counters go to zero.</summary>
    void Begin();

    /// <summary>Draws what a camera sees.</summary>
    void Draw(DrawView view);

    /// <summary>Draws what a canvas made, on the screen or on a texture.</summary>
    void Draw(UiDrawList list, RenderTexture? target = null);

    /// <summary>Fills a texture, or the screen, with a picture drawn through a material; without a source it is the screen as it is now.</summary>
    void Copy(Texture? source, RenderTexture? target, Material? material = null);

    /// <summary>The pixels of a drawn texture, or of the screen, from the bottom row up.</summary>
    uint[] Read(RenderTexture? source);
}
