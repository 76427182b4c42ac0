/*
 * Turns one line of text into a new colouring or relief of the current part. ReadFinish reads the
 * numbers and colours at once and stores functions in the part, to be called later for single
 * points. Add chains the colour functions, whereas a new relief replaces the one before it. Bricks
 * describes the wall behind 'bricks': Find locates the brick at a point, and both Relief and Shade
 * ask it, so that grooves and colours agree.
 */
using ContentTool.Build;

namespace ContentTool.Models;

public sealed partial class ModelReader
{
    /// <summary>Reads a line that changes the whole surface of the part that stands above it in the text.</summary>
    bool ReadFinish(string word, SourceLine line)
    {
        if (word is not ("streaks" or "sunlit" or "moss" or "rough" or "bricks"))
            return false;
        var part = _part ?? throw line.Fault($"'{word}' needs a part above it.");
        switch (word)
        {
            case "streaks":
                Add(part, (p, _, color) => color.Shaded(0.86f + 0.28f * Noise.At(MathF.Atan2(p.X, p.Z) * 9 + p.X * 14, p.Y * 3, 3.3f)));
                break;
            case "sunlit":
                var (below, above) = Colors(line);
                Add(part, (p, normal, _) => Paint.Between(below, above, Noise.Step(-0.5f, 0.75f, normal.Y) * 0.85f + 0.15f * Noise.At(p * 9)));
                break;
            case "moss":
                var (dark, light) = Colors(line);
                Add(part, (p, normal, color) => Paint.Between(color, Paint.Between(dark, light, Noise.At(p * 7)),
                    Noise.Step(0.5f, 0.8f, normal.Y + 0.45f * (Noise.Rough(p * 3.5f) - 0.5f))));
                break;
            case "rough":
                var height = line.Positive("The height");
                var density = line.Positive("The density");
                part.ReliefDepth = height / 2;
                // Subtracting 0.5 lets the noise move the surface both ways, which is why
                // ReliefDepth is half the height. Farther than four heights from the surface, the
                // distance stays as it is and no noise is computed.
                part.Relief = (p, distance) => MathF.Abs(distance) < height * 4 ? distance + height * (Noise.At(p * density) - 0.5f) : distance;
                break;
            case "bricks":
                var wall = new Bricks(line.Positive("The height of a row"), line.Positive("The bricks of a row"),
                    line.Float("The widest height"), line.Positive("The reach of the belly"), line.Float("The lowest row"));
                part.Relief = wall.Relief;
                part.ReliefDepth = Bricks.Depth;
                Add(part, (p, _, color) => color.Shaded(wall.Shade(p)));
                break;
        }
        return true;
    }

    static void Add(ClayPart part, Func<Vector3, Vector3, Paint, Paint> finish)
    {
        var before = part.Finish;
        // The earlier finish runs first and hands its colour on: moss after bricks grows over the
        // shaded bricks, while sunlit ignores that colour and covers what came before.
        part.Finish = before is null ? finish : (p, normal, color) => finish(p, normal, before(p, normal, color));
    }

    /// <summary>A round wall with rows of bricks and grooves between them. Every second row is shifted by half a brick.</summary>
    sealed record Bricks(float Row, float Count, float Middle, float Reach, float Lowest)
    {
        const float Groove = 0.03f, Unevenness = 0.012f;

        public const float Depth = Groove + Unevenness;

        (int Row, float InRow, int Number, float InBrick, float Width) Find(Vector3 p)
        {
            var row = p.Y / Row;
            var up = (p.Y - Middle) / Reach;
            // Rounds to whole bricks so that a row closes around the wall. With a Count of 20,
            // there are 20 bricks at Middle and 16 where up is 0.6. The lower limit of 0.15 keeps
            // the root real beyond the reach of the belly.
            var count = MathF.Round(Count * MathF.Sqrt(MathF.Max(0.15f, 1 - up * up)));
            var around = MathF.Atan2(p.X, p.Z) / MathF.Tau * count + ((int)MathF.Floor(row) & 1) * 0.5f;
            var width = MathF.Max(0.25f, new Vector2(p.X, p.Z).Length()) * MathF.Tau / count;
            return ((int)MathF.Floor(row), row - MathF.Floor(row), (int)MathF.Floor(around), around - MathF.Floor(around), width);
        }

        public float Relief(Vector3 p, float distance)
        {
            if (MathF.Abs(distance) > 0.12f || p.Y < Lowest)
                return distance;
            var (row, inRow, number, inBrick, width) = Find(p);
            // Turns both fractions into lengths before comparing them: in a row 0.3 high, an inRow
            // of 0.9 is 0.03 away from the next groove.
            var toGroove = MathF.Min(MathF.Min(inRow, 1 - inRow) * Row, MathF.Min(inBrick, 1 - inBrick) * width);
            return distance + Groove * (1 - Noise.Step(0.010f, 0.045f, toGroove)) - Unevenness * Noise.Chance(row, number, 5);
        }

        public float Shade(Vector3 p)
        {
            var (row, _, number, _, _) = Find(p);
            return 0.84f + 0.30f * Noise.Chance(row, number, 9);
        }
    }
}
