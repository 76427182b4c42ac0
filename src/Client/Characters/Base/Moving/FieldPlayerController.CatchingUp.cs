// News takes its time, so that others are seen a little behind. What they do next begins where they are seen and ends where they are.
public partial class FieldPlayerController
{
    const float HighestStepBehind = 1;

    /// <summary>Seconds in which somebody catches up: while he is in the air, rolls, or raises his weapon.</summary>
    const float JumpTime = 0.8f, BlowTime = 0.3f;

    /// <summary>The same for monsters, whose blows one can see coming.</summary>
    const float WindUpTime = 0.6f;

    Vector3 _catchUpSpeed;
    float _catchUpTime;

    /// <summary>Leads somebody else to where it acts: on its player's client, or on the server.</summary>
    void PlaceOther(Vector3 position, float seconds)
    {
        if (!IsOPC && !IsMob)
            return;
        var gap = position - Transform.Position;
        // Where it was going lies behind it now.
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
