// Walls and ground do not come between the player and its camera. It comes nearer at once; whatever else changes its distance does so softly.
public partial class PlayerCamera
{
    const float wallGap = 0.25f, lensRadius = 0.15f, postRadius = 0.6f;
    const float softness = 0.12f;
    const float closeDistance = 2.5f, liftShare = 2;

    static readonly int wallMask = Layers.Mask("Ground", "MoveFloor");

    /// <summary>How far the camera really is from what it looks at.</summary>
    public float SeenDistance { get; private set; }

    void StayInSight(bool isAtOnce)
    {
        var camera = Camera.Main!.Transform;
        var way = camera.Position - camLookAt;
        var (length, direction) = (way.Length(), way.Normalised());
        var free = isViewerCameraMode ? length : Math.Min(length, FreeWay(camera, direction, length));
        var soft = SeenDistance + (free - SeenDistance) * (1 - MathF.Exp(-(float)Clock.Delta / softness));
        isAtOnce |= free < length && free < SeenDistance || MathF.Abs(free - soft) < 0.01f;
        SeenDistance = isAtOnce ? free : soft;
        camera.Position = camLookAt + direction * SeenDistance;
        if (SeenDistance < closeDistance && !isViewerCameraMode)
            LookFromAbove(camera);
        Get<PlayerController>()?.SeenFrom(Vector3.Distance(camera.Position, camLookAt));
    }

    // With its back to a wall the player is seen from above, and not from within its head.
    void LookFromAbove(Transform camera)
    {
        if (!isUpdatedPrevEffect)
            (savedPosition, savedRotation, isUpdatedPrevEffect) = (camera.Position, camera.Rotation, true);
        var lift = (closeDistance - SeenDistance) * liftShare;
        if (Physics.Ray(camera.Position, Vector3.UnitY, lift + wallGap, wallMask) is { } ceiling)
            lift = Math.Max(ceiling.Distance - wallGap, 0);
        camera.Position += new Vector3(0, lift, 0);
        var way = camLookAt - camera.Position;
        var pitch = float.RadiansToDegrees(MathF.Atan2(-way.Y, new Vector2(way.X, way.Z).Length()));
        camera.Rotation = Angles.ToRotation(new(pitch, camera.WorldAngles.Y, 0));
    }

    // Posts and trunks, which can be looked past on both sides, do not count.
    float FreeWay(Transform camera, Vector3 direction, float length)
    {
        var (right, down) = (camera.Right, -camera.Up * lensRadius);
        var middle = Math.Min(Math.Min(Reach(right * -lensRadius), Reach(right * lensRadius)), Reach(down));
        return middle >= length ? length : Math.Max(middle, Math.Min(Reach(down - right * postRadius), Reach(down + right * postRadius)));

        float Reach(Vector3 beside) => Physics.Ray(camLookAt + beside, direction, length + wallGap, wallMask) is { } wall
            ? Math.Max(wall.Distance - wallGap, 0)
            : float.MaxValue;
    }
}
