// Other characters are shown slightly late, since news of them takes time. Their next action begins where they are shown and ends where
// they really are.
public partial class FieldPlayerController
{
    const float HighestStepBehind = 1;

    /// <summary>
    /// Seconds that other players get to catch up with their real position: during a jump or dodge, and during the wind-up of a blow.
    /// </summary>
    const float JumpTime = 0.8f, BlowTime = 0.3f;

    /// <summary>
    /// Seconds that monsters get to catch up with their real position, since players must be able to see their blows coming.
    /// </summary>
    const float WindUpTime = 0.6f;

    Vector3 _catchUpSpeed;
    float _catchUpTime;

    /// <summary>Leads another character to the position at which it really acts, on its player's client or on the server.</summary>
    void PlaceOther(Vector3 position, float seconds)
    {
        if (!IsOPC && !IsMob)
            return;
        var gap = position - Transform.Position;
        // The former destination is now behind the character.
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
