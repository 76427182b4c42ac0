// The character itself is always exactly at the position that the game calculates. Its model follows smoothly, so that it starts, stops and
// turns without a jerk.
public partial class FieldPlayerController
{
    const float TurnSpeed = 900, FollowTime = 0.05f, OthersFollowTime = 0.12f, LongestLag = 2, Stillness = 1e-4f;

    Vector3 _seenPosition;
    Quaternion _seenRotation = Quaternion.Identity;
    bool _isModelInPlace;

    // Position of the model. It is slightly lower than the character's position, because characters float above the ground.
    Vector3 ModelPlace => IsAvatarPrview ? Transform.Position : Transform.Position - new Vector3(0, CommonUtilBase.GroundGap, 0);

    void PlaceModel()
    {
        _seenPosition = ModelPlace;
        _seenRotation = Transform.Rotation;
        _isModelInPlace = true;
        if (avatarObject.Exists())
        {
            avatarObject.Transform.Position = _seenPosition;
            avatarObject.Transform.Rotation = _seenRotation;
        }
    }

    protected void FollowWithModel()
    {
        Follow();
        ShowRecoil();
    }

    void Follow()
    {
        var place = ModelPlace;
        var rotation = Transform.Rotation;
        if (!avatarObject.Exists() || _isModelInPlace && place == _seenPosition && rotation == _seenRotation)
            return;
        var lag = (_seenPosition - place) * MathF.Exp(-frameTime / (IsOPC ? OthersFollowTime : FollowTime));
        // During a jump the model follows without delay, so that the curve of the jump is not distorted.
        if (!isGroundedNear || isJumping)
            lag.Y = 0;
        var turn = 2 * MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(_seenRotation, rotation)), 0, 1));
        var step = float.DegreesToRadians(TurnSpeed) * frameTime;
        _isModelInPlace = turn <= step && (lag.LengthSquared() < Stillness * Stillness || lag.LengthSquared() > LongestLag * LongestLag);
        if (_isModelInPlace)
        {
            PlaceModel();
            return;
        }
        _seenPosition = lag.LengthSquared() > LongestLag * LongestLag ? place : place + lag;
        _seenRotation = turn <= step ? rotation : Quaternion.Slerp(_seenRotation, rotation, step / turn);
        avatarObject.Transform.Position = _seenPosition;
        avatarObject.Transform.Rotation = _seenRotation;
    }
}
