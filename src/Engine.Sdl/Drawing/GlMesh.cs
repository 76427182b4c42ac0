/*
 * Keeps a vertex array with its vertex and index buffers for either a Mesh or a UiDrawList. The
 * constructor records the vertex layout once, and Bind has to run before each draw to select the
 * array and upload changed data. The owner is held only weakly, so the device's list does not keep
 * it alive. Once IsGone reports true, the device calls Free.
 */
using Silk.NET.OpenGL;

namespace Engine.Sdl;

/// <summary>Vertices and indices on the graphics card.</summary>
sealed unsafe class GlMesh : IGlThing
{
    readonly GL _gl;
    readonly WeakReference<object> _owner;
    readonly uint _array, _vertices, _indices;
    /// <summary>
    /// No data uploaded yet. An owner's version must differ from -1, or Bind would skip the first
    /// upload.
    /// </summary>
    int _version = -1;

    /// <summary>Creates the buffers for a mesh.</summary>
    public GlMesh(GL gl, Mesh owner) : this(gl, (object)owner)
    {
        // Offsets are in bytes and have to match MeshVertex: three floats fill 0 to 11, so the
        // packed field starts at 12. The last field ends at 40.
        Field(0, 3, VertexAttribPointerType.Float, false, MeshVertex.Size, 0);
        Field(1, 4, VertexAttribPointerType.Int2101010Rev, true, MeshVertex.Size, 12);
        Field(2, 4, VertexAttribPointerType.UnsignedByte, true, MeshVertex.Size, 16);
        Field(3, 2, VertexAttribPointerType.HalfFloat, false, MeshVertex.Size, 20);
        Field(4, 2, VertexAttribPointerType.Float, false, MeshVertex.Size, 24);
        gl.EnableVertexAttribArray(5);
        // The integer variant passes the bytes on unconverted, so 7 arrives as 7 and not as a
        // fraction.
        gl.VertexAttribIPointer(5, 4, VertexAttribIType.UnsignedByte, MeshVertex.Size, (void*)32);
        Field(6, 4, VertexAttribPointerType.UnsignedByte, true, MeshVertex.Size, 36);
    }

    /// <summary>Creates the buffers for the triangles of a canvas.</summary>
    public GlMesh(GL gl, UiDrawList owner) : this(gl, (object)owner)
    {
        var size = sizeof(UiVertex);
        Field(0, 2, VertexAttribPointerType.Float, false, size, 0);
        Field(1, 2, VertexAttribPointerType.Float, false, size, 8);
        Field(2, 4, VertexAttribPointerType.UnsignedByte, true, size, 16);
    }

    GlMesh(GL gl, object owner)
    {
        _owner = new(owner);
        _gl = gl;
        _array = gl.GenVertexArray();
        _vertices = gl.GenBuffer();
        _indices = gl.GenBuffer();
        // The array is bound first, because it records the index buffer and the fields that the
        // public constructors add.
        gl.BindVertexArray(_array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indices);
    }

    /// <summary>
    /// A destroyed mesh counts as gone even while something still refers to it.
    /// </summary>
    public bool IsGone => !_owner.TryGetTarget(out var owner) || owner is Mesh { IsDestroyed: true };

    /// <summary>Binds the buffers, and uploads them if they have changed.</summary>
    public void Bind<T>(int version, T[] vertices, int vertexCount, int[] indices, int indexCount) where T : unmanaged
    {
        _gl.BindVertexArray(_array);
        if (_version == version)
            return;
        // Data that changes after its first upload is likely to change again, so later uploads
        // give the driver another hint.
        var usage = _version < 0 ? BufferUsageARB.StaticDraw : BufferUsageARB.DynamicDraw;
        _version = version;
        // The vertex array does not restore this binding, unlike that of the index buffer.
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        _gl.BufferData(BufferTargetARB.ArrayBuffer, (ReadOnlySpan<T>)vertices.AsSpan(0, vertexCount), usage);
        _gl.BufferData(BufferTargetARB.ElementArrayBuffer, (ReadOnlySpan<int>)indices.AsSpan(0, indexCount), usage);
    }

    public void Free()
    {
        _gl.DeleteVertexArray(_array);
        _gl.DeleteBuffer(_vertices);
        _gl.DeleteBuffer(_indices);
        // An owner that is still alive forgets these buffers, so its next drawing makes new ones.
        if (!_owner.TryGetTarget(out var owner))
            return;
        if (owner is Mesh mesh)
            mesh.OnDevice = null;
        else if (owner is UiDrawList list)
            list.OnDevice = null;
    }

    void Field(uint place, int count, VertexAttribPointerType type, bool normalised, int size, int offset)
    {
        _gl.EnableVertexAttribArray(place);
        _gl.VertexAttribPointer(place, count, type, normalised, (uint)size, (void*)offset);
    }
}
