// Turns that the camera makes by itself: behind the player, to the face of the person who talks, and towards the monster that is fought.
// Any turn by the player ends them.
public partial class PlayerCamera
{
    const float behindSpeed = 8, arrivedBehind = 1;
    const float arrivedAtSkill = 0.983f;

    /// <summary>Degrees between the way to a face and the view of it: over the player's shoulder, so that the player hides nobody.</summary>
    const float besideShoulder = 35;

    /// <summary>Degrees a second.</summary>
    const float fastestToFace = 240;

    /// <summary>Somebody between the camera and the player is seen without a turn, if that high in the picture.
    /// The first number is the cosine of the angle.</summary>
    const float isBehind = -0.4f, lowestInSight = 0.12f;

    /// <summary>Degrees a second.</summary>
    const float leastSkillTurn = 30, mostSkillTurn = 130;

    const float skillTurnsASecond = 12, besideDistance = 2.5f;

    /// <summary>
    /// While the character is led: how softly the camera turns after it, in degrees a second, and for how many seconds it leaves a view
    /// that the player has chosen.
    /// </summary>
    const float softly = 1.2f, fastestAfterGuide = 60, lookAround = 4;

    /// <summary>Somebody who walks is that far ahead of what the camera looks at.</summary>
    const float isWalking = 0.25f;

    /// <summary>Seconds after which a foe who has faded is brought into view, degrees a second on the way, and degrees from the middle where he is; and how far a fight reaches.</summary>
    const float longUnseen = 0.6f, roundToFoe = 110, seesFoe = 55, fight = 10;

    /// <summary>Turns by itself begin and end within a part of a second, so that the picture does not jerk.</summary>
    const float easesASecond = 10;

    double _turnedAt = double.NegativeInfinity;
    float _ownTurn;
    Vector3 targetForward;
    bool movePlayerForward, isFacing;

    double _foeSeenAt;
    bool _goesRound;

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
        if (MathF.Abs(missing) <= besideShoulder)
            return;
        var yaw = float.DegreesToRadians(Yaw(way) - MathF.CopySign(besideShoulder, missing));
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
            _ownTurn = 0;
            var missing = Angles.Difference(Yaw(camera.Forward), Yaw(targetForward));
            movePlayerForward = Flat(targetForward) != Vector3.Zero && MathF.Abs(missing) >= arrivedBehind;
            if (!movePlayerForward)
                return 0;
            var step = missing * Math.Min(behindSpeed * (float)Clock.Delta, 1);
            var most = isFacing ? fastestToFace * (float)Clock.Delta : float.PositiveInfinity;
            return Math.Clamp(step, -most, most);
        }
        var wanted = IsFoeUnseen(camera, out var way) ? MathF.CopySign(roundToFoe, way) : inSkillMode ? TurnToSkill(camera) : TurnAfterGuide(camera);
        _ownTurn += (wanted - _ownTurn) * Math.Min(easesASecond * (float)Clock.Delta, 1);
        return _ownTurn * (float)Clock.Delta;
    }

    // Whoever stands between the camera and the player fades, and would be fought unseen.
    bool IsFoeUnseen(Transform camera, out float way)
    {
        way = 0;
        var foe = Clock.Now > _turnedAt + lookAround && (PlayerController.isAutoPlaying || TargetCameraWork.isEnabled)
            ? Get<PlayerController>()?.foes.Next(fight) : null;
        if (foe is not null)
            way = Angles.Difference(Yaw(camera.Forward), Yaw(foe.Transform.Position - target.Position));
        if (foe is not { isTransparent: true } || MathF.Abs(way) < 90)
            _foeSeenAt = Clock.Now;
        _goesRound = foe is not null && (_goesRound ? MathF.Abs(way) > seesFoe : Clock.Now > _foeSeenAt + longUnseen);
        return _goesRound;
    }

    // Degrees a second. A character that is led sees where it goes, but the player may still look around.
    float TurnAfterGuide(Transform camera)
    {
        var isLed = PlayerController.isAutoPlaying && Clock.Now > _turnedAt + lookAround && ((Goal - camLookAt) with { Y = 0 }).Length() > isWalking;
        if (!isLed || Get<PlayerController>() is not { } own || own.foes.AreNear)
            return 0;
        var missing = Angles.Difference(Yaw(camera.Forward), Yaw(target.Forward));
        var step = MathF.CopySign(Math.Max(MathF.Abs(missing) - besideShoulder, 0), missing) * softly;
        return Math.Clamp(step, -fastestAfterGuide, fastestAfterGuide);
    }

    // Degrees a second.
    float TurnToSkill(Transform camera)
    {
        var wanted = Flat(skillModeTargetPos - skillModeSourcePos);
        var seen = Flat(target.Position - camLookAt + camera.Forward * distance);
        var likeness = Vector3.Dot(wanted, seen);
        // Once it has begun to turn round it goes on until it sees him well.
        turnsRound = likeness <= isBehind && (turnsRound || !IsInSight(skillModeTargetPos));
        inSkillMode = likeness <= arrivedAtSkill && (likeness > isBehind || turnsRound);
        if (!inSkillMode)
            return 0;
        var way = ((skillModeTargetPos - skillModeSourcePos) with { Y = 0 }).Length();
        // A person at the player's side is seen anyway, and is soon at the other side.
        if (way < besideDistance)
            return 0;
        var missing = (1 - (likeness + 1) / 2) * 180;
        var speed = Math.Clamp(missing * way / skillModeMaxVelocity * skillTurnsASecond, leastSkillTurn, mostSkillTurn);
        return wanted.X * seen.Z - wanted.Z * seen.X < 0 ? -speed : speed;
    }

    static bool IsInSight(Vector3 place)
    {
        var seen = Camera.Main!.WorldToScreen(place);
        var screen = Screen.Main;
        return seen.Z > 0 && seen.X >= 0 && seen.X <= screen.Width && seen.Y >= lowestInSight * screen.Height;
    }

    static Vector3 Flat(Vector3 direction) => (direction with { Y = 0 }).Normalised();

    static float Yaw(Vector3 direction) => float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z));
}
