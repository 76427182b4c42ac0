using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Draws nothing and counts what a real device would do. For tests and runs without a window.</summary>
public sealed class CountingDevice : IDrawDevice
{
    readonly ConditionalWeakTable<EngineObject, object> _uploaded = [];

    public (int Width, int Height) Size => (Screen.Main.Width, Screen.Main.Height);
    public int DrawCalls { get; private set; }
    public long Triangles { get; private set; }
    public long UploadedBytes { get; private set; }

    /// <summary>Pictures and meshes that were drawn and are still there.</summary>
    public IEnumerable<EngineObject> Held => _uploaded.Select(entry => entry.Key).Where(thing => !thing.IsDestroyed);

    public void Begin()
    {
        DrawCalls = 0;
        Triangles = 0;
        UploadedBytes = 0;
    }

    public void Draw(DrawView view)
    {
        Count(view.Shadows, outlines: false);
        Count(view.Batches, view.HasOutlines);
        UploadedBytes += view.DataCount * 16L;
        foreach (var canvas in view.Canvases)
            Draw(canvas);
    }

    public void Draw(UiDrawList list, RenderTexture? target = null)
    {
        foreach (var run in list.Runs)
        {
            DrawCalls++;
            Triangles += run.IndexCount / 3;
            Upload(run.Texture, run.Texture.Version, run.Texture.Width * run.Texture.Height * 4L);
            if (run.Texture is TexturePage page)
                page.TakeBlocks(isNew: false);
        }
    }

    public void Copy(Texture? source, RenderTexture? target, Material? material = null)
    {
        DrawCalls++;
        Triangles++;
    }

    public uint[] Read(RenderTexture? source) => source is null ? new uint[Size.Width * Size.Height] : new uint[source.Width * source.Height];

    public void Dispose() => _uploaded.Clear();

    void Count(List<DrawBatch> batches, bool outlines)
    {
        foreach (var batch in batches)
        {
            var calls = outlines && batch.IsOutlined || batch.IsFaded ? 2 : 1;
            DrawCalls += calls;
            Triangles += (long)batch.IndexCount / 3 * batch.Count * calls;
            Upload(batch.Mesh, batch.Mesh.Version, batch.Mesh.VertexCount * (long)MeshVertex.Size + batch.Mesh.IndexCount * 4L);
            batch.Mesh.HandOver();
        }
    }

    void Upload(EngineObject thing, int version, long bytes)
    {
        if (_uploaded.TryGetValue(thing, out var known) && (int)known == version)
            return;
        _uploaded.AddOrUpdate(thing, version);
        UploadedBytes += bytes;
    }
}
