using Engine;

namespace ContentTool.Models;

/// <summary>Turns the plan of a model into what the game loads.</summary>
public static class ModelBaker
{
    /// <summary>How coarse a degree of detail is, and from which distance on it will do for something as high as a person.</summary>
    static readonly (float Coarseness, float Distance)[] Levels = [(1, 0), (2, 8), (3.4f, 15)];

    /// <summary>Fewer triangles than this are drawn whole at any distance.</summary>
    const int FewTriangles = 1500;

    public static Model Bake(ModelPlan plan, MotionClip[] motions)
    {
        var skeleton = plan.Bones.All.Count > 0 ? plan.Bones.ToSkeleton(plan.Size) : null;
        var levels = Draw(plan);
        var meshes = new List<Mesh>();
        if (plan.Split is { } split)
        {
            Add("body", levels.Select(l => Part(l, split, isAbove: false)));
            Add(split.Mesh, levels.Select(l => Part(l, split, isAbove: true)));
        }
        else if (levels[0].Sketch.Indices.Count > 0)
            Add("body", levels);
        return plan.Shader.Length == 0
            ? new(plan.Name) { Skeleton = skeleton, Meshes = [.. meshes], Motions = motions }
            : new(plan.Name) { Meshes = [.. meshes], Shader = plan.Shader, Places = [.. Places(plan)], Lamps = [.. plan.Scenery.GetLamps(plan.Size)] };

        void Add(string name, IEnumerable<(Sketch, float)> parts) => meshes.Add(Sketch.ToMesh(name, skeleton, [.. parts]));
    }

    /// <summary>What somebody finds on a thing of a room: seats, places for other things, and its own body.</summary>
    static IEnumerable<ModelPlace> Places(ModelPlan plan)
    {
        var (scenery, size) = (plan.Scenery, plan.Size);
        foreach (var (place, turn) in scenery.Spots)
            yield return new("PedestalLocation", Sketch.Mirror(place) * size, -turn);
        foreach (var (place, turn) in scenery.Seats)
            yield return new("Seat", Sketch.Mirror(place) * size, -turn);
        foreach (var (foot, radius, height, _) in scenery.Posts)
            yield return Body(foot, new(radius, height / 2, radius), 0);
        foreach (var (foot, halfWidth, halfDepth, height, turn) in scenery.Blocks)
            yield return Body(foot, new(halfWidth, height / 2, halfDepth), turn);

        ModelPlace Body(Vector3 foot, Vector3 half, float turn) => new("Background", Sketch.Mirror(foot + new Vector3(0, half.Y, 0)) * size, -turn, half * 2 * size);
    }

    /// <summary>The whole model in its degrees of detail, each with the distance from which on it will do.</summary>
    public static List<(Sketch Sketch, float Distance)> Draw(ModelPlan plan)
    {
        var parts = Mesh(plan);
        var levels = new List<(Sketch Sketch, float Distance)>();
        foreach (var (coarseness, distance) in Levels)
        {
            levels.Add((Draw(plan, parts, coarseness), distance));
            if (levels[0].Sketch.Indices.Count < FewTriangles * 3)
                break;
        }
        // The thread on which an island hangs does not make it larger.
        var lengths = levels[0].Sketch.Vertices.Select(v => v.Position.Length()).DefaultIfEmpty(1).Order().ToArray();
        var size = lengths[lengths.Length * 9 / 10];
        for (var i = 0; i < levels.Count; i++)
            levels[i] = levels[i] with { Distance = levels[i].Distance * MathF.Max(MathF.Min(plan.Size, 1), size / 2) };
        return levels;
    }

    static Sketch[] Mesh(ModelPlan plan)
    {
        var parts = plan.Parts;
        var sketches = new Sketch[parts.Count];
        var parents = plan.Bones.Parents;
        Parallel.For(0, parts.Count, i =>
        {
            var others = parts.Where(p => p != parts[i]).ToList();
            sketches[i] = ClayMesher.Build(parts[i], [.. others, .. plan.Neighbours], parents);
            Hide(sketches[i], parts[i].HiddenDepth, others);
        });
        return sketches;
    }

    /// <summary>Joins the parts at one degree of detail. They stay as simple as that; each further degree begins there.</summary>
    static Sketch Draw(ModelPlan plan, Sketch[] parts, float coarseness)
    {
        Parallel.For(0, parts.Length, i =>
        {
            var part = plan.Parts[i];
            // Thin sheets would fold through themselves.
            Simplifier.Run(parts[i], MathF.Min(part.Tolerance * MathF.Pow(coarseness, 2.6f), MathF.Max(part.Tolerance, part.Thinness * 0.35f)));
        });
        var whole = new Sketch();
        foreach (var part in parts)
            whole.Append(part);
        foreach (var piece in plan.Pieces)
            piece(whole, coarseness);
        if (plan.Skirt is { } skirt)
            whole.Change(0, (ref vertex) => Hang(ref vertex, skirt));
        if (plan.Turn != Quaternion.Identity)
            whole.Change(0, (ref vertex) => (vertex.Position, vertex.Normal) = (Vector3.Transform(vertex.Position, plan.Turn), Vector3.Transform(vertex.Normal, plan.Turn)));
        if (plan.Size != 1)
            whole.Change(0, (ref vertex) => vertex.Position *= plan.Size);
        return whole;
    }

    /// <summary>Leaves out what lies deep in other parts: skin under clothes, the skull under hair.</summary>
    static void Hide(Sketch sketch, float depth, List<ClayPart> others)
    {
        var isHidden = new bool[sketch.Vertices.Count];
        Parallel.For(0, isHidden.Length, i =>
        {
            var place = sketch.Vertices[i].Position;
            isHidden[i] = others.Exists(o => !o.IsBeyond(place, 0) && o.Distance(place) < -depth);
        });
        sketch.Keep((a, b, c) => !(isHidden[a] && isHidden[b] && isHidden[c]));
    }

    static void Hang(ref SketchVertex vertex, Skirt skirt)
    {
        if ((vertex.Bones & 255) != skirt.Bone || vertex.Position.Y > skirt.Top)
            return;
        var low = Noise.Step(skirt.Top, skirt.Bottom, vertex.Position.Y) * 0.66f;
        var left = Noise.Step(-0.1f, 0.1f, vertex.Position.X);
        // There is room for one shin: the nearer one, and none in the middle.
        var shin = Noise.Step(skirt.Bottom - 0.1f, 0.1f, vertex.Position.Y) * MathF.Abs(2 * left - 1) * 0.8f;
        var isLeft = left > 0.5f;
        var shares = new Vector3(1 - low, low * left, low * (1 - left)) * new Vector3(1 - shin, isLeft ? 1 - shin : 1, isLeft ? 1 : 1 - shin);
        vertex.Bones = (uint)(skirt.Bone | skirt.Left << 8 | skirt.Right << 16 | (isLeft ? skirt.LeftShin : skirt.RightShin) << 24);
        vertex.Shares = new(shares, 1 - shares.X - shares.Y - shares.Z);
    }

    static (Sketch, float) Part((Sketch Sketch, float Distance) level, Split split, bool isAbove)
    {
        var part = new Sketch();
        part.Append(level.Sketch);
        part.Keep((a, b, c) =>
        {
            var middle = (part.Vertices[a].Position + part.Vertices[b].Position + part.Vertices[c].Position) / 3;
            return Vector3.Dot(middle - split.Place, split.Up) > 0 == isAbove;
        });
        return (part, level.Distance);
    }
}
