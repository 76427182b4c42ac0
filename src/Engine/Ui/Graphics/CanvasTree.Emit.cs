/*
 * Turns the leaves of the tree into vertices, indices and draw calls in List. Emit relies on the
 * branches that Collect and PlaceBranches have prepared, and works in two passes. First, Assign
 * uses FindCall to give each filled part of a visible mesh to a call, and notes it as a piece.
 * Only then are the vertex totals known, so WriteList can lay out the calls one after another and
 * copy each piece into its call's range.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <remarks>
/// Graphics with the same texture are drawn in one call. This is possible even if other graphics come between them in the drawing order, as
/// long as those do not overlap them. To check this, a coarse grid stores the last draw call for each part of the canvas.
/// </remarks>
sealed partial class CanvasTree
{
    const float Spot = 16;

    struct Call
    {
        public Texture Texture;
        public Material? Material;
        public Vector4 Clip, Fade;
        /// <summary>
        /// Vertices is the sum over all pieces of the call. Next is where the following piece goes
        /// in the vertex list, and is set only in WriteList.
        /// </summary>
        public int Vertices, Next;
    }

    struct Piece
    {
        public int Leaf, Call, First, Count;
    }

    Call[] _calls = new Call[16];
    Piece[] _pieces = new Piece[64];
    /// <summary>
    /// Topmost call in each cell, row by row, stored as its index plus one, so that 0 means empty.
    /// </summary>
    int[] _spots = [];
    int _callCount, _pieceCount, _columns, _rows;
    Vector2 _half;
    int _indices;

    public UiDrawList List { get; } = new();

    void Emit()
    {
        _half = canvas.Size / 2;
        // The extra column takes points exactly on the right edge: a width of 1920 gives 121
        // columns, and a point 1920 from the left falls into column 120.
        _columns = (int)(_half.X * 2 / Spot) + 1;
        _rows = (int)(_half.Y * 2 / Spot) + 1;
        if (_spots.Length < _columns * _rows)
            _spots = new int[_columns * _rows];
        Array.Clear(_spots);
        // Drops references to textures and materials that are no longer drawn.
        Array.Clear(_calls, 0, _callCount);
        _callCount = 0;
        _pieceCount = 0;
        for (var i = 0; i < Count; i++)
            Assign(i);
        WriteList();
    }

    void Assign(int index)
    {
        ref var leaf = ref _leaves[index];
        ref var branch = ref _branches[leaf.Branch];
        if (branch.Alpha <= 0 || branch.ClipMin.X >= branch.ClipMax.X || branch.ClipMin.Y >= branch.ClipMax.Y)
            return;
        var graphic = leaf.Graphic;
        graphic.Refresh();
        var mesh = graphic.Mesh;
        if (mesh.IsClear || graphic.Tint.A <= 0)
            return;
        Place(ref leaf);
        var (min, max) = Bounds(leaf, mesh, branch.Nudge);
        if (min.X >= branch.ClipMax.X || min.Y >= branch.ClipMax.Y || max.X <= branch.ClipMin.X || max.Y <= branch.ClipMin.Y)
            return;
        var wholeMin = branch.ClipMin + branch.FadeMin;
        var wholeMax = branch.ClipMax - branch.FadeMax;
        // A graphic that neither the clip edges nor the fades touch gets the clip of the whole
        // canvas, so that it can share a call with graphics under other masks.
        var isWhole = min.X >= wholeMin.X && min.Y >= wholeMin.Y && max.X <= wholeMax.X && max.Y <= wholeMax.Y;
        var clip = isWhole ? new Vector4(-_half, _half.X, _half.Y) : new Vector4(branch.ClipMin, branch.ClipMax.X, branch.ClipMax.Y);
        var fade = isWhole ? Vector4.Zero : new Vector4(branch.FadeMin, branch.FadeMax.X, branch.FadeMax.Y);
        min = Vector2.Max(min, branch.ClipMin);
        max = Vector2.Min(max, branch.ClipMax);
        for (var part = 0; part < mesh.PartCount; part++)
        {
            ref readonly var first = ref mesh.PartAt(part);
            var end = part + 1 < mesh.PartCount ? mesh.PartAt(part + 1).First : mesh.Count;
            if (end == first.First)
                continue;
            var call = FindCall(first.Texture, graphic.Material, clip, fade, min, max);
            _calls[call].Vertices += end - first.First;
            if (_pieceCount == _pieces.Length)
                Array.Resize(ref _pieces, _pieceCount * 2);
            _pieces[_pieceCount++] = new() { Leaf = index, Call = call, First = first.First, Count = end - first.First };
        }
    }

    /// <summary>
    /// Surrounds the transformed mesh with an upright box. After a quarter turn, half sizes of 10
    /// and 5 become a reach of 5 and 10.
    /// </summary>
    static (Vector2 Min, Vector2 Max) Bounds(in Leaf leaf, UiMesh mesh, Vector2 nudge)
    {
        var size = (mesh.Max - mesh.Min) / 2;
        var middle = (mesh.Max + mesh.Min) / 2;
        var center = leaf.Origin + nudge + leaf.XAxis * middle.X + leaf.YAxis * middle.Y;
        var reach = Vector2.Abs(leaf.XAxis) * size.X + Vector2.Abs(leaf.YAxis) * size.Y;
        return (center - reach, center + reach);
    }

    /// <summary>Finds a draw call with these settings that comes after everything below the graphic. If there is none, adds one.</summary>
    int FindCall(Texture texture, Material? material, Vector4 clip, Vector4 fade, Vector2 min, Vector2 max)
    {
        var left = Math.Max(0, (int)((min.X + _half.X) / Spot));
        var right = Math.Min(_columns - 1, (int)((max.X + _half.X) / Spot));
        var bottom = Math.Max(0, (int)((min.Y + _half.Y) / Spot));
        var top = Math.Min(_rows - 1, (int)((max.Y + _half.Y) / Spot));
        var below = 0;
        for (var row = bottom; row <= top; row++)
        {
            foreach (var last in _spots.AsSpan(row * _columns + left, Math.Max(0, right - left + 1)))
                below = Math.Max(below, last);
        }
        // Calls before the topmost one below would be drawn too early, but that one itself will
        // do, since pieces keep their order within a call. If the highest number in the cells is
        // 2, the search starts at call 1.
        var call = Math.Max(0, below - 1);
        while (call < _callCount && !(_calls[call].Texture == texture && _calls[call].Material == material && _calls[call].Clip == clip && _calls[call].Fade == fade))
            call++;
        if (call == _callCount)
        {
            if (call == _calls.Length)
                Array.Resize(ref _calls, call * 2);
            _calls[_callCount++] = new() { Texture = texture, Material = material, Clip = clip, Fade = fade };
        }
        for (var row = bottom; row <= top; row++)
            _spots.AsSpan(row * _columns + left, Math.Max(0, right - left + 1)).Fill(call + 1);
        return call;
    }

    void WriteList()
    {
        List.Runs.Clear();
        var total = 0;
        for (var i = 0; i < _callCount; i++)
        {
            ref var call = ref _calls[i];
            // Next starts at the call's first vertex. Calls with 8 and 4 vertices start at
            // vertices 0 and 8, thus at indices 0 and 12.
            call.Next = total;
            List.Runs.Add(new(total / 4 * 6, call.Vertices / 4 * 6, call.Texture, call.Material, call.Clip, call.Fade));
            total += call.Vertices;
        }
        // Must precede the copying, as it may replace the vertex array.
        Reserve(total);
        for (var i = 0; i < _pieceCount; i++)
        {
            ref var piece = ref _pieces[i];
            ref var call = ref _calls[piece.Call];
            ref var leaf = ref _leaves[piece.Leaf];
            Write(leaf, _branches[leaf.Branch], leaf.Graphic.Mesh.Vertices.Slice(piece.First, piece.Count), List.Vertices.AsSpan(call.Next, piece.Count));
            call.Next += piece.Count;
        }
        List.VertexCount = total;
        List.IndexCount = total / 4 * 6;
        List.ToScreen = Matrix4x4.CreateScale(1 / _half.X, 1 / _half.Y, 1);
        List.Version++;
    }

    void Write(in Leaf leaf, in Branch branch, ReadOnlySpan<UiVertex> from, Span<UiVertex> to)
    {
        // Nudge is added here and not stored in the leaf, whose placement is renewed only when the
        // version of its rect changes.
        var origin = leaf.Origin + branch.Nudge;
        if (leaf.Graphic.SnapsToPixels)
            origin = Snap(origin);
        var tint = leaf.Graphic.Tint;
        if (branch.Alpha < 1)
            tint = tint.WithAlpha(tint.A * branch.Alpha);
        var x = leaf.XAxis;
        var y = leaf.YAxis;
        if (tint == Color.White)
        {
            for (var i = 0; i < from.Length; i++)
                to[i] = new(origin + x * from[i].Position.X + y * from[i].Position.Y, from[i].TexCoord, from[i].Color);
            return;
        }
        // The tint is multiplied again only when the colour changes from one vertex to the next.
        // Reading the first vertex needs a piece that is not empty, which Assign ensures.
        var last = from[0].Color;
        var tinted = Multiply(from[0].Color, tint);
        for (var i = 0; i < from.Length; i++)
        {
            if (from[i].Color != last)
            {
                last = from[i].Color;
                tinted = Multiply(from[i].Color, tint);
            }
            to[i] = new(origin + x * from[i].Position.X + y * from[i].Position.Y, from[i].TexCoord, tinted);
        }
    }

    /// <summary>
    /// Rounds to whole pixels, counted from the corner of the canvas. With 2 pixels per unit and a
    /// half size of 100, 10.3 becomes 220.6, then 221 and finally 10.5.
    /// </summary>
    Vector2 Snap(Vector2 origin)
    {
        var pixels = (origin + _half) * canvas.PixelsPerUnit;
        return new Vector2(MathF.Round(pixels.X), MathF.Round(pixels.Y)) / canvas.PixelsPerUnit - _half;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Multiply(uint color, Color tint)
    {
        var parts = new Vector4(color & 255, color >> 8 & 255, color >> 16 & 255, color >> 24) * (Vector4)tint;
        // The casts below cut off decimals, so adding 0.5 rounds: 255 * 0.5 gives 128. The limit
        // keeps a tint above 1 from spilling into the next byte.
        parts = Vector4.Min(parts + new Vector4(0.5f), new(255));
        return (uint)parts.X | (uint)parts.Y << 8 | (uint)parts.Z << 16 | (uint)parts.W << 24;
    }

    /// <summary>Reserves space for this number of vertices. Everything consists of rectangles, so existing indices never change.</summary>
    void Reserve(int vertices)
    {
        // Old vertices are not copied, because WriteList writes all of them again.
        if (vertices > List.Vertices.Length)
            List.Vertices = new UiVertex[Math.Max(vertices, List.Vertices.Length * 2)];
        var needed = List.Vertices.Length / 4 * 6;
        var done = _indices;
        if (needed <= done)
            return;
        if (needed > List.Indices.Length)
            Array.Resize(ref List.Indices, needed);
        // Continues after the indices already filled in: 12 of them stand for two rectangles, so
        // the next one starts at vertex 8.
        for (int i = done, v = done / 6 * 4; i < needed; i += 6, v += 4)
        {
            List.Indices[i] = v;
            List.Indices[i + 1] = v + 1;
            List.Indices[i + 2] = v + 2;
            List.Indices[i + 3] = v + 2;
            List.Indices[i + 4] = v + 3;
            List.Indices[i + 5] = v;
        }
        _indices = needed;
    }
}
