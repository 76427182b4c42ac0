// Keeps the player visible. If a wall is in the way, the camera smoothly moves nearer, but not too near. Objects that still hide the player
// fade, and rock sinks into the ground.
public partial class PlayerCamera
{
    const float WallGap = 0.25f, LensRadius = 0.15f;
    const int Feelers = 9, WidestPost = 5;
    const float FeelerGap = 0.3f, FeelerReach = FeelerGap * (Feelers / 2 + 1);
    const float GlideSpeed = 12;

    /// <summary>
    /// Distance to the player in metres below which the camera would see too little; maximum thickness in metres of obstacles through which
    /// the camera looks instead of moving nearer.
    /// </summary>
    const float TooNear = 5, Thickest = 2.8f;
    const float BodyMiddle = 1.1f;

    /// <summary>
    /// Ground counts as a wall if the vertical part of its surface normal is smaller than this, because it is then very steep.
    /// </summary>
    const float Steepest = 0.7f;

    static readonly int WallMask = Layers.Mask("Ground", "MoveFloor");

    /// <summary>
    /// Metres behind a hit at which a ray continues. Cloth has no thickness, and would otherwise stop the ray again and again.
    /// </summary>
    const float Skin = 0.02f;

    /// <summary>
    /// Rock in front of the camera sinks into the ground: seconds that this takes, and seconds for which the rock stays down.
    /// </summary>
    const float Sinking = 0.3f, StaysOpen = 0.6f;

    /// <summary>Distance in metres beside and behind the camera within which rock sinks into the ground.</summary>
    const float AroundLens = 1.2f;

    /// <summary>
    /// Rock beside the camera sinks into the ground only within these limits: distance from the centre of the picture, as a fraction of the
    /// distance to its edge; distance from the camera, as a fraction of the distance to the player.
    /// </summary>
    const float WidestWall = 0.4f, BesideLens = 0.65f;

    double openUntil = double.NegativeInfinity;
    float glide;

    /// <summary>Distance between the camera and the point that it looks at, after walls have brought the camera nearer.</summary>
    public float SeenDistance { get; private set; }

    void StayInSight(bool isAtOnce)
    {
        var camera = Camera.Main!.Transform;
        var way = camera.Position - camLookAt;
        var length = way.Length();
        var direction = way.Normalised();
        var (hidden, wanted) = isViewerCameraMode ? (length, length) : FreeWay(camera, direction, length);
        SeenDistance = isAtOnce ? wanted : Math.Min(Glide(SeenDistance, wanted, (float)Clock.Delta), hidden);
        if (isAtOnce || SeenDistance == hidden)
            glide = 0;
        camera.Position = camLookAt + direction * SeenDistance;
        Camera.Main.Sight = isViewerCameraMode ? null : target.Position + new Vector3(0, BodyMiddle, 0);
        Camera.Main.Foe = TargetCameraWork.target is { } foe && foe.Exists() ? foe.GetCenter() : null;
        Open(Camera.Main, isAtOnce);
        Get<PlayerController>()?.SeenFrom(Vector3.Distance(camera.Position, camLookAt));
    }

    // Changes a distance smoothly towards another one, without jerking or overshooting.
    float Glide(float from, float to, float frameTime)
    {
        var way = from - to;
        var decay = MathF.Exp(-GlideSpeed * frameTime);
        var push = (glide + GlideSpeed * way) * frameTime;
        glide = (glide - GlideSpeed * push) * decay;
        return to + (way + push) * decay;
    }

    /// <summary>
    /// Distance at which the ground would hide the player, and distance that the camera should have. Obstacles beside the line of sight
    /// count more the closer they are to it, so that the camera moves nearer in good time.
    /// </summary>
    (float hidden, float wanted) FreeWay(Transform camera, Vector3 direction, float length)
    {
        Span<float> ways = stackalloc float[Feelers];
        for (var i = 0; i < Feelers; i++)
            ways[i] = Reach(camLookAt + camera.Right * Offset(i) - camera.Up * LensRadius, direction, length);
        LookPastPosts(ways);
        var wanted = length;
        for (var i = 0; i < Feelers; i++)
        {
            if (ways[i] < length)
                wanted = Math.Min(wanted, ways[i] + (length - ways[i]) * MathF.Abs(Offset(i)) / FeelerReach);
        }
        var hidden = WayToGround(camLookAt - camera.Up * LensRadius, direction, length);
        return (hidden, Math.Min(Math.Max(wanted, TooNear), hidden));
    }

    // Lets rock around the camera sink. From inside rock the camera would see through it and below the ground; from right beside rock it
    // would see little else.
    void Open(Camera camera, bool isAtOnce)
    {
        if (!isViewerCameraMode && (IsBehindRock(camera.Transform) || IsBesideRock(camera)))
            openUntil = Clock.Now + StaysOpen;
        var wanted = Clock.Now < openUntil ? 1 : 0;
        var step = isAtOnce ? 1 : (float)Clock.Delta / Sinking;
        camera.Opening += Math.Clamp(wanted - camera.Opening, -step, step);
    }

    // The rays start at the player, because rock stops only rays that come from outside.
    bool IsBehindRock(Transform camera)
    {
        foreach (var side in (ReadOnlySpan<float>)[-AroundLens, 0, AroundLens])
        {
            var way = camera.Position + camera.Right * side - camera.Forward * AroundLens - camLookAt;
            var length = way.Length();
            var direction = way.Normalised();
            for (var gone = 0f; gone < length && Physics.Ray(camLookAt + direction * gone, direction, length - gone, WallMask) is { } met;)
            {
                if (met.Collider is GroundCollider && met.Normal.Y <= Steepest)
                    return true;
                gone += met.Distance + 0.1f;
            }
        }
        return false;
    }

    bool IsBesideRock(Camera camera)
    {
        var at = camera.Transform;
        var aside = at.Right * (WidestWall * Projections.Slope(camera.FieldOfView) * camera.PixelSize.X / camera.PixelSize.Y);
        return IsRock(at.Forward - aside) || IsRock(at.Forward + aside);

        bool IsRock(Vector3 way) => Physics.Ray(at.Position, way.Normalised(), SeenDistance * BesideLens, WallMask) is
            { Collider: GroundCollider, Normal.Y: <= Steepest };
    }

    // Distance to the ground along a ray, ignoring walls and objects.
    static float WayToGround(Vector3 from, Vector3 direction, float length)
    {
        for (var way = 0f; Physics.Ray(from + direction * way, direction, length + WallGap - way, WallMask) is { } met;)
        {
            way += met.Distance + Skin;
            if (met.Collider is GroundCollider && met.Normal.Y > Steepest)
                return Math.Max(way - WallGap, 0);
        }
        return length;
    }

    static float Reach(Vector3 from, Vector3 direction, float length)
    {
        if (Physics.Ray(from, direction, length + WallGap, WallMask) is not { } wall)
            return length;
        if (wall.Collider is not GroundCollider && wall.Distance < TooNear && BackOf(from, direction, wall.Distance) + Skin is { } behind && behind < length - TooNear)
            return behind + Reach(from + direction * behind, direction, length - behind);
        return Math.Max(wall.Distance - WallGap, 0);
    }

    // Finds the back of a thick obstacle with a ray from behind, because surfaces stop only rays that meet their front.
    static float? BackOf(Vector3 from, Vector3 direction, float front) =>
        Physics.Ray(from + direction * (front + Thickest), -direction, Thickest + Skin, WallMask) is { } back ? front + Thickest - back.Distance : null;

    static float Offset(int feeler) => (feeler - Feelers / 2) * FeelerGap;

    // Ignores posts: tree trunks and lamps with free space on both sides hide the player only for a moment.
    static void LookPastPosts(Span<float> ways)
    {
        for (var left = 0; left < Feelers; left++)
        {
            for (var right = left + 2; right <= Math.Min(left + WidestPost, Feelers - 1); right++)
            {
                foreach (ref var between in ways[(left + 1)..right])
                    between = Math.Max(between, Math.Min(ways[left], ways[right]));
            }
        }
    }
}
