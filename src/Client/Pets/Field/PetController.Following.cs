// Movement of a pet beside its owner.
public partial class PetController
{
    const float AtItsPlace = 0.001f, NearItsPlace = 0.25f * 0.25f, StandsStill = 0.010000001f;

    /// <summary>
    /// Square of the distance in metres from which the pet jumps to its owner. Owners only get that far away by being teleported.
    /// </summary>
    const float LeftBehind = 12 * 12;

    enum ActionState { Idle, MoveWait, Move, AdjustMove }

    ActionState actionState;

    /// <summary>Moves the pet towards its position beside the owner, or puts it there at once.</summary>
    public void UpdateState(bool isForce)
    {
        if (!ownerPlayerCtrler.Exists())
            return;
        // While the owner rides a mount, the pet follows the rider instead of the mount, because the rider sits higher.
        var anchor = ownerPlayerCtrler.mountParam?.playerObject is { IsDestroyed: false } rider ? rider.Transform : ownerPlayerCtrler.Transform;
        var target = anchor.Position + Vector3.Transform(posOffset * (1 + ownerPlayerCtrler.ScaleAdd), anchor.Rotation);
        var way = target - Transform.Position;
        var distance = way.LengthSquared();
        if (isForce || distance > LeftBehind)
        {
            Transform.Position = target;
            Transform.Rotation = anchor.Rotation;
            return;
        }
        if (distance <= AtItsPlace && actionState == ActionState.Idle)
        {
            Rest();
            return;
        }
        if (distance < NearItsPlace && IsOwnerStill(ownerPlayerCtrler))
        {
            actionState = distance > AtItsPlace ? ActionState.AdjustMove : ActionState.Idle;
            Rest();
        }
        else if (actionState == ActionState.Idle)
        {
            actionState = ActionState.Move;
            restingSince = Clock.Now;
        }
        else
        {
            restingSince = Clock.Now;
            PlayAnimation(ANIM_MOVE);
        }
        Transform.Rotation = anchor.Rotation;
        if (actionState is ActionState.Move or ActionState.AdjustMove)
            Transform.Position += way * Math.Min((float)Clock.Delta * ownerPlayerCtrler.runSpeed, 1);
    }

    static bool IsOwnerStill(FieldPlayerController owner) =>
        !owner.isAnyActionNotEmotion && owner.moveDirection.X * owner.moveDirection.X + owner.moveDirection.Z * owner.moveDirection.Z < StandsStill;
}
