// Turns that the camera makes by itself: behind the player, to the face of the person who talks, and towards the monster that is fought.
// Any turn by the player ends them.
public partial class PlayerCamera
{
    const float BehindSpeed = 8, ArrivedBehind = 1;
    const float ArrivedAtSkill = 0.983f;

    /// <summary>Degrees between the way to a face and the view of it: over the player's shoulder, so that the player hides nobody.</summary>
    const float BesideShoulder = 35;

    /// <summary>Degrees a second.</summary>
    const float FastestToFace = 240;

    /// <summary>Somebody between the camera and the player is seen without a turn, if that high in the picture.
    /// The first number is the cosine of the angle.</summary>
    const float IsBehind = -0.4f, LowestInSight = 0.12f;

    /// <summary>Degrees a second.</summary>
    const float LeastSkillTurn = 30, MostSkillTurn = 130;

    const float SkillTurnsASecond = 12, BesideDistance = 2.5f;

    /// <summary>
    /// While the character is led: how softly the camera turns after it, in degrees a second, and for how many seconds it leaves a view
    /// that the player has chosen.
    /// </summary>
    const float Softly = 1.2f, FastestAfterGuide = 60, LookAround = 4;

    /// <summary>Somebody who walks is that far ahead of what the camera looks at.</summary>
    const float IsWalking = 0.25f;

    /// <summary>Seconds after which a foe who has faded is brought into view, degrees a second on the way, and degrees from the middle where he is; and how far a fight reaches.</summary>
    const float LongUnseen = 0.6f, RoundToFoe = 110, SeesFoe = 55, Fight = 10;

    /// <summary>Turns by itself begin and end within a part of a second, so that the picture does not jerk.</summary>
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

    /// <summary>Turns until it sees the player's back.</summary>
    public void MoveForward()
    {
        movePlayerForward = true;
        isFacing = false;
        inSkillMode = false;
        targetForward = target.Forward;
        TargetCameraWork.TargetInit();
    }

    /// <summary>Turns no farther than it takes to see the face of somebody who looks at the player.</summary>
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

    /// <summary>Turns until one place is seen behind the other; the farther apart they are, the faster.</summary>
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

    // Degrees in this frame.
    float TurnByItself(Transform camera)
    {
        if (movePlayerForward)
        {
            ownTurn = 0;
            var missing = Angles.Difference(Yaw(camera.Forward), Yaw(targetForward));
            movePlayerForward = Flat(targetForward) != Vector3.Zero && MathF.Abs(missing) >= ArrivedBehind;
            if (!movePlayerForward)
                return 0;
            var step = missing * Math.Min(BehindSpeed * (float)Clock.Delta, 1);
            var most = isFacing ? FastestToFace * (float)Clock.Delta : float.PositiveInfinity;
            return Math.Clamp(step, -most, most);
        }
        var wanted = IsFoeUnseen(camera, out var way) ? MathF.CopySign(RoundToFoe, way) : inSkillMode ? TurnToSkill(camera) : TurnAfterGuide(camera);
        ownTurn += (wanted - ownTurn) * Math.Min(EasesASecond * (float)Clock.Delta, 1);
        return ownTurn * (float)Clock.Delta;
    }

    // Whoever stands between the camera and the player fades, and would be fought unseen.
    bool IsFoeUnseen(Transform camera, out float way)
    {
        way = 0;
        var foe = Clock.Now > turnedAt + LookAround && (PlayerController.isAutoPlaying || TargetCameraWork.isEnabled)
            ? Get<PlayerController>()?.foes.Next(Fight) : null;
        if (foe is not null)
            way = Angles.Difference(Yaw(camera.Forward), Yaw(foe.Transform.Position - target.Position));
        if (foe is not { isTransparent: true } || MathF.Abs(way) < 90)
            foeSeenAt = Clock.Now;
        goesRound = foe is not null && (goesRound ? MathF.Abs(way) > SeesFoe : Clock.Now > foeSeenAt + LongUnseen);
        return goesRound;
    }

    // Degrees a second. A character that is led sees where it goes, but the player may still look around.
    float TurnAfterGuide(Transform camera)
    {
        var isLed = PlayerController.isAutoPlaying && Clock.Now > turnedAt + LookAround && ((Goal - camLookAt) with { Y = 0 }).Length() > IsWalking;
        if (!isLed || Get<PlayerController>() is not { } own || own.foes.AreNear)
            return 0;
        var missing = Angles.Difference(Yaw(camera.Forward), Yaw(target.Forward));
        var step = MathF.CopySign(Math.Max(MathF.Abs(missing) - BesideShoulder, 0), missing) * Softly;
        return Math.Clamp(step, -FastestAfterGuide, FastestAfterGuide);
    }

    // Degrees a second.
    float TurnToSkill(Transform camera)
    {
        var wanted = Flat(skillModeTargetPos - skillModeSourcePos);
        var seen = Flat(target.Position - camLookAt + camera.Forward * distance);
        var likeness = Vector3.Dot(wanted, seen);
        // Once it has begun to turn round it goes on until it sees him well.
        turnsRound = likeness <= IsBehind && (turnsRound || !IsInSight(skillModeTargetPos));
        inSkillMode = likeness <= ArrivedAtSkill && (likeness > IsBehind || turnsRound);
        if (!inSkillMode)
            return 0;
        var way = ((skillModeTargetPos - skillModeSourcePos) with { Y = 0 }).Length();
        // A person at the player's side is seen anyway, and is soon at the other side.
        if (way < BesideDistance)
            return 0;
        var missing = (1 - (likeness + 1) / 2) * 180;
        var speed = Math.Clamp(missing * way / skillModeMaxVelocity * SkillTurnsASecond, LeastSkillTurn, MostSkillTurn);
        return wanted.X * seen.Z - wanted.Z * seen.X < 0 ? -speed : speed;
    }

    static bool IsInSight(Vector3 place)
    {
        var seen = Camera.Main!.WorldToScreen(place);
        var screen = Screen.Main;
        return seen.Z > 0 && seen.X >= 0 && seen.X <= screen.Width && seen.Y >= LowestInSight * screen.Height;
    }

    static Vector3 Flat(Vector3 direction) => (direction with { Y = 0 }).Normalised();

    static float Yaw(Vector3 direction) => float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z));
}
