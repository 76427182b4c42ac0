namespace Engine;

/// <summary>A texture on which cameras and image effects draw.</summary>
public sealed class RenderTexture : Texture
{
    static readonly List<RenderTexture> Spare = [];

    public RenderTexture(int width, int height, string name = "", bool hasDepth = true) : base(name)
    {
        Width = Math.Max(1, width);
        Height = Math.Max(1, height);
        HasDepth = hasDepth;
    }

    public bool HasDepth { get; }

    /// <summary>Number of samples for each pixel when a camera draws on the texture. The current quality setting decides it.</summary>
    public int Samples { get; internal set; } = 1;

    /// <summary>
    /// Part of the texture to which drawing of canvases and copies is limited: left, bottom, width and height in pixels. Null for the whole
    /// texture.
    /// </summary>
    public (int X, int Y, int Width, int Height)? Part { get; internal set; }

    /// <summary>Changes the size of the texture and clears it.</summary>
    public void Resize(int width, int height)
    {
        if ((width, height) == (Width, Height))
            return;
        Width = Math.Max(1, width);
        Height = Math.Max(1, height);
        Upload();
    }

    /// <summary>Returns the pixels, beginning with the bottom row; empty if there is no drawing device.</summary>
    public uint[] Read() => Graphics.Device?.Read(this) ?? [];

    /// <summary>Borrows a temporary texture for use within one frame. It must be returned with <see cref="Return"/>.</summary>
    public static RenderTexture Borrow(int width, int height, bool hasDepth = false)
    {
        width = Math.Max(1, width);
        height = Math.Max(1, height);
        for (var i = 0; i < Spare.Count; i++)
        {
            if ((Spare[i].Width, Spare[i].Height, Spare[i].HasDepth) != (width, height, hasDepth))
                continue;
            var found = Spare[i];
            Spare.RemoveAt(i);
            return found;
        }
        return new(width, height, "borrowed", hasDepth);
    }

    /// <summary>Returns a borrowed texture.</summary>
    public static void Return(RenderTexture texture)
    {
        const int mostSpare = 8;
        Spare.Add(texture);
        if (Spare.Count <= mostSpare)
            return;
        Spare[0].Destroy();
        Spare.RemoveAt(0);
    }

    internal static void DropSpare()
    {
        foreach (var texture in Spare)
            texture.Destroy();
        Spare.Clear();
    }
}
