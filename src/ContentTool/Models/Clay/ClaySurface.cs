namespace ContentTool.Models;

/// <summary>Computes colour, shine, shading and bone weights at each point of a part from its shapes.</summary>
public sealed class ClaySurface(ClayPart part, ClayPart[] others)
{
    const float ColorEdge = 0.008f;
    const int MostBones = 64;

    /// <summary>
    /// The ambient light at a point is measured with balls that touch the surface there. Number of these balls, ratio between the sizes of
    /// two successive ones, and radius of the largest one relative to the distance up to which surfaces darken each other.
    /// </summary>
    const int Balls = 5;
    const float BallGrowth = 1.75f, LargestBall = 1.4068f;

    /// <summary>Parent of each bone. A point of the surface follows only its main bone and the bones next to that one.</summary>
    public int[] Parents { get; init; } = [];

    /// <summary>Adds colour, light and bone weights to all vertices, which have only positions and normals so far.</summary>
    public void Cover(Sketch sketch)
    {
        var corners = sketch.Vertices.ToArray();
        Parallel.For(0, corners.Length, i => corners[i] = At(corners[i].Position, corners[i].Normal));
        sketch.Vertices.Clear();
        sketch.Vertices.AddRange(corners);
    }

    SketchVertex At(Vector3 place, Vector3 normal)
    {
        var shapes = part.Shapes;
        Span<float> distances = stackalloc float[shapes.Count], along = stackalloc float[shapes.Count];
        var nearest = -1;
        var clay = part.ToClay(place);
        for (var i = 0; i < shapes.Count; i++)
        {
            distances[i] = shapes[i].Distance(clay, out along[i]) * part.Scale;
            if (shapes[i].Use == ShapeUse.Add && (nearest < 0 || distances[i] < distances[nearest]))
                nearest = i;
        }
        var corner = new SketchVertex { Position = place, Normal = normal, Open = Openness(place, normal) };
        corner.Color = Color(distances, along, distances[nearest], ref corner, clay, normal).Corner;
        if (!part.HasOutline)
            corner.Shine = -1;
        Bind(distances, along, nearest, ref corner);
        return corner;
    }

    Paint Color(Span<float> distances, Span<float> along, float least, ref SketchVertex corner, Vector3 clay, Vector3 normal)
    {
        Span<Vector3> sums = stackalloc Vector3[3];
        Span<float> shares = stackalloc float[3];
        var total = 0f;
        for (var i = 0; i < distances.Length; i++)
        {
            var shape = part.Shapes[i];
            if (shape.Use != ShapeUse.Add || distances[i] - least > ColorEdge * 8)
                continue;
            var share = MathF.Exp((least - distances[i]) / ColorEdge);
            var own = Paint.Between(shape.Color, shape.EndColor, along[i]);
            sums[(int)own.Tint] += own.Color * share;
            shares[(int)own.Tint] += share;
            total += share;
            corner.Shine += shape.Shine * share;
            corner.Glow += shape.Glow * share;
        }
        var tint = shares[1] > shares[0] ? Tint.Skin : shares[2] > shares[0] ? Tint.Hair : Tint.None;
        var color = new Paint(sums[(int)tint] / shares[(int)tint], tint);
        corner.Shine = corner.Shine / total;
        corner.Glow = corner.Glow / total;
        for (var i = 0; i < distances.Length; i++)
        {
            var shape = part.Shapes[i];
            if (shape.Use != ShapeUse.Paint || distances[i] > shape.Blend)
                continue;
            var share = 1 - Noise.Step(-shape.Blend, shape.Blend, distances[i]);
            color = Paint.Between(color, Paint.Between(shape.Color, shape.EndColor, along[i]), share);
            corner.Shine = float.Lerp(corner.Shine, shape.Shine, share);
            corner.Glow = float.Lerp(corner.Glow, shape.Glow, share);
        }
        return part.Finish?.Invoke(clay, normal, color) ?? color;
    }

    void Bind(Span<float> distances, Span<float> along, int nearest, ref SketchVertex corner)
    {
        Span<float> shares = stackalloc float[MostBones];
        for (var i = 0; i < distances.Length; i++)
        {
            var shape = part.Shapes[i];
            if (shape.Use != ShapeUse.Add)
                continue;
            var share = MathF.Exp((distances[nearest] - distances[i]) / part.Softness);
            shares[shape.Bone] += share * (1 - along[i]);
            shares[shape.EndBone] += share * along[i];
        }
        var main = along[nearest] > 0.5f ? part.Shapes[nearest].EndBone : part.Shapes[nearest].Bone;
        for (var i = 0; i < Parents.Length; i++)
        {
            if (i != main && Parents[i] != main && Parents[main] != i)
                shares[i] = 0;
        }
        for (var place = 0; place < 4; place++)
        {
            var best = 0;
            for (var i = 1; i < MostBones; i++)
                best = shares[i] > shares[best] ? i : best;
            if (shares[best] <= 0)
                break;
            corner.Bones |= (uint)best << place * 8;
            corner.Shares[place] = shares[best];
            shares[best] = 0;
        }
    }

    /// <summary>
    /// Share of the ambient light that reaches a point. The smaller the balls that fit between the point and other surfaces, the darker the
    /// point.
    /// </summary>
    float Openness(Vector3 place, Vector3 normal)
    {
        Span<float> closed = stackalloc float[Balls];
        Close(part, closed);
        foreach (var other in others)
            Close(other, closed);
        var sum = 0f;
        var total = 0f;
        for (var i = 0; i < Balls; i++)
        {
            var weight = 1 / (1 + i * 0.5f);
            sum += weight * closed[i];
            total += weight;
        }
        return 1 - Math.Clamp(sum / total * 1.1f, 0, 1);

        void Close(ClayPart solid, Span<float> closed)
        {
            // If a ball is free of obstacles, all smaller balls are free as well, because they lie inside it.
            var radius = part.ShadeReach * LargestBall;
            for (var i = Balls - 1; i >= 0; i--, radius /= BallGrowth)
            {
                var middle = place + normal * radius;
                var distance = solid.AtLeast(middle);
                if (distance >= radius)
                    return;
                distance = MathF.Max(distance, solid.Distance(middle));
                if (distance >= radius * solid.Overstatement)
                    return;
                closed[i] = MathF.Max(closed[i], MathF.Min(1, 1 - distance / radius));
            }
        }
    }
}
