namespace ContentTool.Models;

/// <summary>
/// The inside of a room around the origin. The ridge of its roof runs from the door to the back wall. Walls, floor and ceiling are visible
/// only from inside, so that a camera outside can look into the room as into a doll's house.
/// </summary>
public sealed partial class Chamber(float width, float depth, float height, float ridge, float grain)
{
    /// <summary>Distances in metres from the edges of a wall, floor or ceiling at which its shading changes.</summary>
    static readonly float[] ShadeSteps = [0.2f, 0.7f];

    /// <summary>Farther than this many metres from all edges, the light on a surface is even.</summary>
    const float EvenLight = 1.2f;

    /// <summary>Brightness of the light that is reflected from wall to wall.</summary>
    const float Glow = 0.18f;

    readonly List<Opening> _openings = [];

    /// <summary>Scale of the wall and floor patterns, compared with those of a small room.</summary>
    public float Grain => grain;

    /// <summary>
    /// Half the width of the marked path on the floor of a long room, which leads from the door to the back wall; 0 if there is none.
    /// </summary>
    public float Aisle { get; set; }

    public enum Side { Back, Left, Right, Front }

    /// <summary>
    /// A hole in a wall, such as a door or a window: its distance to the right of the wall's middle, its width, and its lower and upper
    /// edge.
    /// </summary>
    public readonly record struct Opening(Side Side, float Along, float Width, float Bottom, float Top, bool IsHearth = false)
    {
        public float Left => Along - Width / 2;
        public float Right => Along + Width / 2;
        public bool IsWindow => Bottom > 0;

        public bool Contains(float along, float y) => along > Left && along < Right && y > Bottom && y < Top;
    }

    public void Add(Opening opening) => _openings.Add(opening);

    /// <param name="sketch">Mesh to which the floor is added.</param>
    /// <param name="pattern">Pattern of the floor inside its border.</param>
    /// <param name="isShade">Whether only the shape for the shadow is drawn.</param>
    public void DrawFloor(Sketch sketch, Pattern pattern, bool isShade)
    {
        const float border = 0.5f, line = 0.06f;
        var x = width / 2 - border;
        var z = depth / 2 - border;
        var lines = Aisle > 0 ? _beams : [];
        var bordered = new Pattern([.. pattern.Cuts, .. Edges(x), .. Edges(Aisle)], [.. pattern.Rows, .. Edges(z), .. lines.SelectMany(beam => new[] { beam, beam + line * 2 })], (u, v) =>
            pattern.Color(u, v) * Math.Max(MathF.Abs(u) - x, MathF.Abs(v) - z) switch
            {
                > line => 0.7f,
                > 0 => 1.16f,
                _ when MathF.Abs(u) < Aisle => 0.86f,
                _ when MathF.Abs(u) < Aisle + line && Aisle > 0 || lines.Exists(beam => v > beam && v < beam + line * 2) => 0.62f,
                _ => 1,
            });
        if (!isShade)
            Cover(sketch, new(default, Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY, width, -depth / 2, depth / 2), bordered, []);

        static float[] Edges(float at) => [-at - line, -at, at, at + line];
    }

    // Adds a rectangle for each piece of the pattern. Pieces that reach above the slopes of a gable are cut off there. Surfaces are darker
    // towards their edges.
    static void Cover(Sketch sketch, Face face, Pattern pattern, List<Opening> openings)
    {
        // Adds a lining in the same colour behind the surface. It hides the tiny gaps that rounding leaves where a long piece lies beside
        // short ones.
        const float lining = 0.012f;
        CoverPlainly(sketch, face with { Middle = face.Middle - face.Normal * lining }, pattern.Color(0.01f, (face.Low + face.High) / 2), openings);
        var columns = Steps(pattern.Cuts.Concat(openings.SelectMany(o => new[] { o.Left, o.Right })), -face.Wide / 2, face.Wide / 2);
        var rows = Steps(pattern.Rows.Concat(openings.SelectMany(o => new[] { o.Bottom, o.Top })), face.Low, face.High + face.Gable);
        for (var j = 0; j < rows.Length - 1; j++)
        {
            for (var i = 0; i < columns.Length - 1; i++)
            {
                if (ColorAt(i) is not { } color)
                    continue;
                var end = i + 1;
                while (end < columns.Length - 1 && IsEven(i) && IsEven(end + 1) && ColorAt(end) == color)
                    end++;
                Piece(sketch, face, columns[i], columns[end], rows[j], rows[j + 1], (x, y) => sketch.Add(face.At(x, y), face.Normal, color, face.LightAt(x, y), glow: Glow));
                i = end - 1;
            }

            Vector3? ColorAt(int column)
            {
                var u = (columns[column] + columns[column + 1]) / 2;
                var v = (rows[j] + rows[j + 1]) / 2;
                return openings.Exists(o => o.Contains(u, v)) ? null : pattern.Color(u, v);
            }
            bool IsEven(int column) => face.Wide / 2 - MathF.Abs(columns[column]) > EvenLight && (face.Gable == 0 || face.TopAt(columns[column]) - rows[j + 1] > EvenLight / 2);
        }

        static float[] Steps(IEnumerable<float> cuts, float from, float to) =>
            Cuts(cuts.Concat(ShadeSteps.SelectMany(step => new[] { from + step, to - step })), from, to);
    }

    /// <summary>Covers the surface around its holes with the largest possible rectangles, all in one colour.</summary>
    static void CoverPlainly(Sketch sketch, Face face, Vector3 color, List<Opening> openings)
    {
        var columns = Cuts(openings.SelectMany(o => new[] { o.Left, o.Right }), -face.Wide / 2, face.Wide / 2);
        var rows = Cuts(openings.SelectMany(o => new[] { o.Bottom, o.Top }), face.Low, face.High + face.Gable);
        for (var i = 0; i < columns.Length - 1; i++)
        {
            for (var j = 0; j < rows.Length - 1; j++)
            {
                if (!openings.Exists(o => o.Contains((columns[i] + columns[i + 1]) / 2, (rows[j] + rows[j + 1]) / 2)))
                    Piece(sketch, face, columns[i], columns[i + 1], rows[j], rows[j + 1], (x, y) => sketch.Add(face.At(x, y), face.Normal, color, glow: Glow));
            }
        }
    }

    // Makes surfaces that only cast shadows slightly larger and moves them outwards, so that they overlap in the corners. Otherwise light
    // would shine through there.
    static Face Wider(in Face face)
    {
        const float gap = 0.08f, overlap = 0.15f;
        return face with { Middle = face.Middle - face.Normal * gap, Wide = face.Wide + overlap * 2, Low = face.Low - overlap, High = face.High + overlap };
    }

    // Always cuts at the middle, so that each piece lies below only one slope of the roof.
    static float[] Cuts(IEnumerable<float> cuts, float from, float to) =>
        [.. cuts.Append(from).Append(to).Append((from + to) / 2).Where(cut => cut >= from && cut <= to).Select(cut => MathF.Round(cut, 3)).Distinct().Order()];

    static void Piece(Sketch sketch, in Face face, float left, float right, float low, float high, Func<float, float, int> corner)
    {
        var topLeft = face.TopAt(left);
        var topRight = face.TopAt(right);
        if (MathF.Max(topLeft, topRight) <= low)
            return;
        var corners = new List<int>();
        // Corners of the piece, in order around it. If the roof slope crosses the left or right edge, that edge ends at the slope.
        (float X, float Y, float Top)[] around = [(left, low, topLeft), (right, low, topRight), (right, high, topRight), (left, high, topLeft)];
        for (var i = 0; i < around.Length; i++)
        {
            var from = around[i];
            var to = around[(i + 1) % around.Length];
            var above = from.Y - from.Top;
            var next = to.Y - to.Top;
            if (above <= 0)
                corners.Add(corner(from.X, from.Y));
            if (above * next < 0)
                corners.Add(corner(float.Lerp(from.X, to.X, above / (above - next)), float.Lerp(from.Y, to.Y, above / (above - next))));
        }
        for (var i = 2; i < corners.Count; i++)
            sketch.Outward(corners[0], corners[i - 1], corners[i]);
    }

    /// <summary>
    /// A flat side of the room: the middle of its width at height 0, its directions, its width, its edges, and how much higher it is in the
    /// middle.
    /// </summary>
    readonly record struct Face(Vector3 Middle, Vector3 Right, Vector3 Up, Vector3 Normal, float Wide, float Low, float High, float Gable = 0)
    {
        /// <summary>Rotation that turns an object facing along z so that it faces in the direction of this surface.</summary>
        public Quaternion Turn => Quaternion.CreateFromRotationMatrix(new(Right.X, Right.Y, Right.Z, 0, Up.X, Up.Y, Up.Z, 0, Normal.X, Normal.Y, Normal.Z, 0, 0, 0, 0, 1));

        public Vector3 At(float along, float y, float before = 0) => Middle + Right * along + Up * y + Normal * before;
        public float TopAt(float along) => High + Gable * (1 - 2 * MathF.Abs(along) / Wide);

        public float LightAt(float along, float y) =>
            1 - 0.42f * MathF.Exp(-MathF.Max(0, MathF.Min(Wide / 2 - MathF.Abs(along), MathF.Min(y - Low, TopAt(along) - y))) / 0.32f);
    }

    /// <summary>Pattern of a surface: the positions where its colour changes, and a function that returns the colour at a point.</summary>
    public sealed record Pattern(IEnumerable<float> Cuts, IEnumerable<float> Rows, Func<float, float, Vector3> Color);
}
