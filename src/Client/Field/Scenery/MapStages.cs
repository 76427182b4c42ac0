/// <summary>Animated scenes that a map refers to by name. They are created from templates.</summary>
public static class MapStages
{
    const string Kind = "scene";

    public static void Create(SceneObject root, MapGround ground)
    {
        foreach (var place in ground.Find(Kind))
        {
            if (Templates.Create(place.Name, root) is { } stage)
            {
                stage.Transform.LocalPosition = place.Position;
                stage.Transform.LocalRotation = Angles.Yaw(place.Yaw);
            }
        }
    }
}
