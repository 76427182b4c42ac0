// What carries the player.
public partial class PlayerController
{
    /// <summary>Whether floors of the map carry the player with them.</summary>
    public void UpdateMoveFloorController(bool hasMoveFloor)
    {
        moveFloor.OnDestroy();
        moveFloor = hasMoveFloor ? new MoveFloorEnable(Transform) : MoveFloorDisable.instance;
    }
}
