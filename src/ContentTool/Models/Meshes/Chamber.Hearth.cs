/*
 * Draws fireplaces set into the walls and gives a point for the fire of each one. DrawWalls calls
 * DrawHearth for hearth openings, except when it draws the shadow; Inside then adds the sooty
 * recess, and the chimney base, bricks, logs and flames follow. All places go through wall.At as
 * position along the wall, height and distance before it, where negative distances lie behind the
 * wall. Fires lie 0.5 m before the wall, although the flames stand 0.26 m behind it.
 */
namespace ContentTool.Models;

public sealed partial class Chamber
{
    static readonly Vector3 Brick = Paint.Rgb(0xb9745c).Color, Soot = Paint.Rgb(0x4a3a40).Color, Log = Paint.Rgb(0x7a4f3c).Color;
    static readonly Vector3 Ember = Paint.Rgb(0xff7a3a).Color, Flame = Paint.Rgb(0xffd27a).Color;

    /// <summary>Positions of the fires in the room.</summary>
    public IEnumerable<Vector3> Fires => _openings.Where(o => o.IsHearth).Select(o => WallOf(o.Side).At(o.Along, 0.6f, 0.5f));

    // The fireplace lies behind the wall, so that the floor in front of it stays free.
    static void DrawHearth(Sketch sketch, in Face wall, in Opening hearth, Vector3 trim)
    {
        const float deep = 0.55f, jamb = 0.24f;
        var half = hearth.Width / 2;
        var top = hearth.Top;
        var turn = wall.Turn;
        Inside(sketch, wall, hearth, deep);
        // The base of the chimney, as seen from outside.
        var foot = new Sketch { IsCoarse = true };
        // Reaches from 0.06 to 0.61 m behind the wall, so its back lies just beyond the sooty one
        // at 0.55 m.
        foot.Box(wall.At(hearth.Along, top / 2 + 0.1f, -deep / 2 - 0.06f), new(half + jamb, top / 2 + 0.1f, deep / 2), 0, Brick, turn);
        // A lambda cannot capture an in parameter such as wall, hence the local copy.
        var normal = wall.Normal;
        // Drops the side that faces the room, which would otherwise close off the recess.
        foot.Keep((a, _, _) => Vector3.Dot(foot.Vertices[a].Normal, normal) < 0.9f);
        sketch.Append(foot);
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            // Odd rows are 2 cm wider at each end, and 1.6 cm stays free between rows.
            for (var row = 0; row < 4; row++)
                Beam(sketch, wall.At(hearth.Along + side * (half + jamb / 2), top * (row + 0.5f) / 4, 0.05f), new(jamb / 2 + 0.02f * (row & 1), top / 8 - 0.008f, 0.07f), Brick * (0.9f + 0.2f * Noise.Chance(row, side, 5)), turn);
        }
        Beam(sketch, wall.At(hearth.Along, top + 0.07f, 0.1f), new(half + jamb + 0.14f, 0.07f, 0.13f), trim, turn);
        Beam(sketch, wall.At(hearth.Along, 0.02f, 0.12f), new(half + jamb, 0.02f, 0.14f), Brick * 0.8f, turn);
        Beam(sketch, wall.At(hearth.Along, 0.1f, -0.24f), new(half * 0.62f, 0.06f, 0.07f), Log, turn);
        Beam(sketch, wall.At(hearth.Along, 0.2f, -0.3f), new(half * 0.5f, 0.05f, 0.06f), Log * 1.2f, turn * Quaternion.CreateFromYawPitchRoll(0.2f, 0, 0.12f));
        // Flames start at 0.16 m, the top of the lower log. Their offsets ignore the hearth's
        // width: the right one reaches 0.26 + 0.13 = 0.39 m from the middle.
        foreach (var (along, high) in (ReadOnlySpan<(float, float)>)[(-0.24f, 0.34f), (0.02f, 0.52f), (0.26f, 0.3f)])
            sketch.Lathe(wall.At(hearth.Along + along, 0.16f, -0.26f), [new(0.05f, 0), new(0.13f, high * 0.3f), new(0, high)], 6, y => Vector3.Lerp(Ember, Flame, y / high), glow: 0.95f);
    }

    static void Inside(Sketch sketch, Face wall, Opening hearth, float deep)
    {
        var left = hearth.Left;
        var right = hearth.Right;
        var top = hearth.Top;
        Side(wall.Normal, (left, 0, -deep), (right, 0, -deep), (right, top, -deep), (left, top, -deep));
        Side(wall.Right, (left, 0, 0), (left, 0, -deep), (left, top, -deep), (left, top, 0));
        Side(-wall.Right, (right, 0, 0), (right, 0, -deep), (right, top, -deep), (right, top, 0));
        // Raised by 1 cm, so that it does not coincide with a floor at height 0.
        Side(wall.Up, (left, 0.01f, 0), (right, 0.01f, 0), (right, 0.01f, -deep), (left, 0.01f, -deep));

        void Side(Vector3 normal, params ReadOnlySpan<(float X, float Y, float Before)> corners)
        {
            var first = sketch.Vertices.Count;
            foreach (var (x, y, before) in corners)
                sketch.Add(wall.At(x, y, before), normal, Soot, 0.5f + 0.3f * (y / top), glow: 0.1f);
            sketch.Outward(first, first + 1, first + 2, first + 3);
        }
    }
}
