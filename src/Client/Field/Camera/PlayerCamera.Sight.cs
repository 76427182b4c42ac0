// Walls and ground do not come between the player and its camera. Before the ground it comes nearer at once; all else may stand between for a moment,
// since things open where they hide the player, and changes the distance softly.
public partial class PlayerCamera
{
    const float wallGap = 0.25f, lensRadius = 0.15f;
    const int feelers = 9, widestPost = 5;
    const float feelerGap = 0.3f, feelerReach = feelerGap * (feelers / 2 + 1);
    const float glideSpeed = 12;

    /// <summary>So near a camera sees too little. It rather looks through what stands there, if that is thin and far enough from it.</summary>
    const float tooNear = 3, thickest = 2.8f;
    const float bodyMiddle = 1.1f;
    const float closeDistance = 2.5f, liftShare = 2;

    static readonly int wallMask = Layers.Mask("Ground", "MoveFloor");

    float _glide;

    /// <summary>How far the camera really is from what it looks at.</summary>
    public float SeenDistance { get; private set; }

    void StayInSight(bool isAtOnce)
    {
        var camera = Camera.Main!.Transform;
        var way = camera.Position - camLookAt;
        var (length, direction) = (way.Length(), way.Normalised());
        var (hidden, wanted) = isViewerCameraMode ? (length, length) : FreeWay(camera, direction, length);
        SeenDistance = isAtOnce ? wanted : Math.Min(Glide(SeenDistance, wanted, (float)Clock.Delta), hidden);
        if (isAtOnce || SeenDistance == hidden)
            _glide = 0;
        camera.Position = camLookAt + direction * SeenDistance;
        if (SeenDistance < closeDistance && !isViewerCameraMode)
            LookFromAbove(camera);
        // What no body meets, such as roofs and treetops, gives way.
        Camera.Main.Sight = isViewerCameraMode ? null : target.Position + new Vector3(0, bodyMiddle, 0);
        Get<PlayerController>()?.SeenFrom(Vector3.Distance(camera.Position, camLookAt));
    }

    // Starts and ends without a jerk and does not swing.
    float Glide(float from, float to, float frameTime)
    {
        var (way, decay) = (from - to, MathF.Exp(-glideSpeed * frameTime));
        var push = (_glide + glideSpeed * way) * frameTime;
        _glide = (_glide - glideSpeed * push) * decay;
        return to + (way + push) * decay;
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

    /// <summary>From where on the ground would hide the player, and how far away the camera should be. What stands beside its way counts
    /// the more the closer it is, so that the camera has come nearer before it must.</summary>
    (float hidden, float wanted) FreeWay(Transform camera, Vector3 direction, float length)
    {
        Span<float> ways = stackalloc float[feelers];
        var hidden = length;
        for (var i = 0; i < feelers; i++)
        {
            ways[i] = Reach(camLookAt + camera.Right * Offset(i) - camera.Up * lensRadius, direction, length, out var isGround);
            if (isGround && i == feelers / 2)
                hidden = ways[i];
        }
        LookPastPosts(ways);
        var wanted = length;
        for (var i = 0; i < feelers; i++)
        {
            if (ways[i] < length)
                wanted = Math.Min(wanted, ways[i] + (length - ways[i]) * MathF.Abs(Offset(i)) / feelerReach);
        }
        return (hidden, wanted);
    }

    static float Reach(Vector3 from, Vector3 direction, float length, out bool isGround)
    {
        isGround = false;
        if (Physics.Ray(from, direction, length + wallGap, wallMask) is not { } wall)
            return length;
        isGround = wall.Collider is GroundCollider;
        if (!isGround && wall.Distance < tooNear && BackOf(from, direction, wall.Distance) is { } back && back < length - tooNear)
            return back + Reach(from + direction * back, direction, length - back, out isGround);
        return Math.Max(wall.Distance - wallGap, 0);
    }

    // Faces stop only what comes from their front, so that a ray which begins within something thick does not find its back.
    static float? BackOf(Vector3 from, Vector3 direction, float front) =>
        Physics.Ray(from + direction * (front + thickest), -direction, thickest, wallMask) is { } back ? front + thickest - back.Distance : null;

    static float Offset(int feeler) => (feeler - feelers / 2) * feelerGap;

    // Trunks and lamps that the way passes on both sides hide the player for a moment only.
    static void LookPastPosts(Span<float> ways)
    {
        for (var left = 0; left < feelers; left++)
        {
            for (var right = left + 2; right <= Math.Min(left + widestPost, feelers - 1); right++)
            {
                foreach (ref var between in ways[(left + 1)..right])
                    between = Math.Max(between, Math.Min(ways[left], ways[right]));
            }
        }
    }
}
