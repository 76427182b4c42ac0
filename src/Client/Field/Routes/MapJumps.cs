/// <summary>Positions on a map at which characters can jump over an obstacle, or down from it.</summary>
public static class MapJumps
{
    /// <summary>
    /// Type of marker for the start of a jump, and name of the markers for jumps that lead only down. The marker's size holds the width of
    /// the jump, and the height and distance of its end.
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
