// Other characters are shown with a delay, because reports about them take time. Their next action starts at the displayed position and
// ends at the real one.
public partial class FieldPlayerController
{
    const float HighestStepBehind = 1;

    /// <summary>
    /// Seconds in which another player's displayed position catches up with the real one: during a jump or dodge, and during the wind-up of
    /// an attack.
    /// </summary>
    const float JumpTime = 0.8f, BlowTime = 0.3f;

    /// <summary>
    /// Seconds in which a monster's displayed position catches up with the real one. Players must be able to see its attack coming.
    /// </summary>
    const float WindUpTime = 0.6f;

    Vector3 _catchUpSpeed;
    float _catchUpTime;

    /// <summary>Moves another character smoothly to its real position, as reported by its player's client or by the server.</summary>
    void PlaceOther(Vector3 position, float seconds)
    {
        if (!IsOPC && !IsMob)
            return;
        var gap = position - Transform.Position;
        // Cancels the previous destination, because the character has already passed it.
        moveToPosFinished = true;
        if (!isRendering || gap.Length() > WarpDistance || MathF.Abs(gap.Y) > HighestStepBehind)
        {
            Transform.Position = position;
            _catchUpTime = 0;
        }
        else
        {
            _catchUpSpeed = gap with { Y = 0 } / seconds;
            _catchUpTime = seconds;
        }
    }

    Vector3 CatchUp()
    {
        var time = Math.Min(frameTime, _catchUpTime);
        _catchUpTime -= time;
        return _catchUpSpeed * time;
    }
}
