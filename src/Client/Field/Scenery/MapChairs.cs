/// <summary>Where one can sit on a map: on benches and whatever else has seats.</summary>
public static class MapChairs
{
    /// <summary>The kind of place on which somebody sits, and the tag by which gestures look for it.</summary>
    const string Kind = "chair", Tag = "Chair";
    const float Depth = 0.4f;

    public static void Create(SceneObject root, MapGround ground)
    {
        foreach (var place in ground.Find(Kind))
        {
            var chair = new SceneObject(Kind, root) { Tag = Tag };
            chair.Transform.Place(Vector3.Zero, Angles.Yaw(place.Yaw), new(1, 1, Depth));
            chair.Transform.LocalPosition = place.Position - ObjectManager.GetSitdownChairPosition(chair.Transform);
        }
    }
}
