using Engine;

namespace ContentTool.Bundles;

/// <summary>
/// Reduces the map behind the title screen to the parts that its camera can see, in the detail visible from there. So the title screen does
/// not have to wait until a whole town is loaded.
/// </summary>
static class Backdrop
{
    /// <summary>
    /// Aspect ratio of the widest screens, and field of view in degrees. The view is some degrees wider than the camera's, because the
    /// camera sways.
    /// </summary>
    const float Aspect = 32 / 9f, FieldOfView = 50;

    /// <summary>Distance in metres behind the camera up to which objects are kept, because their shadows can still be visible.</summary>
    const float Behind = 15;

    public static byte[] Reduce(byte[] file)
    {
        using var source = new BinaryReader(new MemoryStream(file));
        using var reduced = new MemoryStream();
        using (var target = new BinaryWriter(reduced))
            Reduce(MapScene.Read(source)).Write(target);
        return reduced.ToArray();
    }

    static MapScene Reduce(MapScene map)
    {
        var view = View();
        var things = Array.FindAll(map.Things, thing => Ball(thing) is var (middle, radius) && view.Touches(middle, radius));
        var patches = Array.FindAll(map.Patches, patch => Array.Exists(patch.Places, place => view.Touches(place.Position, 1)));
        var meshes = new List<Mesh>();
        var numbers = new Dictionary<int, int>();
        foreach (var alike in things.GroupBy(thing => thing.Mesh))
            Add(alike.Key, alike.Min(Distance));
        foreach (var patch in patches)
            Add(patch.Mesh, 0);

        // Leaves out the walkable ground, because no character walks there.
        return new(new() { Name = map.Name, Heights = new(Vector2.Zero, 1, 2, new float[4]) })
        {
            Time = map.Time,
            Fog = map.Fog,
            Meshes = [.. meshes],
            Things = Array.ConvertAll(things, thing => thing with { Mesh = numbers[thing.Mesh] }),
            Patches = Array.ConvertAll(patches, patch => patch with { Mesh = numbers[patch.Mesh] }),
            Lamps = map.Lamps,
        };

        void Add(int number, float distance)
        {
            if (!numbers.TryAdd(number, meshes.Count))
                return;
            var mesh = map.Meshes[number];
            meshes.Add(mesh.LevelAt(distance).Level is > 0 and var finest ? From(mesh, finest) : mesh);
        }

        // Distance to an object, computed in the same way as the renderer does to choose the level of detail.
        float Distance(MapThing thing)
        {
            var (middle, radius) = Ball(thing);
            return MathF.Max(0, Vector3.Distance(middle, TitleSky.CameraPlace) - radius) / MathF.Max(1, thing.Scale);
        }

        (Vector3 Middle, float Radius) Ball(MapThing thing)
        {
            var mesh = map.Meshes[thing.Mesh];
            return (thing.Position + Vector3.Transform(mesh.Center * thing.Scale, Angles.Yaw(thing.Yaw)), mesh.Radius * thing.Scale);
        }
    }

    static Frustum View()
    {
        var eye = new SceneObject("eye").Transform;
        eye.LocalAngles = TitleSky.CameraAngles;
        eye.Position = TitleSky.CameraPlace - eye.Forward * Behind;
        var camera = eye.Object.Add<Camera>();
        return new(camera.View * Projections.Perspective(FieldOfView, Aspect, camera.Near, camera.Far + Behind));
    }

    /// <summary>Returns the mesh without its finest levels of detail, which the title screen's camera is too far away to show.</summary>
    static Mesh From(Mesh mesh, int finest)
    {
        var levels = mesh.Levels[finest..].ToArray();
        var indices = new List<int>();
        for (var i = 0; i < levels.Length; i++)
        {
            var (first, count, distance) = levels[i];
            levels[i] = new(indices.Count, count, distance);
            indices.AddRange(mesh.Indices.AsSpan(first, count));
        }
        int[] used = [.. indices.Distinct().Order()];
        var numbers = used.Index().ToDictionary(corner => corner.Item, corner => corner.Index);
        return new(mesh.Name, Array.ConvertAll(used, corner => mesh.Vertices[corner]), [.. indices.Select(corner => numbers[corner])], levels);
    }
}
