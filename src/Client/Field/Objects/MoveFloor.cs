/// <summary>Moves a character along with the floor on which it stands.</summary>
public abstract class MoveFloor
{
    public abstract bool onMoveFloor { get; }

    /// <summary>Movement that the floor has added to the character in this frame.</summary>
    public abstract Vector3 moveDelta { get; }

    /// <summary>Runs in each frame, before the character's own movement.</summary>
    public abstract void Update();

    /// <summary>Runs in each frame, after the character's own movement.</summary>
    public abstract void LateUpdate();

    /// <summary>Stores the character's current position on the floor.</summary>
    public abstract void ResetPosition();

    public abstract void OnDestroy();
}

/// <summary>Does nothing. Used on maps without moving floors.</summary>
public sealed class MoveFloorDisable : MoveFloor
{
    public static readonly MoveFloorDisable instance = new();

    public override bool onMoveFloor => false;
    public override Vector3 moveDelta => default;

    public override void Update()
    {
    }

    public override void LateUpdate()
    {
    }

    public override void ResetPosition()
    {
    }

    public override void OnDestroy()
    {
    }
}
