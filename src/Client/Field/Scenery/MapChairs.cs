/// <summary>Seats on a map: benches, and all other models on which characters can sit.</summary>
public static class MapChairs
{
    /// <summary>Type of marker for a seat on a map; tag by which gestures find seats; tag of seats within a model.</summary>
    const string Kind = "chair", Tag = "Chair", SeatTag = "Seat";
    const float Depth = 0.4f;

    static readonly Vector3 Cushion = new(0.4f, 0.04f, 0.4f);

    public static void Create(SceneObject root, MapGround ground)
    {
        foreach (var place in ground.Find(Kind))
            Add(root, place.Position, place.Yaw);
    }

    /// <summary>Adds seats to a model that has positions for them.</summary>
    public static void AddSeats(SceneObject model)
    {
        foreach (var seat in model.Children.Where(part => part.Tag == SeatTag).ToArray())
        {
            Add(model, seat.Transform.LocalPosition, seat.Transform.LocalAngles.Y);
            // The seat needs a collider that carries a sitting character, like the benches of a map.
            seat.Tag = "";
            seat.Layer = MorvikLayerMask.inst.GROUND;
            seat.Add(new BoxCollider { Size = Cushion, Center = new(0, -Cushion.Y / 2, 0) });
        }
    }

    static void Add(SceneObject root, Vector3 place, float yaw)
    {
        // Places the seat relative to the model or map to which it belongs.
        var chair = new SceneObject(Kind, root) { Tag = Tag };
        chair.Transform.Place(default, Angles.Yaw(yaw), new(1, 1, Depth));
        chair.Transform.LocalPosition = place - ObjectManager.GetSitdownChairPosition(default, chair.Transform.LocalRotation, Depth);
    }
}
