public sealed class MoveFloorEnable(Transform transform) : MoveFloor
{
    const float groundNearThreshold = 0.2f;

    static readonly int FloorMask = Layers.Mask("MoveFloor");

    SceneObject? _floorLocator;
    SceneObject? floor;
    Vector3 moveFloorPos;
    float moveFloorAngleY;

    public override bool onMoveFloor => floor.Exists();
    public override Vector3 moveDelta => onMoveFloor ? floorLocator.Transform.Position - moveFloorPos : default;

    // An object that moves with the floor and marks the position that a standing character would have.
    SceneObject floorLocator => _floorLocator.Exists() ? _floorLocator : _floorLocator = new("FloorLocator", transform.Object);

    public override void Update()
    {
        var wasOnFloor = onMoveFloor;
        var anchor = floorLocator.Transform;
        // Searches for the floor at the position to which it has carried the character since the last frame. Otherwise a character at the
        // floor's edge might not be found on it.
        var place = wasOnFloor ? anchor.Position : transform.Position;
        floor = Physics.Ray(place + new Vector3(0, groundNearThreshold, 0), -Vector3.UnitY, 2 * groundNearThreshold, FloorMask)?.Collider.Object;
        if (!floor.Exists())
        {
            if (!wasOnFloor)
                return;
            floorLocator.SetParent(transform.Object);
            anchor.Place(Vector3.Zero, Quaternion.Identity, anchor.LocalScale);
        }
        else if (floorLocator.Parent != floor)
        {
            floorLocator.SetParent(floor);
            anchor.Rotation = transform.Rotation;
            ResetPosition();
        }
        else
        {
            transform.Position = anchor.Position;
            transform.WorldAngles += new Vector3(0, anchor.WorldAngles.Y - moveFloorAngleY, 0);
        }
    }

    public override void LateUpdate()
    {
        if (onMoveFloor)
            ResetPosition();
    }

    public override void ResetPosition()
    {
        var anchor = floorLocator.Transform;
        anchor.Position = transform.Position;
        moveFloorPos = transform.Position;
        moveFloorAngleY = anchor.WorldAngles.Y;
    }

    public override void OnDestroy()
    {
        if (_floorLocator.Exists())
            _floorLocator.Destroy();
    }
}
