using Silk.NET.OpenGL;

namespace Engine.Sdl;

public sealed unsafe partial class GlDevice
{
    /// <summary>For fewer triangles it does not pay to wake another thread.</summary>
    const int TrianglesToShare = 20_000;

    readonly List<DrawBatch> _own = [], _shared = [];
    GlCompanion? _companion;
    bool _mayShare;

    /// <summary>Draws what nothing shows through. Its order does not matter, so that two threads can prepare it.</summary>
    void DrawSolid(DrawView view, int count)
    {
        if (!_mayShare || view.Target is not { Samples: 1, HasDepth: true } || !Divide(view.Batches, count))
        {
            DrawSolid(view, view.Batches, count);
            return;
        }
        _companion ??= GlCompanion.Start((SdlWindow)_screen, () => new GlDevice(this));
        _mayShare = _companion is { HasFailed: false };
        if (!_mayShare)
        {
            DrawSolid(view, view.Batches, count);
            return;
        }
        // The other one draws upon what was cleared here.
        _gl.Flush();
        _companion!.Begin(other => other.DrawShare(this, view));
        DrawSolid(view, _own, _own.Count);
        if (_companion.Wait() is { } other)
            (DrawCalls, Triangles) = (DrawCalls + other.DrawCalls, Triangles + other.Triangles);
        else
            DrawSolid(view, _shared, _shared.Count);
    }

    void DrawSolid(DrawView view, List<DrawBatch> batches, int count)
    {
        Draw(batches, 0, count, Pass.Surface);
        if (view.HasOutlines)
            Draw(batches, 0, count, Pass.Outline);
    }

    /// <summary>Sets half of the triangles apart for the other thread. What the card does not have yet stays here.</summary>
    bool Divide(List<DrawBatch> batches, int count)
    {
        _own.Clear();
        _shared.Clear();
        var rest = 0L;
        for (var i = 0; i < count; i++)
            rest += (long)batches[i].IndexCount / 3 * batches[i].Count;
        if (rest < TrianglesToShare)
            return false;
        rest /= 2;
        for (var i = 0; i < count; i++)
        {
            var isShared = rest > 0 && IsOnCard(batches[i]);
            (isShared ? _shared : _own).Add(batches[i]);
            if (isShared)
                rest -= (long)batches[i].IndexCount / 3 * batches[i].Count;
        }
        return true;
    }

    static bool IsOnCard(in DrawBatch batch) => batch.Mesh.OnDevice is GlMesh mesh && mesh.IsCurrent(batch.Mesh)
        && (batch.Material.GetTexture() is not { } picture || picture.OnDevice is GlTexture known && known.IsCurrent(picture));

    /// <summary>Draws the share of another device on its target, from a thread of its own. A processor paints what both hand over one after the other.</summary>
    void DrawShare(GlDevice first, DrawView view)
    {
        (DrawCalls, Triangles, _handedOver) = (0, 0, 0);
        SendView(view);
        var target = ((GlTexture)view.Target!.OnDevice!).TargetForOthers();
        var (x, y, width, height) = view.Pixels;
        _gl.Viewport(x, y, (uint)width, (uint)height);
        _gl.BindVertexArray(_empty);
        _gl.ActiveTexture(TextureUnit.Texture0 + GlUnits.Shadow);
        _gl.BindTexture(TextureTarget.Texture2D, first._shadowMap);
        BindTexture(_noise, GlUnits.Noise);
        _gl.Enable(EnableCap.DepthTest);
        DrawSolid(view, first._shared, first._shared.Count);
        _gl.Flush();
        _gl.DeleteFramebuffer(target);
    }
}
