/// <summary>Moving floors that carry characters from one position to another. They move in the same cycle for all players.</summary>
public static class MapFloors
{
    /// <summary>
    /// Type of marker for a stop of a moving floor. The marker's size stores when the floor passes, in seconds from the beginning of its
    /// cycle.
    /// </summary>
    const string Kind = "floor";

    const int SamplesPerSecond = 10;

    /// <summary>
    /// Seconds in an hour. The clock for animations has only minutes and seconds, so the length of a cycle must divide an hour evenly.
    /// </summary>
    const float Hour = 3600;

    public static void Create(SceneObject root, MapScene map)
    {
        List<Animator> floors = [.. map.Ground.Find(Kind).GroupBy(place => place.Name).Select(stops => CreateFloor(root, map, [.. stops]))];
        if (floors.Count > 0)
            root.Add(new SyncTimeAnimation { _timeSec = Hour, _animations = floors });
    }

    static Animator CreateFloor(SceneObject root, MapScene map, MapPlace[] stops)
    {
        var name = stops[0].Name;
        var mesh = Array.Find(map.Meshes, mesh => mesh.Name == name) ?? throw new InvalidDataException($"Map '{map.Name}' moves '{name}', but has no such mesh.");
        var way = new SceneObject($"way of {name}", root);
        way.Transform.LocalPosition = stops[0].Position;
        var floor = new SceneObject(name, way) { Layer = MorvikLayerMask.inst.MOVE_FLOOR };
        floor.Transform.LocalRotation = Angles.Yaw(stops[0].Yaw);
        floor.Add(new MeshRenderer { Mesh = mesh, SharedMaterial = new("Solid") });
        floor.Add<MeshCollider>().Set(Array.ConvertAll(mesh.Vertices, vertex => vertex.Position), [.. mesh.Indices]);

        var animator = way.Add<Animator>();
        animator.Add(Round(name, stops));
        animator.Play(name);
        return animator;
    }

    // The moving floor starts and stops gently, so that characters are not thrown off.
    static MotionClip Round(string name, MapPlace[] stops)
    {
        var length = stops[^1].Size.X;
        var moves = new Vector3[(int)(length * SamplesPerSecond) + 1];
        for (var i = 0; i < moves.Length; i++)
        {
            var time = length * i / (moves.Length - 1);
            var next = Math.Clamp(Array.FindIndex(stops, stop => stop.Size.X > time), 1, stops.Length - 1);
            if (time >= length)
                next = stops.Length - 1;
            var from = stops[next - 1];
            var to = stops[next];
            var part = Curve.Smooth.At((time - from.Size.X) / (to.Size.X - from.Size.X));
            moves[i] = Vector3.Lerp(from.Position, to.Position, part) - stops[0].Position;
        }
        return new(name, length, WrapMode.Loop, new MotionTrack(name) { Moves = moves });
    }
}
