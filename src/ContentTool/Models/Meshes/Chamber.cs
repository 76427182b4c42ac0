namespace ContentTool.Models;

/// <summary>
/// The inside of a room whose middle is the origin. Walls, floor and ceiling are seen from within only, so that a camera outside
/// looks into it as into a doll's house.
/// </summary>
public sealed class Chamber(float width, float depth, float height)
{
    /// <summary>From how far away corners take light.</summary>
    static readonly float[] ShadeSteps = [0.2f, 0.7f];

    /// <summary>Light that is thrown from wall to wall.</summary>
    const float Glow = 0.18f;

    readonly List<Opening> _openings = [];

    public enum Side { Back, Left, Right, Front }

    /// <summary>A hole in a wall: where its middle is, to the right of the wall's, and its edges.</summary>
    public readonly record struct Opening(Side Side, float Along, float Width, float Bottom, float Top)
    {
        public float Left => Along - Width / 2;
        public float Right => Along + Width / 2;
        public bool IsDoor => Bottom == 0;
    }

    public void Add(Opening opening) => _openings.Add(opening);

    public void DrawFloor(Sketch sketch, Pattern pattern) => Draw(sketch, new(default, Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY), width, depth, pattern);

    public void DrawCeiling(Sketch sketch, Pattern pattern) =>
        Draw(sketch, new(Vector3.UnitY * height, Vector3.UnitX, -Vector3.UnitZ, -Vector3.UnitY), width, depth, pattern);

    /// <param name="sketch">Takes the walls.</param>
    /// <param name="upper">What they are covered with.</param>
    /// <param name="panel">What lies below, up to <paramref name="panelHeight"/>.</param>
    /// <param name="panelHeight">0 for none.</param>
    /// <param name="trim">The colour of frames, rails and the door.</param>
    public void DrawWalls(Sketch sketch, Pattern upper, Pattern panel, float panelHeight, Vector3 trim)
    {
        foreach (var side in Enum.GetValues<Side>())
        {
            var (frame, length) = FrameOf(side);
            var openings = _openings.FindAll(opening => opening.Side == side);
            var wall = new Sketch();
            Draw(wall, frame with { Middle = frame.Middle + Vector3.UnitY * height / 2 }, length, height,
                new(upper.Cuts.Concat(panelHeight > 0 ? panel.Cuts : []), upper.Rows.Select(y => y - height / 2).Append(panelHeight - height / 2),
                    (u, y) => (y + height / 2 < panelHeight ? panel : upper).Color(u, y + height / 2)),
                (u, y) => openings.Exists(o => u > o.Left && u < o.Right && y + height / 2 > o.Bottom && y + height / 2 < o.Top),
                openings.SelectMany(o => new[] { o.Left, o.Right }), openings.SelectMany(o => new[] { o.Bottom - height / 2, o.Top - height / 2 }));
            DrawTrim(wall, frame, length, openings, panelHeight, trim);
            sketch.Append(wall);
        }
    }

    void DrawTrim(Sketch wall, Frame frame, float length, List<Opening> openings, float panelHeight, Vector3 trim)
    {
        const float thick = 0.025f;
        var turn = Quaternion.CreateFromRotationMatrix(new(frame.Right.X, frame.Right.Y, frame.Right.Z, 0, 0, 1, 0, 0, frame.Normal.X, frame.Normal.Y, frame.Normal.Z, 0, 0, 0, 0, 1));
        // Where a door is, nothing runs along the wall.
        var (from, doors) = (-length / 2, openings.Where(o => o.IsDoor).OrderBy(o => o.Left).ToArray());
        foreach (var to in doors.Select(o => o.Left).Append(length / 2))
        {
            Board((from + to) / 2, 0.07f, to - from, 0.14f, thick, trim);
            if (panelHeight > 0)
                Board((from + to) / 2, panelHeight, to - from, 0.06f, thick, trim);
            from = doors.FirstOrDefault(o => o.Left == to).Right;
        }
        Board(0, height - 0.06f, length, 0.12f, thick * 1.6f, trim);
        foreach (var hole in openings)
        {
            const float frameWidth = 0.11f;
            foreach (var edge in (ReadOnlySpan<float>)[hole.Left, hole.Right])
                Board(edge, (hole.Bottom + hole.Top) / 2, frameWidth, hole.Top - hole.Bottom + frameWidth, thick * 2, trim);
            Board(hole.Along, hole.Top, hole.Width + frameWidth * 2, frameWidth, thick * 2.4f, trim);
            if (hole.IsDoor)
                DrawDoor(hole);
            else
            {
                Board(hole.Along, hole.Bottom, hole.Width + frameWidth * 3, frameWidth, thick * 2.4f, trim);
                Board(hole.Along, (hole.Bottom + hole.Top * 2) / 3, hole.Width, 0.05f, thick, trim);
                for (var bar = 1; bar < MathF.Round(hole.Width / 0.65f); bar++)
                    Board(hole.Left + hole.Width * bar / MathF.Round(hole.Width / 0.65f), (hole.Bottom + hole.Top) / 2, 0.045f, hole.Top - hole.Bottom, thick, trim);
            }
        }

        void DrawDoor(Opening door)
        {
            const int planks = 5;
            Board(door.Along, door.Top / 2, door.Width, door.Top, thick / 2, trim * 0.5f);
            for (var i = 0; i < planks; i++)
                Board(door.Left + door.Width * (i + 0.5f) / planks, door.Top / 2, door.Width / planks - 0.012f, door.Top, thick, trim * (0.74f + 0.08f * Noise.Chance(i, 3, 1)));
            foreach (var bar in (ReadOnlySpan<float>)[0.18f, 0.82f])
                Board(door.Along, door.Top * bar, door.Width - 0.1f, 0.14f, thick * 1.8f, trim * 0.9f);
            Board(door.Right - 0.17f, door.Top * 0.46f, 0.07f, 0.07f, thick * 3, new(0.97f, 0.74f, 0.26f));
        }

        // Nothing of it is seen from outside, not even the edges of what is thin.
        void Board(float along, float y, float wide, float high, float deep, Vector3 color)
        {
            var board = new Sketch();
            board.Box(At(along, y, deep / 2), new(wide / 2, high / 2, deep / 2), 0, color, turn, glow: Glow);
            board.Keep((a, b, c) => Vector3.Dot(board.Vertices[a].Normal + board.Vertices[b].Normal + board.Vertices[c].Normal, frame.Normal) > 2.9f);
            wall.Append(board);
        }

        Vector3 At(float along, float y, float out_) => frame.Middle + frame.Right * along + Vector3.UnitY * y + frame.Normal * out_;
    }

    /// <summary>The wall's middle at the floor, its right hand and where it looks.</summary>
    (Frame, float Length) FrameOf(Side side) => side switch
    {
        Side.Back => (new(new(0, 0, depth / 2), -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitZ), width),
        Side.Left => (new(new(width / 2, 0, 0), Vector3.UnitZ, Vector3.UnitY, -Vector3.UnitX), depth),
        Side.Right => (new(new(-width / 2, 0, 0), -Vector3.UnitZ, Vector3.UnitY, Vector3.UnitX), depth),
        _ => (new(new(0, 0, -depth / 2), Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ), width),
    };

    // One rectangle for each piece of the pattern. Towards its edges a surface gets less light.
    static void Draw(Sketch sketch, Frame frame, float wide, float high, Pattern pattern,
        Func<float, float, bool>? isOpen = null, IEnumerable<float>? moreCuts = null, IEnumerable<float>? moreRows = null)
    {
        var (columns, rows) = (Steps(pattern.Cuts.Concat(moreCuts ?? []), wide / 2), Steps(pattern.Rows.Concat(moreRows ?? []), high / 2));
        for (var i = 0; i < columns.Length - 1; i++)
        {
            for (var j = 0; j < rows.Length - 1; j++)
            {
                var (u, v) = ((columns[i] + columns[i + 1]) / 2, (rows[j] + rows[j + 1]) / 2);
                if (isOpen?.Invoke(u, v) ?? false)
                    continue;
                var color = pattern.Color(u, v);
                sketch.Outward(Corner(i, j), Corner(i + 1, j), Corner(i + 1, j + 1), Corner(i, j + 1));

                int Corner(int column, int row)
                {
                    var (x, y) = (columns[column], rows[row]);
                    var near = MathF.Min(wide / 2 - MathF.Abs(x), high / 2 - MathF.Abs(y));
                    return sketch.Add(frame.Middle + frame.Right * x + frame.Up * y, frame.Normal, color, 1 - 0.42f * MathF.Exp(-near / 0.32f), glow: Glow);
                }
            }
        }

        static float[] Steps(IEnumerable<float> cuts, float half) =>
        [
            .. cuts.Concat(ShadeSteps.SelectMany(step => new[] { step - half, half - step })).Append(-half).Append(half)
                .Where(cut => MathF.Abs(cut) <= half).Select(cut => MathF.Round(cut, 3)).Distinct().Order(),
        ];
    }

    readonly record struct Frame(Vector3 Middle, Vector3 Right, Vector3 Up, Vector3 Normal);

    /// <summary>Where a surface changes its colour, and the colour at each place.</summary>
    public sealed record Pattern(IEnumerable<float> Cuts, IEnumerable<float> Rows, Func<float, float, Vector3> Color);
}
