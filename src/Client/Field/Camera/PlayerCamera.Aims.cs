// Turns that the camera makes by itself: behind the player, and towards whom it fights. Any turn of the player's ends them.
public partial class PlayerCamera
{
    const float behindSpeed = 8, arrivedBehind = 1;
    const float arrivedAtSkill = 0.983f;

    /// <summary>Whoever stands between the camera and the player is seen without a turn. The number is the cosine of the angle.</summary>
    const float isBehind = -0.4f;

    /// <summary>Degrees a second.</summary>
    const float leastSkillTurn = 30, mostSkillTurn = 130;

    const float skillTurnsASecond = 12, besideDistance = 2.5f;

    Vector3 targetForward;
    bool movePlayerForward;

    bool inSkillMode;
    Vector3 skillModeTargetPos, skillModeSourcePos;
    float skillModeMaxVelocity = 10;

    /// <summary>Turns until it sees the player's back.</summary>
    public void MoveForward()
    {
        (movePlayerForward, inSkillMode, targetForward) = (true, false, target.Forward);
        TargetCameraWork.TargetInit();
    }

    /// <summary>Turns until one place is seen behind the other; the farther apart they are, the faster.</summary>
    public void setSkillMode(Vector3 target, Vector3 source, float vel = 10)
    {
        if (Flat(target - source) != Vector3.Zero)
            (skillModeTargetPos, skillModeSourcePos, skillModeMaxVelocity, inSkillMode) = (target, source, vel, true);
    }

    // Degrees in this frame.
    float TurnByItself(Transform camera)
    {
        if (movePlayerForward)
        {
            var missing = Angles.Difference(Yaw(camera.Forward), Yaw(targetForward));
            movePlayerForward = Flat(targetForward) != Vector3.Zero && MathF.Abs(missing) >= arrivedBehind;
            return movePlayerForward ? missing * Math.Min(behindSpeed * (float)Clock.Delta, 1) : 0;
        }
        return inSkillMode ? TurnToSkill(camera) : 0;
    }

    float TurnToSkill(Transform camera)
    {
        var (wanted, seen) = (Flat(skillModeTargetPos - skillModeSourcePos), Flat(target.Position - camLookAt + camera.Forward * distance));
        var likeness = Vector3.Dot(wanted, seen);
        inSkillMode = likeness is <= arrivedAtSkill and > isBehind;
        if (!inSkillMode)
            return 0;
        var way = ((skillModeTargetPos - skillModeSourcePos) with { Y = 0 }).Length();
        // Whoever stands at the player's side is seen anyway, and is soon at the other.
        if (way < besideDistance)
            return 0;
        var missing = (1 - (likeness + 1) / 2) * 180;
        var speed = Math.Clamp(missing * way / skillModeMaxVelocity * skillTurnsASecond, leastSkillTurn, mostSkillTurn);
        var step = Math.Min(missing, speed * (float)Clock.Delta);
        return wanted.X * seen.Z - wanted.Z * seen.X < 0 ? -step : step;
    }

    static Vector3 Flat(Vector3 direction) => (direction with { Y = 0 }).Normalised();

    static float Yaw(Vector3 direction) => float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z));
}
