using Engine;

namespace ContentTool.Models;

/// <summary>Converts the description of a model to the file that the game loads.</summary>
public static class ModelBaker
{
    /// <summary>
    /// Coarser levels of detail for a model of a person's height: the distance in metres from which each is used, and its largest
    /// deviation.
    /// </summary>
    static readonly (float Distance, float Tolerance)[] Levels = [(6, 0.015f), (13, 0.032f), (24, 0.06f), (44, 0.1f), (80, 0.15f)];

    /// <summary>Size in metres that a pixel on a large screen covers, per metre of distance.</summary>
    const float Pixel = 0.0007f;

    /// <summary>Models with fewer triangles than this get no coarser levels of detail.</summary>
    const int FewTriangles = 100;

    /// <summary>
    /// A new level of detail is kept only if it has at most this share of the previous level's triangles. Otherwise it is not worth its
    /// memory.
    /// </summary>
    const float WorthIt = 0.8f;

    /// <summary>
    /// Distance in metres from which the coarse level of a room is used. It is so large that this level is only used for the room's shadow.
    /// </summary>
    const float FarFromRooms = 1000;

    public static Model Bake(ModelPlan plan, MotionClip[] motions)
    {
        var skeleton = plan.Bones.All.Count > 0 ? plan.Bones.ToSkeleton(plan.Size) : null;
        var meshes = new List<Mesh>();
        if (plan.IsHair)
        {
            Add(HatHair.Bare, Draw(plan));
            Add(HatHair.Pressed, Draw(plan, hasHat: true));
        }
        else if (Draw(plan, plan.HasHat) is var levels && levels[0].Sketch.Indices.Count > 0)
            Add("body", levels);
        return plan.Shader.Length == 0
            ? new(plan.Name) { Skeleton = skeleton, Meshes = [.. meshes], Motions = motions }
            : new(plan.Name) { Meshes = [.. meshes], Shader = plan.Shader, Places = [.. Places(plan)], Lamps = [.. plan.Scenery.GetLamps(plan.Size)] };

        void Add(string name, List<(Sketch, float)> levels) => meshes.Add(Sketch.ToMesh(name, skeleton, [.. levels]));
    }

    /// <summary>Positions on a piece of furniture: seats, spots for other objects, and the furniture itself as an obstacle.</summary>
    static IEnumerable<ModelPlace> Places(ModelPlan plan)
    {
        var scenery = plan.Scenery;
        var size = plan.Size;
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

    /// <summary>Levels of detail of the whole model, each with the distance from which it is used.</summary>
    public static List<(Sketch Sketch, float Distance)> Draw(ModelPlan plan, bool hasHat = false)
    {
        var clay = plan.Parts.FindAll(part => part.Hat != (hasHat ? HatEffect.Hides : HatEffect.Shows));
        var parts = Mesh(plan, clay, hasHat);
        Parallel.For(0, parts.Length, i => SurfaceSimplifier.Run(parts[i], clay[i].Tolerance));
        var levels = new List<(Sketch Sketch, float Distance)> { (Join(0), 0) };
        if (plan.Chamber is not null)
            return [.. levels, (Join(FarFromRooms * Pixel), FarFromRooms)];
        // Ignores the farthest tenth of the vertices when computing the model's size. Otherwise a long thin part, such as the thread on
        // which a small island hangs, would make the model count as larger.
        var lengths = levels[0].Sketch.Vertices.Select(v => v.Position.Length()).DefaultIfEmpty(1).Order().ToArray();
        var size = MathF.Max(MathF.Min(plan.Size, 1), lengths[lengths.Length * 9 / 10] / 2);
        foreach (var (distance, tolerance) in Levels)
        {
            var before = levels[^1].Sketch.Indices.Count;
            if (before < FewTriangles * 3)
                break;
            var inText = size / plan.Size;
            Parallel.ForEach(parts, part => DistantSimplifier.Run(part, tolerance * inText));
            var level = Join(distance * Pixel * inText);
            if (level.Indices.Count < before * WorthIt)
                levels.Add((level, distance * size));
        }
        return levels;

        Sketch Join(float pixel) =>
            ModelBaker.Join(plan, parts.Select((part, i) => hasHat && clay[i].Hat == HatEffect.Presses ? HatHair.Press(part) : part), pixel);
    }

    static Sketch[] Mesh(ModelPlan plan, List<ClayPart> parts, bool hasHat)
    {
        var sketches = new Sketch[parts.Count];
        var parents = plan.Bones.Parents;
        Parallel.For(0, parts.Count, i =>
        {
            var others = parts.Where(p => p != parts[i]).ToList();
            sketches[i] = ClayMesher.Form(parts[i]);
            // Removes vertices that are hidden inside other parts. Hair that a hat presses down does not count as hiding them, because it
            // lies closer to the head then.
            Hide(sketches[i], parts[i].HiddenDepth, others.FindAll(o => !hasHat || o.Hat != HatEffect.Presses));
            new ClaySurface(parts[i], [.. others, .. plan.Neighbours]) { Parents = parents }.Cover(sketches[i]);
        });
        return sketches;
    }

    /// <summary>Merges all parts of a model for a distance at which a pixel covers the given size.</summary>
    static Sketch Join(ModelPlan plan, IEnumerable<Sketch> parts, float pixel)
    {
        var whole = new Sketch();
        foreach (var part in parts)
            whole.Append(part);
        foreach (var piece in plan.Pieces)
            piece(whole, pixel);
        if (plan.Skirt is { } skirt)
            whole.Change(0, (ref vertex) => Hang(ref vertex, skirt));
        if (plan.Turn != Quaternion.Identity)
            whole.Change(0, (ref vertex) =>
                (vertex.Position, vertex.Normal) = (Vector3.Transform(vertex.Position, plan.Turn), Vector3.Transform(vertex.Normal, plan.Turn)));
        if (plan.Size != 1)
            whole.Change(0, (ref vertex) => vertex.Position *= plan.Size);
        return whole;
    }

    /// <summary>Removes vertices deep inside other parts, such as skin under clothes and the skull under hair.</summary>
    static void Hide(Sketch sketch, float depth, List<ClayPart> others)
    {
        var isHidden = new bool[sketch.Vertices.Count];
        Parallel.For(0, isHidden.Length, i =>
        {
            var place = sketch.Vertices[i].Position;
            foreach (var other in others)
                isHidden[i] = isHidden[i] || other.AtLeast(place) == 0 && other.Distance(place) < -depth;
        });
        sketch.Keep((a, b, c) => !(isHidden[a] && isHidden[b] && isHidden[c]));
    }

    static void Hang(ref SketchVertex vertex, Skirt skirt)
    {
        if ((vertex.Bones & 255) != skirt.Bone || vertex.Position.Y > skirt.Top)
            return;
        var low = Noise.Step(skirt.Top, skirt.Bottom, vertex.Position.Y) * 0.66f;
        var left = Noise.Step(-0.1f, 0.1f, vertex.Position.X);
        // Each vertex of a skirt follows only the nearer shin, and vertices in the middle follow neither.
        var shin = Noise.Step(skirt.Bottom - 0.1f, 0.1f, vertex.Position.Y) * MathF.Abs(2 * left - 1) * 0.8f;
        var isLeft = left > 0.5f;
        var shares = new Vector3(1 - low, low * left, low * (1 - left)) * new Vector3(1 - shin, isLeft ? 1 - shin : 1, isLeft ? 1 : 1 - shin);
        vertex.Bones = (uint)(skirt.Bone | skirt.Left << 8 | skirt.Right << 16 | (isLeft ? skirt.LeftShin : skirt.RightShin) << 24);
        vertex.Shares = new(shares, 1 - shares.X - shares.Y - shares.Z);
    }
}
