/// <summary>Where a map lets one jump over something, or down from it.</summary>
public static class MapJumps
{
    /// <summary>The kind of place at which a jump begins. The size says how wide it is, how high and how far away it ends.</summary>
    const string Kind = "jump", OneWay = "down";

    public static void Create(SceneObject root, MapGround ground)
    {
        foreach (var place in ground.Find(Kind))
        {
            var jump = new SceneObject("jump", root);
            jump.Transform.LocalPosition = place.Position;
            jump.Transform.LocalRotation = Angles.Yaw(place.Yaw);
            jump.Add(new NavMeshLink { endPoint = place.Size with { X = 0 }, width = place.Size.X, bidirectional = place.Name != OneWay });
            jump.Add<NavMeshJumpArea>();
        }
    }
}
