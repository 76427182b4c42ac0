/*
 * Keeps the OpenGL state that drawing on this device shares, and the steps that drawing is built
 * from. Begin starts a frame by resetting its counters and freeing a few unused objects. A drawing
 * then calls SetTarget, SetBlend and Use, and after Use come SetValues and BindTexture, because
 * SetValues reads the uniforms of the program that Use remembered. Textures get their OpenGL
 * object at first use and find it again through OnDevice, while _things lists these objects so
 * that they can be freed later. The calls need the context to be current on the calling thread.
 */
using Silk.NET.OpenGL;

namespace Engine.Sdl;

/// <summary>Draws with OpenGL 3.3 on a window or on textures.</summary>
public sealed unsafe partial class GlDevice : IDrawDevice
{
    readonly GL _gl;
    readonly Screen _screen;
    readonly GlPrograms _programs;
    readonly List<IGlThing> _things = [];
    /// <summary>
    /// The vertex array has no attributes and serves DrawWhole. The others carry the light and the
    /// object records that SendView uploads for each view.
    /// </summary>
    readonly uint _empty, _view, _data, _dataTexture;
    /// <summary>
    /// Made on a pool thread while the device starts. A view that needs it before it is ready waits
    /// for the result.
    /// </summary>
    readonly Task<Texture> _noise = Task.Run(Noise.Make);
    GlProgram? _program;
    int _nextCheck;
    /// <summary>
    /// Whether this frame has already drawn on the screen. SetTarget clears the screen only while
    /// this is false.
    /// </summary>
    bool _hasScreen;
    (int X, int Y, int Width, int Height)? _part;

    /// <summary>Takes over an OpenGL context that is current on this thread.</summary>
    public GlDevice(GL gl, Screen screen)
    {
        _gl = gl;
        _screen = screen;
        _programs = new(gl);
        Renderer = gl.GetStringS(StringName.Renderer) ?? "";
        // Goes by the driver's name alone, so an unknown or empty name counts as a graphics card.
        IsSoftware = Renderer.Contains("llvmpipe") || Renderer.Contains("softpipe") || Renderer.Contains("SwiftShader");
        if (IsSoftware)
            FreedMemory.Keep();
        _empty = gl.GenVertexArray();
        _view = gl.GenBuffer();
        _data = gl.GenBuffer();
        _dataTexture = gl.GenTexture();
        gl.FrontFace(FrontFaceDirection.CW);
        // Equal depth has to pass, because faded objects write their depth first and then draw
        // their surface at the same depth.
        gl.DepthFunc(DepthFunction.Lequal);
        // Rows are packed without gaps. The usual alignment of 4 would expect padding after a row
        // of, say, 3 bytes.
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
    }

    /// <summary>Name of the graphics card or software that draws, as the driver gives it.</summary>
    public string Renderer { get; }

    /// <summary>Whether the processor draws, because there is no graphics card.</summary>
    public bool IsSoftware { get; }

    /// <summary>
    /// Called when a frame is about to draw on the screen for the first time. Until then, the previous frame may still be drawn there.
    /// </summary>
    public Action? ScreenBegins { get; set; }

    public (int Width, int Height) Size => (_screen.Width, _screen.Height);
    public int DrawCalls { get; private set; }

    public void Begin()
    {
        DrawCalls = 0;
        _waiting = 0;
        _hasScreen = false;
        FreeSome();
    }

    public void Copy(Texture? source, RenderTexture? target, Material? material = null)
    {
        // Has to come before SetTarget, which may clear the screen that is to be copied.
        var screen = source is null ? TakeScreen() : null;
        var shader = material?.Kind ?? Shaders.Find("Copy")!;
        SetTarget(target);
        _gl.Disable(EnableCap.DepthTest);
        _gl.Disable(EnableCap.CullFace);
        SetBlend(shader.Blend);
        Use(_programs.Get(shader.Program, shader.Features));
        BindTexture(source ?? screen!, GlUnits.Source);
        SetValues(material);
        // DrawWhole fills the viewport, which spans the whole target, so only the scissor keeps
        // the rest of it untouched.
        if (_part is { } part)
        {
            _gl.Enable(EnableCap.ScissorTest);
            _gl.Scissor(part.X, part.Y, (uint)part.Width, (uint)part.Height);
        }
        DrawWhole();
        _gl.Disable(EnableCap.ScissorTest);
        // Given back only after the draw that reads from it.
        if (screen is not null)
            RenderTexture.Return(screen);
    }

    public uint[] Read(RenderTexture? source)
    {
        var (width, height) = source is null ? Size : (source.Width, source.Height);
        if (source is null)
            _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        else
            OnCard(source).Source(source);
        // One uint holds the four bytes of a pixel, with red first in memory. OpenGL gives the
        // bottom row first. ReadPixels waits until the drawing before it is finished.
        var pixels = new uint[width * height];
        fixed (uint* first = pixels)
            _gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, first);
        return pixels;
    }

    public void Dispose()
    {
        foreach (var thing in _things)
            thing.Free();
        _things.Clear();
    }

    /// <summary>Frees the graphics memory of all garbage-collected objects at once, instead of over several frames.</summary>
    internal void FreeGone()
    {
        foreach (var thing in _things)
        {
            if (thing.IsGone)
                thing.Free();
        }
        _things.RemoveAll(static thing => thing.IsGone);
    }

    RenderTexture TakeScreen()
    {
        var copy = RenderTexture.Borrow(_screen.Width, _screen.Height);
        // CopyTexSubImage2D writes into the texture that is bound at that moment, so the copy is
        // bound first.
        BindTexture(copy, GlUnits.Source);
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        _gl.CopyTexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, 0, 0, (uint)copy.Width, (uint)copy.Height);
        return copy;
    }

    void SetTarget(RenderTexture? target)
    {
        _part = target?.Part;
        // _hasScreen is still false here, so the handler must not draw on the screen through this
        // device, or SetTarget would call it again.
        if (target is null && !_hasScreen)
            ScreenBegins?.Invoke();
        if (target is null)
            _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        else
            OnCard(target).Target(target);
        var (width, height) = target is null ? Size : (target.Width, target.Height);
        _gl.Viewport(0, 0, (uint)width, (uint)height);
        // Clearing obeys the scissor, so a rectangle left over from before would limit the clear
        // below.
        _gl.Disable(EnableCap.ScissorTest);
        if (target is not null || _hasScreen)
            return;
        _hasScreen = true;
        _gl.ClearColor(0, 0, 0, 1);
        _gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    /// <summary>
    /// Colours are expected to be multiplied by their alpha already: half-transparent red is (0.5,
    /// 0, 0, 0.5) and gives (1, 0.5, 0.5) over white. Add and Multiply leave the alpha of the
    /// target as it is.
    /// </summary>
    void SetBlend(Blend blend)
    {
        if (blend == Blend.None)
        {
            _gl.Disable(EnableCap.Blend);
            return;
        }
        _gl.Enable(EnableCap.Blend);
        switch (blend)
        {
            case Blend.Alpha:
                _gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
                break;
            case Blend.Add:
                _gl.BlendFuncSeparate(BlendingFactor.One, BlendingFactor.One, BlendingFactor.Zero, BlendingFactor.One);
                break;
            case Blend.Multiply:
                _gl.BlendFuncSeparate(BlendingFactor.DstColor, BlendingFactor.Zero, BlendingFactor.Zero, BlendingFactor.One);
                break;
        }
    }

    void Use(GlProgram program)
    {
        _program = program;
        _gl.UseProgram(program.Id);
    }

    /// <summary>Sets the program's uniforms from a material. Uniforms that the material has no value for get neutral values.</summary>
    void SetValues(Material? material)
    {
        // A program keeps its uniforms between uses, so values that the material lacks are set
        // too. Otherwise those of the previous material would remain.
        foreach (var (name, place, usual) in _program!.Values)
        {
            var value = material is not null && material.Values.TryGetValue(name, out var own) ? own : usual;
            _gl.Uniform4(place, value.X, value.Y, value.Z, value.W);
        }
        foreach (var (name, unit) in _program.Textures)
            BindTexture(material?.GetTexture(name) is { IsDestroyed: false } own ? own : Texture.White, unit);
    }

    void BindTexture(Texture texture, int unit) => OnCard(texture).Bind(texture, unit);

    GlTexture OnCard(Texture texture)
    {
        if (texture.OnDevice is GlTexture known)
            return known;
        var made = new GlTexture(_gl, texture);
        texture.OnDevice = made;
        _things.Add(made);
        return made;
    }

    void DrawWhole()
    {
        _gl.BindVertexArray(_empty);
        // No buffer supplies these three vertices, so the program has to derive their positions
        // from the vertex number. The core profile still demands a bound vertex array.
        _gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        DrawCalls++;
    }

    /// <summary>
    /// Checks a few objects in each frame, and frees the graphics memory of those whose owners have been garbage-collected.
    /// </summary>
    void FreeSome()
    {
        // Looks at no more than 16 objects, so a round through 1000 takes 63 frames.
        for (var n = Math.Min(16, _things.Count); n > 0 && _things.Count > 0; n--)
        {
            // The remainder also brings the index back into range after the list has shrunk.
            _nextCheck = (_nextCheck + 1) % _things.Count;
            if (!_things[_nextCheck].IsGone)
                continue;
            _things[_nextCheck].Free();
            // The last entry fills the gap, which avoids moving all that follow. With 5 entries
            // and number 1 gone, number 4 moves to 1, and the check goes on at 2, so the moved one
            // waits for the next round.
            _things[_nextCheck] = _things[^1];
            _things.RemoveAt(_things.Count - 1);
        }
    }
}
