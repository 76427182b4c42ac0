using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>
/// A wooden pier that leads from the land out over the clouds, with a rope on both sides. Its length is a whole number of segments.
/// </summary>
public sealed class Pier
{
    /// <summary>Height of the planks above the land.</summary>
    public const float Deck = 0.1f;

    const float Half = 2.2f, Piece = 3, ToRope = 0.35f;

    readonly Vector2 _from, _along;
    readonly float _length;

    public Pier(Vector2 from, Vector2 to, float level)
    {
        Level = level;
        _length = MathF.Max(1, MathF.Round(Vector2.Distance(from, to) / Piece)) * Piece;
        _from = from;
        _along = Vector2.Normalize(to - from);
    }

    /// <summary>Height of the land where the pier begins.</summary>
    public float Level { get; }

    /// <summary>Distance to the pier's planks; negative on them.</summary>
    public float Distance(Vector2 p)
    {
        var (along, aside) = On(p);
        return MathF.Max(MathF.Abs(aside) - Half, MathF.Max(-along, along - _length));
    }

    /// <summary>
    /// Extends the border that keeps players on an island, so that it runs around the pier. Its points run in the direction from the x axis
    /// to the z axis.
    /// </summary>
    public IEnumerable<Vector2> Open(IReadOnlyList<Vector2> border)
    {
        const float way = Half - ToRope;
        bool IsCrossed(int i) => On(border[i % border.Count]) is var (along, aside) && along > 0 && along < _length && MathF.Abs(aside) < way;
        var start = Enumerable.Range(0, border.Count).FirstOrDefault(i => !IsCrossed(i) && IsCrossed(i + 1), -1);
        if (start < 0)
            return border;
        var crossed = Enumerable.Range(start + 1, border.Count).TakeWhile(IsCrossed).ToList();
        var first = On(border[crossed[0] % border.Count]);
        var last = On(border[crossed[^1] % border.Count]);
        var side = first.Aside > last.Aside ? way : -way;
        Vector2[] around = [At(first.Along, side), At(_length - ToRope, side), At(_length - ToRope, -side), At(last.Along, -side)];
        return around.Concat(Enumerable.Range(crossed[^1] + 1, border.Count - crossed.Count).Select(i => border[i % border.Count]));
    }

    public void Build(MapBuilder map, int piece)
    {
        var turn = MathF.Atan2(_along.X, _along.Y) * 180 / MathF.PI;
        for (var along = Piece / 2; along < _length; along += Piece)
        {
            var at = At(along, 0);
            map.Place(piece, "Solid", new(at.X, Level + Deck, at.Y), turn, distance: 0);
            map.Keep(new(at.X, 0, at.Y), Half);
        }
        var below = map.Raised;
        map.Raised = (x, z) => Distance(new(x, z)) < 0 ? Deck : below(x, z);
    }

    /// <summary>Draws one segment of the pier around the segment's own middle, along z.</summary>
    public static Sketch Draw(bool isCoarse)
    {
        var sketch = new Sketch { IsCoarse = isCoarse };
        var random = new Random(6);
        float Any(float from, float to) => float.Lerp(from, to, random.NextSingle());
        const int planks = 7;
        const float half = Piece / planks / 2;
        for (var i = 0; i < planks; i++)
            sketch.Box(new(Any(-0.04f, 0.04f), -0.05f, (i + 0.5f) * half * 2 - Piece / 2), new(Half, 0.05f, half - 0.015f),
                0.015f, Land.Mix(Land.Rgb(0xa9835c), Land.Rgb(0xd2ad80), random.NextSingle()));
        var dark = Land.Rgb(0x6d4636);
        var wood = Land.Rgb(0x8f5f40);
        var rope = Land.Rgb(0xfff3dc);
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            var x = side * (Half - 0.12f);
            sketch.Tube([new(x * 0.8f, -0.2f, -Piece / 2), new(x * 0.8f, -0.2f, Piece / 2)], [0.1f, 0.1f], 6, dark, dark);
            sketch.Tube([new(x, -0.7f, 0), new(x, 0.92f, 0)], [0.09f, 0.075f], 7, dark, wood);
            sketch.Tube([new(x, -0.6f, 0), new(x * 0.2f, -1.5f, 0)], [0.07f, 0.06f], 6, dark, dark);
            sketch.Lathe(new(x, 0.92f, 0), [new(0.09f, 0), new(0.09f, 0.07f), new(0, 0.1f)], 7, _ => Land.Rgb(0xf5b335));
            sketch.Tube([new(x, 0.6f, -Piece / 2), new(x, 0.67f, -Piece / 4), new(x, 0.84f, 0), new(x, 0.67f, Piece / 4), new(x, 0.6f, Piece / 2)],
                [0.02f, 0.02f, 0.02f, 0.02f, 0.02f], 5, rope, rope);
        }
        return sketch;
    }

    (float Along, float Aside) On(Vector2 p)
    {
        var way = p - _from;
        return (Vector2.Dot(way, _along), way.X * _along.Y - way.Y * _along.X);
    }

    Vector2 At(float along, float aside) => _from + _along * along + new Vector2(_along.Y, -_along.X) * aside;
}
