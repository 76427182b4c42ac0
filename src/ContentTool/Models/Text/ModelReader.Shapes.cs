/*
 * Reads a line that describes a soft shape and adds the resulting shapes to the current part.
 * ReadShape takes the bones, then the numbers, then the options, and goes through the sides and
 * copies that the options ask for. For each of them, Shapes checks the numbers and builds the
 * shape, with Way, Curve and Coil for those that follow a line of points and Tufts for many balls
 * at once. Finish applies the options, and Copy moves and turns everything to its place.
 */
using ContentTool.Build;

namespace ContentTool.Models;

public sealed partial class ModelReader
{
    /// <summary>Options that follow the numbers in a line that describes a shape.</summary>
    sealed class ShapeOptions
    {
        public (Paint From, Paint To) Colors = (Paint.White, Paint.White);
        public Paint? Other;
        /// <summary>
        /// These values hold when a line leaves the option out. A Flatness of 1 means not
        /// flattened, and FlatAlong counts only below that.
        /// </summary>
        public float Blend = 0.02f, Flatness = 1, Shine, Glow, Depth = 1, Phase;
        public Vector3 FlatAlong, Turn, Stretch = Vector3.One;
        public ShapeUse Use;
        public bool IsMirrored;
        public int Copies = 1;
        public Vector2 Oval = Vector2.One;
    }

    /// <summary>
    /// One of the copies of a shape that a single line creates: on the same side, on the other side, or rotated around the middle.
    /// </summary>
    readonly record struct Copy(ShapeOptions Options, int Number, bool IsOtherSide)
    {
        /// <summary>
        /// Four copies with a first angle of 45 stand at 45, 135, 225 and 315 degrees. A single
        /// copy ignores the first angle.
        /// </summary>
        public float Angle => Options.Copies == 1 ? 0 : Options.Phase + 360f * Number / Options.Copies;

        public Vector3 Place(Vector3 p)
        {
            // Mirrors before the rotation, so both sides go around the ring in the same direction.
            // Turn keeps the same order.
            if (IsOtherSide)
                p = Sketch.Mirror(p);
            if (Options.Copies == 1)
                return p;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Angle));
            // Rotates around the vertical axis, then stretches the ring: at 90 degrees, (0, 0, 1)
            // becomes (1, 0, 0), and with an oval of 2 and 1 it becomes (2, 0, 0). The stretch has
            // no effect on a single copy.
            return new((p.X * cos + p.Z * sin) * Options.Oval.X, p.Y, (p.Z * cos - p.X * sin) * Options.Oval.Y);
        }

        /// <summary>
        /// The right factor acts first, so the shape gets its own turn and then the angle of its
        /// copy. A mirror image across x keeps the turn around X and reverses those around Y and Z.
        /// </summary>
        public Quaternion Turn(Vector3 degrees) =>
            SourceLine.Euler(0, Angle, 0) * (IsOtherSide ? SourceLine.Euler(degrees.X, -degrees.Y, -degrees.Z) : SourceLine.Euler(degrees.X, degrees.Y, degrees.Z));
    }

    void ReadShape(string kind, SourceLine line)
    {
        // The other readers return false for a word they don't know, but this one throws, so it
        // has to be the last one tried.
        if (kind is not ("ball" or "limb" or "lock" or "path" or "box" or "cone" or "hoop" or "coil" or "tufts"))
            throw line.Fault($"Nobody understands '{kind}'.");
        var part = _part ?? throw line.Fault("A shape needs a part above it.");
        // Only a model with bones has a bone in its shape lines, so the bones must be known before
        // the first shape. "A>B" names the bones for the beginning and the end; a single name
        // serves for both.
        var names = _plan.Bones.All.Count > 0 ? line.Word("The bone").Split('>') : [];
        var numbers = new List<float>();
        while (line.HasNumber)
            numbers.Add(line.Float(""));
        var options = ReadOptions(line);
        // Sides and copies multiply: a mirrored ring of 4 goes through the body 8 times. The
        // numbers and options are read once, before the loop, because the line can't supply them
        // again.
        for (var side = 0; side < (options.IsMirrored ? 2 : 1); side++)
        {
            // Without names, bone 0 takes their place, so that the first and last element below
            // exist.
            var bones = names.Select(n => _plan.Bones.Find(side == 0 ? n : Bones.OtherSide(n), line)).DefaultIfEmpty(0).ToArray();
            for (var number = 0; number < options.Copies; number++)
            {
                foreach (var shape in Shapes(kind, numbers, new(options, number, side == 1), (bones[0], bones[^1]), line))
                {
                    // Only shapes that add material are checked. Those that cut, clip or paint may
                    // be thinner than a cell, since they leave no thin body behind.
                    if (shape.Use == ShapeUse.Add && shape.Thickness < part.Cell)
                        throw line.Fault($"The shape is {shape.Thickness:0.####} thick, less than a cell of its part ({part.Cell}): it would have holes.");
                    part.Shapes.Add(shape.Ready());
                }
            }
        }
    }

    ShapeOptions ReadOptions(SourceLine line)
    {
        var options = new ShapeOptions();
        // Options may come in any order, and a repeated one overwrites the earlier value. An
        // unknown word throws, so a misspelt option doesn't go unnoticed.
        while (!line.IsEnd)
        {
            switch (line.Word(""))
            {
                case "col": options.Colors = Colors(line); break;
                case "other": options.Other = Color(line); break;
                case "blend": options.Blend = line.Positive("The blend"); break;
                case "flat": (options.FlatAlong, options.Flatness) = (Vector3.Normalize(line.Vector("The flat direction")), line.Positive("The flatness")); break;
                case "turn": options.Turn = line.Vector("The turn"); break;
                case "size": options.Stretch = line.Vector("The size"); break;
                case "deep": options.Depth = line.Positive("The depth"); break;
                case "shine": options.Shine = line.Float("The shine"); break;
                case "glow": options.Glow = line.Float("The glow"); break;
                case "cut": options.Use = ShapeUse.Cut; break;
                case "clip": options.Use = ShapeUse.Clip; break;
                case "paint": options.Use = ShapeUse.Paint; break;
                case "mirror": options.IsMirrored = true; break;
                case "ring": (options.Copies, options.Phase) = ((int)line.Positive("The number"), line.Float("The first angle")); break;
                case "oval": options.Oval = line.Pair("The ring's stretch"); break;
                case var other: throw line.Fault($"A shape has no '{other}'.");
            }
        }
        return options;
    }

    static IEnumerable<Shape> Shapes(string kind, List<float> n, Copy copy, (int From, int To) bones, SourceLine line)
    {
        // A path has four numbers for each point and needs at least two points. The count is
        // rounded down to whole points, so 10 numbers are reported as needing 8, while 12 pass.
        var needed = kind switch
        {
            "ball" => 6, "limb" => 8, "lock" => 12, "box" => 7, "cone" => 7, "hoop" => 5, "coil" => 10, "tufts" => 9,
            _ => n.Count < 8 ? 8 : n.Count / 4 * 4,
        };
        // Has to come before the numbers are used, because the functions below read them by fixed
        // positions.
        if (n.Count != needed)
            throw line.Fault($"'{kind}' takes {needed} numbers, not {n.Count}.");
        Vector3 At(int i) => new(n[i], n[i + 1], n[i + 2]);
        // Only shapes with fixed points use this. Locks, coils and paths take their points unmoved
        // from At or the list, because Way places them, and doing both would mirror or rotate them
        // twice.
        Vector3 Place(int i) => copy.Place(At(i));
        var shape = kind switch
        {
            "ball" => new Shape { Kind = ShapeKind.Ball, Place = Place(0), Size = At(3), Bone = bones.From, EndBone = bones.To },
            "limb" => new() { Kind = ShapeKind.Limb, Place = Place(0), End = Place(3), Radius = n[6], EndRadius = n[7], Bone = bones.From, EndBone = bones.To },
            "box" => new() { Kind = ShapeKind.Box, Place = Place(0), Size = At(3), Radius = n[6], Bone = bones.From, EndBone = bones.To },
            "cone" => new()
            {
                Kind = ShapeKind.Cone, Place = Place(0), Height = n[3], Radius = n[4], EndRadius = n[5], Edge = n[6],
                Bone = bones.From, EndBone = bones.To,
            },
            "hoop" => new()
            {
                Kind = ShapeKind.Ring, Place = Place(0), Radius = n[3], EndRadius = n[4], Size = copy.Options.Stretch,
                Bone = bones.From, EndBone = bones.To,
            },
            "tufts" => null,
            _ => Way(kind switch
            {
                "lock" => Curve(At(0), At(3), At(6), At(9)),
                "coil" => Coil(n),
                _ => Enumerable.Range(0, n.Count / 4).Select(i => (At(i * 4), n[i * 4 + 3])),
            }, copy, bones),
        };
        // Tufts yield many shapes and so have no single one above; null stands for them here.
        // Tufts calls Finish for each ball itself.
        return shape is null ? Tufts(n, copy, bones) : [Finish(shape, copy)];
    }

    static Shape Finish(Shape shape, Copy copy)
    {
        var o = copy.Options;
        shape.Use = o.Use;
        shape.Blend = o.Blend;
        shape.Shine = o.Shine;
        shape.Glow = o.Glow;
        shape.Depth = o.Depth;
        shape.Color = o.Colors.From;
        // The second colour replaces only the end colour, and only on odd copies: in a ring of 6,
        // on copies 1, 3 and 5. Numbers start again on the other side, so mirrored copies match.
        shape.EndColor = copy.Number % 2 == 1 && o.Other is { } other ? other : o.Colors.To;
        // The direction goes through the same mirroring and rotation as the shape. An oval ring
        // changes its length too, so it is normalized again.
        shape.FlatAlong = o.Flatness < 1 ? Vector3.Normalize(copy.Place(o.FlatAlong)) : default;
        shape.Flatness = o.Flatness;
        shape.Turn = copy.Turn(o.Turn);
        return shape;
    }

    static Shape Way(IEnumerable<(Vector3 Place, float Radius)> points, Copy copy, (int From, int To) bones)
    {
        // Stores the points because they come from a sequence that would be computed anew for each
        // of the uses below.
        var way = points.Select(p => (Place: copy.Place(p.Place), p.Radius)).ToArray();
        return new()
        {
            Kind = ShapeKind.Path, Place = way[0].Place, Points = Array.ConvertAll(way, p => p.Place), Radii = Array.ConvertAll(way, p => p.Radius),
            Bone = bones.From, EndBone = bones.To,
        };
    }

    /// <summary>Points of a lock of hair, a petal or a wing: a curve through three points, with a radius at each of them.</summary>
    static IEnumerable<(Vector3, float)> Curve(Vector3 from, Vector3 over, Vector3 to, Vector3 radii)
    {
        // With fewer steps, ridges would be visible on the curve.
        const int steps = 16;
        for (var i = 0; i <= steps; i++)
        {
            var t = i / (float)steps;
            var u = 1 - i / (float)steps;
            // The curve starts and ends at the outer points but is only drawn towards the middle
            // one. Halfway, the weights are 0.25, 0.5 and 0.25, so radii of 0.02, 0.06 and 0.02
            // give 0.04 there.
            yield return (u * u * from + 2 * u * t * over + t * t * to, u * u * radii.X + 2 * u * t * radii.Y + t * t * radii.Z);
        }
    }

    /// <summary>
    /// Points of a coiled horn. The numbers are: its middle, the first and last radius of the coil, the first and last angle, the distance
    /// by which it winds outwards, and the thickness at both ends.
    /// </summary>
    static IEnumerable<(Vector3, float)> Coil(List<float> n)
    {
        const int steps = 39;
        for (var i = 0; i <= steps; i++)
        {
            var t = i / (float)steps;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(float.Lerp(n[5], n[6], t)));
            var roll = float.Lerp(n[3], n[4], t);
            // The cosine runs through 1, 0, -1 and 0, so the thickness swells and shrinks by 7
            // percent every four points. The 40 points make ten ridges; another number of steps
            // would change that as well.
            yield return (new(n[0] + n[7] * t, n[1] + sin * roll, n[2] + cos * roll), float.Lerp(n[8], n[9], t) * (1 + 0.07f * MathF.Cos(i * MathF.PI / 2)));
        }
    }

    /// <summary>
    /// Balls of wool on an egg-shaped body. The numbers are: the middle of the body, its radii, the number of balls, and the sizes of the
    /// smallest and largest ball. The front and the belly stay free.
    /// </summary>
    static IEnumerable<Shape> Tufts(List<float> n, Copy copy, (int From, int To) bones)
    {
        for (var i = 0; i < n[6]; i++)
        {
            // Spreads the balls evenly over the height and keeps them off the poles: 10 balls go
            // from 0.9 down to -0.9.
            var height = 1 - 2 * (i + 0.5f) / n[6];
            // Each ball stands 2.39996 radians, about 137.5 degrees, further around than the one
            // before, so neighbours in height don't line up.
            var (sin, cos) = MathF.SinCos(i * 2.39996f);
            var outward = MathF.Sqrt(1 - height * height);
            var direction = new Vector3(cos * outward, height, sin * outward);
            // Leaves out the underside, and the front below a height of 0.5. Skipped balls keep
            // their numbers, so the others stay in place and fewer than n[6] appear.
            if (height < -0.72f || direction.Z > 0.8f && height < 0.5f)
                continue;
            var place = new Vector3(n[0], n[1], n[2]) + direction * new Vector3(n[3], n[4], n[5]);
            // Balls in front of the middle follow the second bone and the rest the first, so the
            // wool can bend with a body that has two.
            var bone = place.Z > n[2] ? bones.To : bones.From;
            var size = new Vector3(float.Lerp(n[7], n[8], Noise.Chance(i, 3, 1)));
            yield return Finish(new() { Kind = ShapeKind.Ball, Place = place, Size = size, Bone = bone, EndBone = bone }, copy);
        }
    }
}
