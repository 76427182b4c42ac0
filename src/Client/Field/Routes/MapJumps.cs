/// <summary>Places of a map at which characters can jump over an obstacle, or down from it.</summary>
public static class MapJumps
{
    /// <summary>
    /// Kind of place at which a jump begins, and the name of those that lead only down. The place's size gives the width of the jump, and
    /// the height and distance of its end.
    /// </summary>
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
