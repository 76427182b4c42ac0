// Moving floors carry the player's character.
public partial class PlayerController
{
    /// <summary>Sets whether the map has floors that carry the player.</summary>
    public void UpdateMoveFloorController(bool hasMoveFloor)
    {
        moveFloor.OnDestroy();
        moveFloor = hasMoveFloor ? new MoveFloorEnable(Transform) : MoveFloorDisable.instance;
    }
}
