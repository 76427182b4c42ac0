/// <summary>Where one can sit on a map: on benches and whatever else has seats.</summary>
public static class MapChairs
{
    /// <summary>The kind of place on which somebody sits, and the tag by which gestures look for it.</summary>
    const string Kind = "chair", Tag = "Chair", SeatTag = "Seat";
    const float Depth = 0.4f;

    static readonly Vector3 Cushion = new(0.4f, 0.04f, 0.4f);

    public static void Create(SceneObject root, MapGround ground)
    {
        foreach (var place in ground.Find(Kind))
            Add(root, place.Position, place.Yaw);
    }

    /// <summary>Lets people sit on a model that has places for it.</summary>
    public static void AddSeats(SceneObject model)
    {
        foreach (var seat in model.Children.Where(part => part.Tag == SeatTag).ToArray())
        {
            Add(model, seat.Transform.LocalPosition, seat.Transform.LocalAngles.Y);
            // A sitting character is held by the seat, as by the benches of a map.
            seat.Tag = "";
            seat.Layer = MorvikLayerMask.inst.GROUND;
            seat.Add(new BoxCollider { Size = Cushion, Center = new(0, -Cushion.Y / 2, 0) });
        }
    }

    static void Add(SceneObject root, Vector3 place, float yaw)
    {
        // Seen from the thing on which it is, wherever that stands.
        var chair = new SceneObject(Kind, root) { Tag = Tag };
        chair.Transform.Place(default, Angles.Yaw(yaw), new(1, 1, Depth));
        chair.Transform.LocalPosition = place - ObjectManager.GetSitdownChairPosition(default, chair.Transform.LocalRotation, Depth);
    }
}
