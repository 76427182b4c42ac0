namespace ContentTool.Models;

public sealed partial class Chamber
{
    /// <summary>Thickness in metres of the boards that stand out from a wall.</summary>
    const float Thick = 0.025f;

    const float FrameWidth = 0.11f;

    /// <param name="sketch">Mesh to which the walls are added.</param>
    /// <param name="upper">Pattern on the upper part of the walls.</param>
    /// <param name="panel">Pattern on the lower part of the walls, up to <paramref name="panelHeight"/>.</param>
    /// <param name="panelHeight">Height of the lower part; 0 if there is none.</param>
    /// <param name="trim">Colour of window frames, rails and the door.</param>
    /// <param name="curtain">Colour of the curtains.</param>
    /// <param name="isShade">Whether only the shape for the shadow is drawn.</param>
    public void DrawWalls(Sketch sketch, Pattern upper, Pattern panel, float panelHeight, Vector3 trim, Vector3 curtain, bool isShade)
    {
        foreach (var side in Enum.GetValues<Side>())
        {
            var wall = WallOf(side);
            var openings = _openings.FindAll(opening => opening.Side == side);
            if (isShade)
            {
                CoverPlainly(sketch, Wider(wall), trim, openings.FindAll(o => o.IsWindow));
                // Adds the window bars to the shadow, so that the sun casts their pattern on the floor.
                foreach (var window in openings.Where(o => o.IsWindow))
                    DrawBars(sketch, wall, window, trim, 0.09f);
                continue;
            }
            Cover(sketch, wall, new(panelHeight > 0 ? upper.Cuts.Concat(panel.Cuts) : upper.Cuts, upper.Rows.Append(panelHeight),
                (u, y) => (y < panelHeight ? panel : upper).Color(u, y)), openings);
            DrawRails(sketch, wall, openings, panelHeight, trim);
            foreach (var opening in openings)
            {
                if (opening.IsHearth)
                {
                    DrawHearth(sketch, wall, opening, trim);
                    continue;
                }
                foreach (var edge in (ReadOnlySpan<float>)[opening.Left, opening.Right])
                    Board(sketch, wall, edge, (opening.Bottom + opening.Top) / 2, FrameWidth, opening.Top - opening.Bottom + FrameWidth, Thick * 2, trim);
                Board(sketch, wall, opening.Along, opening.Top, opening.Width + FrameWidth * 2, FrameWidth, Thick * 2.4f, trim);
                if (opening.IsWindow)
                {
                    Board(sketch, wall, opening.Along, opening.Bottom, opening.Width + FrameWidth * 3, FrameWidth, Thick * 2.4f, trim);
                    DrawBars(sketch, wall, opening, trim, 0.06f);
                    DrawCurtains(sketch, wall, opening, trim, curtain);
                }
                else
                    DrawDoor(sketch, wall, opening, trim);
            }
        }
    }

    // Interrupts the rails along the wall at doors and fireplaces.
    static void DrawRails(Sketch sketch, in Face wall, List<Opening> openings, float panelHeight, Vector3 trim)
    {
        var from = -wall.Wide / 2;
        var doors = openings.Where(o => !o.IsWindow).OrderBy(o => o.Left).ToArray();
        for (var i = 0; i <= doors.Length; i++)
        {
            var to = i < doors.Length ? doors[i].Left : wall.Wide / 2;
            Board(sketch, wall, (from + to) / 2, 0.07f, to - from, 0.14f, Thick, trim);
            if (panelHeight > 0)
                Board(sketch, wall, (from + to) / 2, panelHeight, to - from, 0.06f, Thick, trim);
            from = i < doors.Length ? doors[i].Right : to;
        }
        Board(sketch, wall, 0, wall.High - 0.06f, wall.Wide, 0.12f, Thick * 1.6f, trim);
    }

    void DrawBars(Sketch sketch, in Face wall, in Opening window, Vector3 trim, float thick)
    {
        const float pane = 0.65f;
        var count = MathF.Round(window.Width / pane / grain);
        thick *= grain;
        Board(sketch, wall, window.Along, (window.Bottom + window.Top * 2) / 3, window.Width, thick, Thick, trim);
        for (var bar = 1; bar < count; bar++)
            Board(sketch, wall, window.Left + window.Width * bar / count, (window.Bottom + window.Top) / 2, thick, window.Top - window.Bottom, Thick, trim);
    }

    // Two curtains that are tied back below their middle, so that they frame the view.
    static void DrawCurtains(Sketch sketch, Face wall, Opening window, Vector3 trim, Vector3 color)
    {
        const int folds = 5;
        const float before = 0.09f;
        var top = window.Top + 0.2f;
        var bottom = window.Bottom - 0.12f;
        (float Y, float Inner)[] shape = [(top, 0.2f), (float.Lerp(bottom, top, 0.62f), 0.1f), (float.Lerp(bottom, top, 0.4f), -0.06f), (bottom, 0.03f)];
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            var edge = window.Along + side * window.Width / 2;
            for (var fold = 0; fold < folds; fold++)
            {
                var shade = color * (0.84f + 0.16f * (fold & 1));
                for (var i = 0; i < shape.Length - 1; i++)
                {
                    var first = sketch.Vertices.Count;
                    foreach (var (part, share) in (ReadOnlySpan<(int, float)>)[(i, fold), (i, fold + 1), (i + 1, fold + 1), (i + 1, fold)])
                    {
                        const float outer = -0.27f;
                        var (y, inner) = shape[part];
                        sketch.Add(wall.At(edge - side * float.Lerp(outer, inner, share / folds), y, before), wall.Normal, shade, 0.82f + 0.18f * (fold & 1), glow: Glow);
                    }
                    sketch.Outward(first, first + 1, first + 2, first + 3);
                }
            }
            Board(sketch, wall, edge + side * 0.11f, shape[2].Y, 0.36f, 0.07f, before + 0.01f, trim);
        }
        Board(sketch, wall, window.Along, top, window.Width + 0.74f, 0.06f, before + 0.02f, trim);
    }

    static void DrawDoor(Sketch sketch, in Face wall, in Opening door, Vector3 trim)
    {
        const int planks = 5;
        Board(sketch, wall, door.Along, door.Top / 2, door.Width, door.Top, Thick / 2, trim * 0.5f);
        for (var i = 0; i < planks; i++)
            Board(sketch, wall, door.Left + door.Width * (i + 0.5f) / planks, door.Top / 2, door.Width / planks - 0.012f, door.Top, Thick, trim * (0.74f + 0.08f * Noise.Chance(i, 3, 1)));
        foreach (var bar in (ReadOnlySpan<float>)[0.18f, 0.82f])
            Board(sketch, wall, door.Along, door.Top * bar, door.Width - 0.1f, 0.14f, Thick * 1.8f, trim * 0.9f);
        Board(sketch, wall, door.Right - 0.17f, door.Top * 0.46f, 0.07f, 0.07f, Thick * 3, new(0.97f, 0.74f, 0.26f));
    }

    // Adds only the front of a board, so that the board is not visible from outside the room.
    static void Board(Sketch sketch, in Face wall, float along, float y, float wide, float high, float deep, Vector3 color)
    {
        var first = sketch.Vertices.Count;
        foreach (var (x, up) in (ReadOnlySpan<(int, int)>)[(-1, -1), (1, -1), (1, 1), (-1, 1)])
            sketch.Add(wall.At(along + x * wide / 2, y + up * high / 2, deep), wall.Normal, color, glow: Glow);
        sketch.Outward(first, first + 1, first + 2, first + 3);
    }

    /// <summary>The wall on one side of the room: its middle at floor level, its direction to the right, and its normal.</summary>
    Face WallOf(Side side) => side switch
    {
        Side.Back => new(new(0, 0, depth / 2), -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitZ, width, 0, height, ridge - height),
        Side.Left => new(new(width / 2, 0, 0), Vector3.UnitZ, Vector3.UnitY, -Vector3.UnitX, depth, 0, height),
        Side.Right => new(new(-width / 2, 0, 0), -Vector3.UnitZ, Vector3.UnitY, Vector3.UnitX, depth, 0, height),
        _ => new(new(0, 0, -depth / 2), Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, width, 0, height, ridge - height),
    };
}
