/*
 * Draws the runs of a UiDrawList in list order, each cut to its clip rectangle. The public Draw
 * first binds and measures a target, while DrawList draws on whatever SetTarget bound last, which
 * lets a world view put its canvases into its own target. The buffers are made at the first
 * drawing and then stay with the list. DrawList changes depth, culling, scissor and blend state,
 * so code that draws afterwards has to set its own.
 */
using Silk.NET.OpenGL;

namespace Engine.Sdl;

public sealed unsafe partial class GlDevice
{
    static readonly Shader PlainUi = Shaders.Find("UI")!;

    public void Draw(UiDrawList list, RenderTexture? target = null)
    {
        SetTarget(target);
        DrawList(list, target is null ? Size : (target.Width, target.Height));
    }

    void DrawList(UiDrawList list, (int Width, int Height) size)
    {
        if (list.Runs.Count == 0)
            return;
        if (list.OnDevice is not GlMesh mesh)
        {
            mesh = new GlMesh(_gl, list);
            list.OnDevice = mesh;
            _things.Add(mesh);
        }
        mesh.Bind(list.Version, list.Vertices, list.VertexCount, list.Indices, list.IndexCount);
        _gl.Disable(EnableCap.DepthTest);
        _gl.Disable(EnableCap.CullFace);
        _gl.Enable(EnableCap.ScissorTest);
        SetBlend(Blend.Alpha);

        Material? material = null;
        Texture? texture = null;
        var fade = Vector4.Zero;
        var isFirst = true;
        foreach (var run in list.Runs)
        {
            // A run that is skipped here changes no state, so the remembered material, texture and
            // fade still describe what was last bound.
            if (!SetClip(run.Clip, list.ToScreen, size))
                continue;
            // A first run without a material would look unchanged against the initial null, hence
            // isFirst.
            if (isFirst || run.Material != material || run.Fade != fade)
            {
                var shader = run.Material?.Kind is { Program: "ui" } own ? own : PlainUi;
                if (run.Fade == Vector4.Zero)
                    Use(_programs.Get(shader.Program, shader.Features));
                else
                    UseFading(run, shader.Features);
                var toScreen = list.ToScreen;
                _gl.UniformMatrix4(_program!["uToScreen"], 1, false, (float*)&toScreen);
                SetValues(run.Material);
            }
            if (isFirst || run.Texture != texture)
                BindTexture(run.Texture.IsDestroyed ? Texture.White : run.Texture, GlUnits.Source);
            isFirst = false;
            material = run.Material;
            texture = run.Texture;
            fade = run.Fade;
            // OpenGL wants the start in bytes, and an index has four: FirstIndex 6 starts at byte
            // 24.
            _gl.DrawElements(PrimitiveType.Triangles, (uint)run.IndexCount, DrawElementsType.UnsignedInt, (void*)(run.FirstIndex * 4L));
            DrawCalls++;
        }
        _gl.Disable(EnableCap.ScissorTest);
    }

    void UseFading(in UiRun run, string features)
    {
        Use(_programs.Get("ui", features.Length == 0 ? "FADE" : features + " FADE"));
        var clip = run.Clip;
        // Sends reciprocals, so a fade of 20 becomes 0.05. The lower limit keeps a side without
        // fade from dividing by zero and gives 100.
        var fade = Vector4.One / Vector4.Max(run.Fade, new(0.01f));
        _gl.Uniform4(_program!["uClip"], clip.X, clip.Y, clip.Z, clip.W);
        _gl.Uniform4(_program["uFade"], fade.X, fade.Y, fade.Z, fade.W);
    }

    /// <summary>
    /// Limits drawing to a rectangle in canvas units. Returns false if the rectangle is completely outside the screen or texture.
    /// </summary>
    bool SetClip(Vector4 clip, in Matrix4x4 toScreen, (int Width, int Height) size)
    {
        var a = Vector2.Transform(new(clip.X, clip.Y), toScreen);
        var b = Vector2.Transform(new(clip.Z, clip.W), toScreen);
        // The matrix may flip an axis, so the corners are sorted before -1..1 is mapped to 0..1.
        // On a width of 800, x = -0.5 becomes 0.25 and then pixel 200, and 1.5 is clamped to 800.
        var low = (Vector2.Min(a, b) + Vector2.One) / 2;
        var high = (Vector2.Max(a, b) + Vector2.One) / 2;
        var left = (int)MathF.Round(Math.Clamp(low.X, 0, 1) * size.Width);
        var bottom = (int)MathF.Round(Math.Clamp(low.Y, 0, 1) * size.Height);
        var right = (int)MathF.Round(Math.Clamp(high.X, 0, 1) * size.Width);
        var top = (int)MathF.Round(Math.Clamp(high.Y, 0, 1) * size.Height);
        if (_part is { } part)
        {
            left = Math.Max(left, part.X);
            bottom = Math.Max(bottom, part.Y);
            right = Math.Min(right, part.X + part.Width);
            top = Math.Min(top, part.Y + part.Height);
        }
        // Also true for a rectangle that rounding has made empty.
        if (right <= left || top <= bottom)
            return false;
        _gl.Scissor(left, bottom, (uint)(right - left), (uint)(top - bottom));
        return true;
    }
}
