using ContentTool.Build;

namespace ContentTool.Models;

public sealed partial class ModelReader
{
    /// <summary>
    /// Name of the bone for the closed eyes of a laughing face. They are hidden inside the head until this bone moves them to the front.
    /// </summary>
    const string Joy = "Joy";
    const float JoyDepth = 0.01f;

    static readonly Paint Dark = Paint.Rgb(0x2b1a2c);

    /// <summary>
    /// Reads a line that adds a drawing, such as an eye, to the front of a part: the kind of drawing, the part, the bone, and the values of
    /// the drawing.
    /// </summary>
    bool ReadMark(string word, SourceLine line)
    {
        if (word is not ("eye" or "oval" or "stroke" or "smile"))
            return false;
        var part = Part(line);
        var bone = Bone(line);
        switch (word)
        {
            case "eye":
                ReadEye(part, bone, line);
                break;
            case "smile":
                var height = line.Float("The height");
                var width = line.Positive("The half width");
                var drop = line.Float("The drop");
                var thickness = line.Positive("The thickness");
                var ink = Color(line);
                Draw(part, bone, 0.0016f, marks => marks.Stroke(
                    new(-width, height), new(0, height - drop), new(width, height), new(0.0015f, thickness, 0.0015f), ink, 1));
                break;
            case "oval":
                var (middle, radii, (top, bottom)) = (line.Pair("The place"), line.Pair("The size"), Colors(line));
                var layer = (int)line.Float("The layer");
                var glow = line.HasNumber ? line.Float("") : 0.2f;
                var square = line.HasNumber ? line.Positive("") : 2;
                var lift = line.Has("lift") ? line.Positive("The lift") : 0.003f;
                foreach (var side in Sides(line))
                    Draw(part, bone, lift, marks => marks.Oval(middle * side, radii, top, bottom, layer, glow, square));
                break;
            case "stroke":
                var from = line.Pair("The beginning");
                var over = line.Pair("The middle");
                var to = line.Pair("The end");
                var widths = line.Vector("The half widths");
                var color = Color(line);
                var above = line.HasNumber ? (int)line.Float("") : 0;
                foreach (var side in Sides(line))
                    Draw(part, bone, 0.0016f, marks => marks.Stroke(from * side, over * side, to * side, widths, color, above));
                break;
        }
        return true;
    }

    static Vector2[] Sides(SourceLine line) => line.Has("mirror") ? [Vector2.One, new(-1, 1)] : [Vector2.One];

    void Draw(ClayPart part, int bone, float lift, Action<FaceMarks> draw) =>
        _plan.Pieces.Add((sketch, pixel) => draw(new(part, sketch, bone, pixel) { Lift = lift }));

    /// <summary>
    /// Reads a pair of eyes: "x y", half the size, and the colour. Both eyes have their highlight on the same side, because they would seem
    /// to look in different directions otherwise. "lid THICKNESS TAIL" adds a pupil and a heavy upper lid.
    /// </summary>
    void ReadEye(ClayPart part, int bone, SourceLine line)
    {
        var middle = line.Pair("The place");
        var size = line.Pair("The half size");
        var iris = Color(line);
        Vector2? lid = line.Has("lid") ? line.Pair("The lid") : null;
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            var at = middle with { X = middle.X * side };
            Draw(part, bone, lid is null ? 0.003f : 0.0016f, marks =>
            {
                marks.Oval(at, size, Dark, Dark.With(iris, lid is null ? 0.5f : 0.62f), 0, 0.35f, 2.3f);
                if (lid is not { } edge)
                {
                    marks.Oval(at - new Vector2(0, 0.12f * size.Y), size * 0.80f, Dark, iris, 1, 0.5f, 2.1f);
                    marks.Oval(at + size * new Vector2(0.30f, 0.36f), size * new Vector2(0.32f, 0.28f), Paint.White, Paint.White, 2, 0.9f, sides: 14, rings: 2);
                    marks.Oval(at - size * new Vector2(0.34f, 0.42f), size * new Vector2(0.17f, 0.14f), Paint.White, Paint.White, 2, 0.9f, sides: 10, rings: 1);
                    return;
                }
                marks.Oval(at - new Vector2(0, 0.005f), size * new Vector2(0.84f, 0.85f), Dark.With(iris, 0.30f), iris.With(Paint.White, 0.42f), 1, 0.45f, 2.2f);
                marks.Oval(at + new Vector2(0, 0.007f), size * new Vector2(0.52f, 0.54f), Dark, Dark.With(iris, 0.2f), 2, 0.3f, sides: 16, rings: 2);
                marks.Oval(at + new Vector2(0.013f, 0.017f), new(0.0130f, 0.0155f), Paint.White, Paint.White, 3, 0.9f, sides: 14, rings: 2);
                marks.Oval(at - new Vector2(0.014f, 0.025f), new(0.0070f, 0.0080f), Paint.White, Paint.White, 3, 0.7f, sides: 10, rings: 1);
                marks.Stroke(at + new Vector2(-(size.X + 0.002f) * side, size.Y * 0.42f), at + new Vector2(0, size.Y * 1.36f),
                    at + new Vector2((size.X + edge.Y) * side, size.Y * 0.40f), new(0.003f, edge.X, 0.0015f), Dark, 4);
            });
            if (lid is not null && _plan.Bones.Find(Joy) is var joy and >= 0)
            {
                var end = new Vector2(size.X, 0.014f);
                var top = at + new Vector2(0, 0.046f);
                Draw(part, joy, -JoyDepth, marks => marks.Stroke(at - end, top, at + end with { Y = -end.Y }, new(0.003f, 0.009f, 0.003f), Dark, 0));
            }
        }
    }
}
