/// <summary>Moves a character along with the floor on which it stands.</summary>
public abstract class MoveFloor
{
    public abstract bool onMoveFloor { get; }

    /// <summary>Distance that the floor has carried the character in this frame.</summary>
    public abstract Vector3 moveDelta { get; }

    /// <summary>Runs before the character moves by itself.</summary>
    public abstract void Update();

    /// <summary>Runs after the character has moved by itself.</summary>
    public abstract void LateUpdate();

    /// <summary>Stores the character's place on the floor again.</summary>
    public abstract void ResetPosition();

    public abstract void OnDestroy();
}

/// <summary>Used on maps without moving floors.</summary>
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
