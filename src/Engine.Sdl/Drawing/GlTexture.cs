using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine.Sdl;

/// <summary>A texture on the graphics card. A render texture has framebuffers too.</summary>
sealed unsafe class GlTexture(GL gl, Texture owner) : IGlThing
{
    readonly WeakReference<Texture> _owner = new(owner);
    int _version = -1, _width, _height, _samples;
    uint _depth, _sampled, _sampledColor, _plain;
    bool _isStale;

    public uint Id { get; private set; }

    public bool IsGone => !_owner.TryGetTarget(out var owner) || owner.IsDestroyed;

    /// <summary>Binds the texture for reading and uploads its changes.</summary>
    public void Bind(Texture texture, int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        if (texture is RenderTexture drawn)
        {
            Prepare(drawn);
            Resolve();
            gl.ActiveTexture(TextureUnit.Texture0 + unit);
            gl.BindTexture(TextureTarget.Texture2D, Id);
            return;
        }
        if (Id == 0)
            Id = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Id);
        if (_version != texture.Version)
            Send(texture);
    }

    /// <summary>Binds a render texture, so that the next draw calls draw on it.</summary>
    public void Target(RenderTexture texture)
    {
        Prepare(texture);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _sampled != 0 ? _sampled : _plain);
        _isStale = _sampled != 0;
    }

    /// <summary>Binds a finished render texture, so that its pixels can be read back.</summary>
    public void Source(RenderTexture texture)
    {
        Prepare(texture);
        Resolve();
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _plain);
    }

    public void Free()
    {
        gl.DeleteTexture(Id);
        FreeTargets();
        Id = 0;
        if (_owner.TryGetTarget(out var owner))
            owner.OnDevice = null;
    }

    void Send(Texture texture)
    {
        var isNew = (_width, _height) != (texture.Width, texture.Height);
        _version = texture.Version;
        _width = texture.Width;
        _height = texture.Height;
        if (isNew)
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)_width, (uint)_height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        foreach (var block in texture.TakeBlocks(isNew))
        {
            // Multiplies the colours with their alpha before the upload. Otherwise soft edges would take on the colour of invisible pixels.
            if (!block.IsMultiplied)
                Multiply(block.Pixels);
            fixed (uint* pixels = block.Pixels)
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, block.X, block.Y, (uint)block.Width, (uint)block.Height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        }
        SetFilter(texture.IsSmooth, texture.Repeats, texture.HasSmallerCopies);
        if (texture.HasSmallerCopies)
            gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    // Optimised from the first call on: one call handles millions of pixels, long before the runtime would optimise the method by itself.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Multiply(uint[] pixels)
    {
        foreach (ref var pixel in pixels.AsSpan())
            pixel = Multiply(pixel);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Multiply(uint color)
    {
        var alpha = color >> 24;
        if (alpha == 255)
            return color;
        var redBlue = (color & 0xFF00FF) * alpha + 0x800080;
        var green = (color >> 8 & 0xFF) * alpha + 0x80;
        return redBlue + (redBlue >> 8 & 0xFF00FF) >> 8 & 0xFF00FF | green + (green >> 8) & 0xFF00 | alpha << 24;
    }

    void SetFilter(bool isSmooth, bool repeats, bool hasSmaller)
    {
        var soft = isSmooth ? GLEnum.Linear : GLEnum.Nearest;
        var small = hasSmaller ? GLEnum.LinearMipmapLinear : isSmooth ? GLEnum.Linear : GLEnum.Nearest;
        var edge = (int)(repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)small);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)soft);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, edge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, edge);
    }

    void Prepare(RenderTexture texture)
    {
        if (_plain != 0 && (_width, _height, _samples) == (texture.Width, texture.Height, texture.Samples))
            return;
        // Restores the current framebuffer and clipping afterwards, because this texture may be created while another one is being drawn
        // on.
        gl.GetInteger(GetPName.DrawFramebufferBinding, out var drawing);
        var isCut = gl.IsEnabled(EnableCap.ScissorTest);
        gl.Disable(EnableCap.ScissorTest);
        FreeTargets();
        _width = texture.Width;
        _height = texture.Height;
        _samples = texture.Samples;
        var width = (uint)_width;
        var height = (uint)_height;
        if (Id == 0)
            Id = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Id);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, width, height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        SetFilter(texture.IsSmooth, texture.Repeats, hasSmaller: false);
        _plain = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _plain);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Id, 0);

        if (_samples > 1)
        {
            _sampled = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, _sampled);
            _sampledColor = AddBuffer(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        }
        if (texture.HasDepth)
            _depth = AddBuffer(InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        _isStale = _sampled != 0;
        if (isCut)
            gl.Enable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, (uint)drawing);
    }

    uint AddBuffer(InternalFormat format, FramebufferAttachment place)
    {
        var buffer = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, _samples > 1 ? (uint)_samples : 0, format, (uint)_width, (uint)_height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
        return buffer;
    }

    void Resolve()
    {
        if (!_isStale)
            return;
        _isStale = false;
        gl.GetInteger(GetPName.DrawFramebufferBinding, out var drawing);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _sampled);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, _plain);
        // Switches clipping off, because a clipping rectangle of the interface would also cut off parts of the copied image.
        var isCut = gl.IsEnabled(EnableCap.ScissorTest);
        gl.Disable(EnableCap.ScissorTest);
        gl.BlitFramebuffer(0, 0, _width, _height, 0, 0, _width, _height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        if (isCut)
            gl.Enable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, (uint)drawing);
    }

    void FreeTargets()
    {
        gl.DeleteFramebuffer(_plain);
        gl.DeleteFramebuffer(_sampled);
        gl.DeleteRenderbuffer(_sampledColor);
        gl.DeleteRenderbuffer(_depth);
        _plain = 0;
        _sampled = 0;
        _sampledColor = 0;
        _depth = 0;
        _isStale = false;
    }
}

/// <summary>An object on the graphics card whose owner may have been garbage-collected.</summary>
interface IGlThing
{
    bool IsGone { get; }
    void Free();
}
