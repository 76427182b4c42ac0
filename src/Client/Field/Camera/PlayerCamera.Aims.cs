// Automatic turns of the camera: behind the player, to the face of somebody who talks to the player, and towards the player's target.
// Any turn by the player ends them.
public partial class PlayerCamera
{
    const float BehindSpeed = 8, ArrivedBehind = 1;
    const float ArrivedAtSkill = 0.983f;

    /// <summary>
    /// Angle in degrees at which the camera looks past the player's shoulder, so that the player's back does not hide the speaker's face.
    /// </summary>
    const float BesideShoulder = 35;

    /// <summary>Maximum speed of the turn to a speaker's face, in degrees per second.</summary>
    const float FastestToFace = 240;

    /// <summary>
    /// The camera turns round for a target between itself and the player. Largest cosine of the angle between the camera's direction and
    /// the target's at which this applies; height on the screen, as a fraction, above which the target is visible anyway.
    /// </summary>
    const float IsBehind = -0.4f, LowestInSight = 0.12f;

    /// <summary>Minimum and maximum speed of the turn towards a skill's target, in degrees per second.</summary>
    const float LeastSkillTurn = 30, MostSkillTurn = 130;

    const float SkillTurnsASecond = 12, BesideDistance = 2.5f;

    /// <summary>
    /// Values for following a character that auto-play moves: smoothness of the turn; maximum speed in degrees per second; seconds for
    /// which the camera stays as the player has turned it.
    /// </summary>
    const float Softly = 1.2f, FastestAfterGuide = 60, LookAround = 4;

    /// <summary>Metres between the character and the camera's target point from which on the character counts as walking.</summary>
    const float IsWalking = 0.25f;

    /// <summary>
    /// Values for turning to an enemy that is faded out because it stands before the camera: seconds until the turn begins; degrees per
    /// second; degrees from the centre of the view within which an enemy is clearly visible; maximum distance of the enemy in metres.
    /// </summary>
    const float LongUnseen = 0.6f, RoundToFoe = 110, SeesFoe = 55, Fight = 10;

    /// <summary>
    /// Rate per second at which an automatic turn reaches its full speed. It starts gently, so that the picture does not jerk.
    /// </summary>
    const float EasesASecond = 10;

    double turnedAt = double.NegativeInfinity;
    float ownTurn;
    Vector3 targetForward;
    bool movePlayerForward, isFacing;

    double foeSeenAt;
    bool goesRound;

    bool inSkillMode, turnsRound;
    Vector3 skillModeTargetPos, skillModeSourcePos;
    float skillModeMaxVelocity = 10;

    /// <summary>Turns the camera until it is behind the player.</summary>
    public void MoveForward()
    {
        movePlayerForward = true;
        isFacing = false;
        inSkillMode = false;
        targetForward = target.Forward;
        TargetCameraWork.TargetInit();
    }

    /// <summary>Turns the camera to the face of somebody who looks at the player, but no farther than needed.</summary>
    public void Face(Vector3 partner)
    {
        var way = partner - target.Position;
        if (isFixedCameraMode || !Camera.Main.Exists() || Flat(way) == Vector3.Zero)
            return;
        var missing = Angles.Difference(Yaw(Camera.Main.Transform.Forward), Yaw(way));
        if (MathF.Abs(missing) <= BesideShoulder)
            return;
        var yaw = float.DegreesToRadians(Yaw(way) - MathF.CopySign(BesideShoulder, missing));
        movePlayerForward = true;
        isFacing = true;
        inSkillMode = false;
        targetForward = new(MathF.Sin(yaw), 0, MathF.Cos(yaw));
    }

    /// <summary>Turns the camera until the target is seen behind the attacker. The farther apart they are, the faster it turns.</summary>
    public void setSkillMode(Vector3 target, Vector3 source, float vel = 10)
    {
        turnsRound &= inSkillMode;
        if (Flat(target - source) != Vector3.Zero)
        {
            skillModeTargetPos = target;
            skillModeSourcePos = source;
            skillModeMaxVelocity = vel;
            inSkillMode = true;
        }
    }

    // Returns the degrees by which the camera turns automatically in this frame.
    float TurnByItself(Transform camera, float frameTime)
    {
        if (movePlayerForward)
        {
            ownTurn = 0;
            var missing = Angles.Difference(Yaw(camera.Forward), Yaw(targetForward));
            movePlayerForward = Flat(targetForward) != Vector3.Zero && MathF.Abs(missing) >= ArrivedBehind;
            if (!movePlayerForward)
                return 0;
            var step = missing * Math.Min(BehindSpeed * frameTime, 1);
            var most = isFacing ? FastestToFace * frameTime : float.PositiveInfinity;
            return Math.Clamp(step, -most, most);
        }
        var wanted = IsFoeUnseen(camera, out var way) ? MathF.CopySign(RoundToFoe, way) : inSkillMode ? TurnToSkill(camera) : TurnAfterGuide(camera);
        ownTurn += (wanted - ownTurn) * Math.Min(EasesASecond * frameTime, 1);
        return ownTurn * frameTime;
    }

    // Whether the camera has to turn to an enemy between itself and the player, because characters there are faded out and the player would
    // not see the enemy.
    bool IsFoeUnseen(Transform camera, out float way)
    {
        way = 0;
        var foe = Clock.Now > turnedAt + LookAround && (PlayerController.isAutoPlaying || TargetCameraWork.isEnabled)
            ? Get<PlayerController>()?.foes.Next(Fight) : null;
        if (foe is not null && IsLeft(foe.Transform.Position))
            foe = null;
        if (foe is not null)
            way = Angles.Difference(Yaw(camera.Forward), Yaw(foe.Transform.Position - target.Position));
        if (foe is not { isTransparent: true } || MathF.Abs(way) < 90)
            foeSeenAt = Clock.Now;
        goesRound = foe is not null && (goesRound ? MathF.Abs(way) > SeesFoe : Clock.Now > foeSeenAt + LongUnseen);
        return goesRound;
    }

    // Speed in degrees per second at which the camera turns after a character that auto-play moves. The camera shows where the character
    // goes, but the player may still look around.
    float TurnAfterGuide(Transform camera)
    {
        var isLed = PlayerController.isAutoPlaying && Clock.Now > turnedAt + LookAround && ((Goal - camLookAt) with { Y = 0 }).Length() > IsWalking;
        if (!isLed || Get<PlayerController>() is not { } own || own.foes.AreNear)
            return 0;
        var missing = Angles.Difference(Yaw(camera.Forward), Yaw(target.Forward));
        var step = MathF.CopySign(Math.Max(MathF.Abs(missing) - BesideShoulder, 0), missing) * Softly;
        return Math.Clamp(step, -FastestAfterGuide, FastestAfterGuide);
    }

    // Speed of the turn towards the target of a skill, in degrees per second.
    float TurnToSkill(Transform camera)
    {
        var wanted = Flat(skillModeTargetPos - skillModeSourcePos);
        var seen = Flat(target.Position - camLookAt + camera.Forward * distance);
        var likeness = Vector3.Dot(wanted, seen);
        // Once the camera has begun to turn round, it goes on until the target is clearly visible.
        turnsRound = likeness <= IsBehind && (turnsRound || !IsInSight(skillModeTargetPos));
        inSkillMode = likeness <= ArrivedAtSkill && (likeness > IsBehind || turnsRound) && !IsLeft(skillModeTargetPos);
        if (!inSkillMode)
            return 0;
        var way = ((skillModeTargetPos - skillModeSourcePos) with { Y = 0 }).Length();
        // Does not turn to a target right beside the player, because it is visible anyway and will soon be on the player's other side.
        if (way < BesideDistance)
            return 0;
        var missing = (1 - (likeness + 1) / 2) * 180;
        var speed = Math.Clamp(missing * way / skillModeMaxVelocity * SkillTurnsASecond, LeastSkillTurn, MostSkillTurn);
        return wanted.X * seen.Z - wanted.Z * seen.X < 0 ? -speed : speed;
    }

    // Whether the player is steering away from a position. If the camera turned there, the character would run in a circle, back to the enemy
    // from which it flees.
    bool IsLeft(Vector3 place) => Get<PlayerController>() is { } own && Vector3.Dot(own.GetInputDirection(), place - target.Position) < 0;

    static bool IsInSight(Vector3 place)
    {
        var seen = Camera.Main!.WorldToScreen(place);
        var screen = Screen.Main;
        return seen.Z > 0 && seen.X >= 0 && seen.X <= screen.Width && seen.Y >= LowestInSight * screen.Height;
    }

    static Vector3 Flat(Vector3 direction) => (direction with { Y = 0 }).Normalised();

    static float Yaw(Vector3 direction) => float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z));
}
