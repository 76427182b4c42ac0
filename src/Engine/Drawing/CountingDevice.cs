using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Draws nothing, but counts the draw calls that a real device would make. For tests and for runs without a window.</summary>
public sealed class CountingDevice : IDrawDevice
{
    readonly ConditionalWeakTable<EngineObject, object> _drawn = [];

    public (int Width, int Height) Size => (Screen.Main.Width, Screen.Main.Height);
    public int DrawCalls { get; private set; }

    /// <summary>Textures and meshes that were drawn and have not been destroyed yet, to find memory leaks.</summary>
    public IEnumerable<EngineObject> Held => _drawn.Select(entry => entry.Key).Where(thing => !thing.IsDestroyed);

    public void Begin() => DrawCalls = 0;

    public void Draw(DrawView view)
    {
        Count(view.Shadows, outlines: false);
        Count(view.Batches, view.HasOutlines);
        foreach (var canvas in view.Canvases)
            Draw(canvas);
    }

    public void Draw(UiDrawList list, RenderTexture? target = null)
    {
        foreach (var run in list.Runs)
        {
            DrawCalls++;
            _drawn.AddOrUpdate(run.Texture, run.Texture);
            if (run.Texture is TexturePage page)
                page.TakeBlocks(isNew: false);
        }
    }

    public void Copy(Texture? source, RenderTexture? target, Material? material = null) => DrawCalls++;

    public uint[] Read(RenderTexture? source) => source is null ? new uint[Size.Width * Size.Height] : new uint[source.Width * source.Height];

    public void Dispose() => _drawn.Clear();

    void Count(List<DrawBatch> batches, bool outlines)
    {
        foreach (var batch in batches)
        {
            DrawCalls += outlines && batch.IsOutlined || batch.IsFaded ? 2 : 1;
            _drawn.AddOrUpdate(batch.Mesh, batch.Mesh);
            batch.Mesh.HandOver();
        }
    }
}
