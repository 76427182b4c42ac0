using Silk.NET.OpenGL;

namespace Engine.Sdl;

public sealed unsafe partial class GlDevice
{
    enum Pass { Surface, Depth, Outline, Shadow }

    /// <summary>
    /// Features that a shader program can support. Each combination has its own program: without a graphics card, a feature that a program
    /// only skips costs as much time as a used one.
    /// </summary>
    [Flags]
    enum Needs { None, Skin = 1, Picture = 2, Lit = 4, Shadows = 8, Lamps = 16, Fog = 32, Stars = 64, Soft = 128, Faded = 256, Rough = 512, Moon = 1024, Alone = 2048, Corners = 4096, Opened = 8192 }

    /// <summary>Used without a graphics card: number of prepared triangles at which the other processor cores begin to draw.</summary>
    const int TrianglesAtOnce = 10_000;

    /// <summary>
    /// Used without a graphics card: greatest number of equal objects that are drawn with a call for each. For more objects, a single call
    /// is faster, although each vertex then has to look up the data of its object.
    /// </summary>
    const int MostAlone = 20;

    /// <summary>
    /// Used without a graphics card: number of processor cores from which on drawing pixels is faster than preparing vertices. Light is
    /// then mostly calculated for each pixel.
    /// </summary>
    const int ManyProcessors = 8;

    readonly Dictionary<(Shader Shader, Pass Pass, Needs Needs), GlProgram> _passes = [];
    Needs _needs;
    Vector4[] _records = [];
    uint _shadowTarget, _shadowMap;
    int _shadowSize;
    long _waiting;

    public void Draw(DrawView view)
    {
        SendView(view);
        _records = view.Data;
        // Draws the shadow map even if no object casts a shadow, because the map still contains the shadows of the previous view.
        if ((_needs & Needs.Shadows) != 0 && !view.KeepsShadows)
            DrawShadowMap(view);

        SetTarget(view.Target);
        var (x, y, width, height) = view.Pixels;
        _gl.Viewport(x, y, (uint)width, (uint)height);
        ClearPart(view);
        if (view.Batches.Count > 0 || view.Clear == ClearMode.Sky)
        {
            _gl.ActiveTexture(TextureUnit.Texture0 + GlUnits.Shadow);
            _gl.BindTexture(TextureTarget.Texture2D, _shadowMap);
            BindTexture(_noise.Result, GlUnits.Noise);
        }
        // Draws the sky before the canvases. Canvases write no depth, so a sky that is drawn later would cover them.
        var hasCanvases = view.Canvases.Count > 0;
        if (hasCanvases && view.Clear == ClearMode.Sky)
            DrawSky();
        foreach (var list in view.Canvases)
            DrawList(list, view.Target is null ? Size : (view.Target.Width, view.Target.Height));
        if (hasCanvases)
            _gl.Viewport(x, y, (uint)width, (uint)height);

        _gl.Enable(EnableCap.DepthTest);

        var seeThrough = view.Batches.FindIndex(static b => !b.IsSolid);
        if (seeThrough < 0)
            seeThrough = view.Batches.Count;
        Draw(view.Batches, 0, seeThrough, Pass.Surface);
        if (view.HasOutlines)
            Draw(view.Batches, 0, seeThrough, Pass.Outline);
        if (!hasCanvases && view.Clear == ClearMode.Sky)
            DrawSky();
        for (var i = seeThrough; i < view.Batches.Count; i++)
        {
            // Faded objects first write only their depth, so that their far sides do not show through their near sides.
            if (view.Batches[i].IsFaded)
                Draw(view.Batches, i, i + 1, Pass.Depth);
            Draw(view.Batches, i, i + 1, Pass.Surface);
            if (view.HasOutlines)
                Draw(view.Batches, i, i + 1, Pass.Outline);
        }
        _gl.DepthMask(true);
        _gl.Disable(EnableCap.DepthTest);
        _gl.Disable(EnableCap.CullFace);
    }

    void SendView(DrawView view)
    {
        ref readonly var light = ref view.Light;
        _needs = (light.Shadow.X > 0 ? Needs.Shadows : 0) | (light.Shadow.Y > 0 ? Needs.Soft : 0)
            // Surfaces only get a fine grain with a graphics card. Without one, the image is too small to show the grain, which would cost
            // one texture read for every pixel.
            | (IsSoftware ? 0 : Needs.Rough)
            | (light.Ground.W > 0 ? Needs.Lamps : 0) | (light.Fog.X > 0 ? Needs.Fog : 0) | (light.Sky.W > 0 ? Needs.Stars : 0) | (light.Forward.W > 0 ? Needs.Moon : 0)
            | (light.Sight.W > 0 ? Needs.Opened : 0);
        _gl.BindBuffer(BufferTargetARB.UniformBuffer, _view);
        _gl.BufferData(BufferTargetARB.UniformBuffer, new ReadOnlySpan<ViewLight>(in view.Light), BufferUsageARB.StreamDraw);
        _gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, _view);
        _gl.BindBuffer(BufferTargetARB.TextureBuffer, _data);
        _gl.BufferData(BufferTargetARB.TextureBuffer, (ReadOnlySpan<Vector4>)view.Data.AsSpan(0, Math.Max(view.DataCount, 1)), BufferUsageARB.StreamDraw);
        _gl.ActiveTexture(TextureUnit.Texture0 + GlUnits.Data);
        _gl.BindTexture(TextureTarget.TextureBuffer, _dataTexture);
        _gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, _data);
    }

    void ClearPart(DrawView view)
    {
        if (view.Clear == ClearMode.Nothing)
            return;
        var (x, y, width, height) = view.Pixels;
        _gl.Enable(EnableCap.ScissorTest);
        _gl.Scissor(x, y, (uint)width, (uint)height);
        _gl.DepthMask(true);
        var color = view.Background;
        _gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        _gl.Clear(ClearBufferMask.DepthBufferBit | (view.Clear == ClearMode.Color ? ClearBufferMask.ColorBufferBit : 0));
        _gl.Disable(EnableCap.ScissorTest);
    }

    void Draw(List<DrawBatch> batches, int from, int to, Pass pass)
    {
        Material? material = null;
        Shader? shader = null;
        var needs = Needs.None;
        var isMirrored = false;
        for (var i = from; i < to; i++)
        {
            var batch = batches[i];
            if (pass == Pass.Outline && !batch.IsOutlined)
                continue;
            var own = NeedsOf(batch, pass);
            if (batch.Shader != shader || own != needs)
            {
                shader = batch.Shader;
                needs = own;
                material = null;
                Use(ProgramFor(shader, pass, needs));
                SetState(batch, pass);
            }
            if (batch.Material != material)
            {
                material = batch.Material;
                SetValues(material);
            }
            if (batch.IsMirrored != isMirrored)
            {
                isMirrored = batch.IsMirrored;
                _gl.FrontFace(isMirrored ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
            }

            var mesh = batch.Mesh;
            if (mesh.OnDevice is not GlMesh known)
            {
                known = new GlMesh(_gl, mesh);
                mesh.OnDevice = known;
                _things.Add(known);
            }
            known.Bind(mesh.Version, mesh.Vertices, mesh.VertexCount, mesh.Indices, mesh.IndexCount);
            mesh.HandOver();
            DrawRecords(batch, isAlone: (own & Needs.Alone) != 0);
            _waiting += (long)batch.IndexCount / 3 * batch.Count;
            if (IsSoftware && _waiting > TrianglesAtOnce)
            {
                _waiting = 0;
                _gl.Flush();
            }
        }
        _gl.ColorMask(true, true, true, true);
        _gl.FrontFace(FrontFaceDirection.CW);
    }

    void DrawRecords(in DrawBatch batch, bool isAlone)
    {
        var count = (uint)batch.IndexCount;
        var first = (void*)(batch.FirstIndex * 4L);
        if (!isAlone)
        {
            _gl.Uniform1(_program!["uFirst"], batch.FirstRecord);
            _gl.DrawElementsInstanced(PrimitiveType.Triangles, count, DrawElementsType.UnsignedInt, first, (uint)batch.Count);
            DrawCalls++;
            return;
        }
        for (var i = 0; i < batch.Count; i++)
        {
            fixed (Vector4* record = &_records[batch.FirstRecord + i * DrawRecord.Units])
                _gl.Uniform4(_program!["uRecord"], DrawRecord.Units, (float*)record);
            _gl.DrawElements(PrimitiveType.Triangles, count, DrawElementsType.UnsignedInt, first);
            DrawCalls++;
        }
    }

    Needs NeedsOf(in DrawBatch batch, Pass pass)
    {
        var needs = (batch.Mesh.Skeleton is null ? Needs.None : Needs.Skin) | (IsSoftware && batch.Count <= MostAlone ? Needs.Alone : 0);
        if (pass is Pass.Shadow or Pass.Depth)
            return needs | (pass == Pass.Shadow && batch.IsFaded ? Needs.Faded : 0);
        if (pass == Pass.Outline || batch.Shader.Program != "world")
            return needs | _needs & Needs.Fog;
        if (batch.Material.GetTexture() is not null)
            needs |= Needs.Picture;
        if (batch.Material.Values.ContainsKey("_LightDirection"))
            needs |= Needs.Lit;
        var unneeded = batch.Shader.Features.Contains("GROUND") ? Needs.Stars : Needs.Stars | Needs.Opened;
        return needs | _needs & ~unneeded | (IsLitByCorners(batch.Shader, needs) ? Needs.Corners : 0);
    }

    /// <summary>
    /// Whether light is calculated only for each vertex, which is faster without a graphics card. Large triangles near lamps or in fog,
    /// ground with rock that has sunk out of the camera's view, and characters in windows would look worse, so their light is calculated
    /// for each pixel.
    /// </summary>
    bool IsLitByCorners(Shader shader, Needs needs)
    {
        if (!IsSoftware || (needs & (Needs.Picture | Needs.Lit)) != 0 || shader.Features.Contains("STUDIO"))
            return false;
        if (shader.Features.Contains("GROUND"))
            return (_needs & (Needs.Lamps | Needs.Fog | Needs.Opened)) == 0;
        return (IsFar(shader) || Environment.ProcessorCount < ManyProcessors) && (shader.IsBody || (_needs & (Needs.Lamps | Needs.Fog)) == 0);
    }

    /// <summary>Whether a surface belongs to distant scenery. No shadows fall there, and one colour for each vertex is enough.</summary>
    static bool IsFar(Shader shader) => shader.Features.Contains("FAR");

    GlProgram ProgramFor(Shader shader, Pass pass, Needs needs)
    {
        if (_passes.TryGetValue((shader, pass, needs), out var known))
            return known;
        var features = Features(needs);
        return _passes[(shader, pass, needs)] = pass switch
        {
            Pass.Outline => _programs.Get("outline", "OUTLINE " + features),
            Pass.Shadow => _programs.Get("shadow", $"SHADOW {Sway(shader)} {features}"),
            Pass.Depth => _programs.Get("shadow", $"{Sway(shader)} {features}"),
            _ => _programs.Get(shader.Program, $"{shader.Features} {features}"),
        };
    }

    // All drawing passes must move swaying surfaces, such as leaves, in the same way. Otherwise they would draw them at different
    // positions.
    static string Sway(Shader shader) => shader.Features.Contains("SWAY") ? "SWAY" : "";

    static string Features(Needs needs) => needs == Needs.None ? "" : needs.ToString().ToUpperInvariant().Replace(",", "");

    void SetState(in DrawBatch batch, Pass pass)
    {
        var shader = batch.Shader;
        if (shader.IsTwoSided || shader.IsHollow && pass == Pass.Shadow)
            _gl.Disable(EnableCap.CullFace);
        else
            _gl.Enable(EnableCap.CullFace);
        _gl.CullFace(pass == Pass.Outline ? TriangleFace.Front : TriangleFace.Back);
        _gl.DepthMask(shader.WritesDepth);
        if (shader.TestsDepth)
            _gl.Enable(EnableCap.DepthTest);
        else
            _gl.Disable(EnableCap.DepthTest);
        var hasColor = pass != Pass.Depth;
        _gl.ColorMask(hasColor, hasColor, hasColor, hasColor);
        SetBlend(pass == Pass.Surface ? batch.IsFaded ? Blend.Alpha : shader.Blend : Blend.None);
    }

    void DrawSky()
    {
        _gl.Disable(EnableCap.CullFace);
        _gl.Enable(EnableCap.DepthTest);
        _gl.DepthMask(false);
        SetBlend(Blend.None);
        Use(_programs.Get("sky", Features(_needs & (Needs.Stars | Needs.Fog))));
        DrawWhole();
    }

    void DrawShadowMap(DrawView view)
    {
        var size = (int)MathF.Round(1 / view.Light.Shadow.X);
        if (size != _shadowSize)
            MakeShadowMap(size);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _shadowTarget);
        _gl.Viewport(0, 0, (uint)size, (uint)size);
        _gl.DepthMask(true);
        _gl.Enable(EnableCap.DepthTest);
        _gl.Clear(ClearBufferMask.DepthBufferBit);
        Draw(view.Shadows, 0, view.Shadows.Count, Pass.Shadow);
    }

    void MakeShadowMap(int size)
    {
        if (_shadowMap == 0)
        {
            _shadowMap = _gl.GenTexture();
            _shadowTarget = _gl.GenFramebuffer();
        }
        _shadowSize = size;
        _gl.ActiveTexture(TextureUnit.Texture0 + GlUnits.Shadow);
        _gl.BindTexture(TextureTarget.Texture2D, _shadowMap);
        _gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, (uint)size, (uint)size, 0, PixelFormat.DepthComponent, PixelType.Float, null);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        // Everything outside the shadow map is lit.
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToBorder);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToBorder);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureBorderColor, [1f, 1f, 1f, 1f]);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _shadowTarget);
        _gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, _shadowMap, 0);
        _gl.DrawBuffer(DrawBufferMode.None);
        _gl.ReadBuffer(ReadBufferMode.None);
    }
}
