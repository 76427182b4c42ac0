// How a pet keeps beside its owner.
public partial class PetController
{
    const float AtItsPlace = 0.001f, NearItsPlace = 0.25f * 0.25f, StandsStill = 0.010000001f;

    /// <summary>Nobody falls this far behind by himself: the owner was carried away.</summary>
    const float LeftBehind = 12 * 12;

    enum ActionState { Idle, MoveWait, Move, AdjustMove }

    ActionState actionState;

    /// <summary>Goes a step towards its place beside the owner, or all the way at once.</summary>
    public void UpdateState(bool isForce)
    {
        if (!ownerPlayerCtrler.Exists())
            return;
        // The rider sits higher than the ground on which the animal stands.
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
