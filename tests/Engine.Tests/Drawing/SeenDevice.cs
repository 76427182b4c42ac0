namespace Engine.Tests.Drawing;

/// <summary>Drawing device for tests that records the drawing commands of the last frame.</summary>
sealed class SeenDevice : IDrawDevice
{
    public readonly List<DrawBatch> Batches = [], Shadows = [];
    public Vector4[] Data = [];
    public ViewLight Light;

    public (int Width, int Height) Size => (Screen.Main.Width, Screen.Main.Height);
    public int DrawCalls => Batches.Count;

    public IEnumerable<string> Names => Batches.Select(b => b.Mesh.Name);

    public void Begin()
    {
        Batches.Clear();
        Shadows.Clear();
    }

    public void Draw(DrawView view)
    {
        Batches.AddRange(view.Batches);
        Shadows.AddRange(view.Shadows);
        Data = view.Data[..view.DataCount];
        Light = view.Light;
    }

    public void Draw(UiDrawList list, RenderTexture? target = null) { }
    public void Copy(Texture? source, RenderTexture? target, Material? material = null) { }
    public uint[] Read(RenderTexture? source) => [];
    public void Dispose() { }
}
