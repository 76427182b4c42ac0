// Clicks and keys that furnish a room.
public abstract partial class FieldJourney
{
    protected void OpenMenu()
    {
        Settle();
        Click(Scenes.FindComponent<RoomEditIcon>()!.Object.GetBelow<Button>()!);
    }

    /// <summary>
    /// Reads the client's table, because Choose finds a row only if its label equals the displayed
    /// text exactly.
    /// </summary>
    protected static string Name(int no) => GlobalResources.instance.furnitureData.Find(no)!.name;

    protected void Exchange(string place, int no)
    {
        Choose<RoomEditItemBar>(place);
        Choose<Button>("Change");
        Choose<RoomEditItemBar>(Name(no));
        Choose<Button>("Take this");
        Settle();
    }

    /// <summary>
    /// The given action must itself put the piece down, for example with PushByPad, because the
    /// last wait ends only once the movement window is gone.
    /// </summary>
    protected void SetDown(int no, Action move)
    {
        Choose<RoomEditItemBar>("Set something down");
        Choose<RoomEditItemBar>(Name(no));
        Choose<Button>("Take this");
        Dialog<RoomEditFurnitureMovementUI>();
        move();
        Until(() => Scenes.FindComponent<RoomEditFurnitureMovementUI>() is null, "a piece on the floor", seconds: 5);
    }

    /// <summary>Moves the selected piece of furniture to the right with the gamepad, and puts it down.</summary>
    protected void PushByPad(double seconds)
    {
        // The stick keeps its value until it is set back, so it pushes the piece in each frame of
        // the pass.
        Input.SetPad(0, PadAxis.LeftX, 1);
        Pass(seconds);
        Input.SetPad(0, PadAxis.LeftX, 0);
        // Gives the game one frame with the stick at rest before the cursor is checked and the
        // button pressed.
        Step();
        Assert.Equal(1, Scenes.FindComponent<SelectCursor>()!.GroupState.Alpha);
        Tap(PadButton.South);
    }
}
