// What happens when the player does nothing, and what carries it.
public partial class PlayerController
{
    /// <summary>Whether floors of the map carry the player with them.</summary>
    public void UpdateMoveFloorController(bool hasMoveFloor)
    {
        moveFloor.OnDestroy();
        moveFloor = hasMoveFloor ? new MoveFloorEnable(Transform) : MoveFloorDisable.instance;
    }

    /// <summary>Whether the player does something by itself when it stands idle.</summary>
    public void UpdateStandbyEmotionController(bool enable)
    {
    }
}
