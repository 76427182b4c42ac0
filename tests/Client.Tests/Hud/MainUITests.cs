/*
 * Builds the main screen on its own and checks that the place label joins map name and channel
 * with two spaces, and that the exit button appears only after CreateExitButton and then takes
 * first focus.
 */
using GELM;

public class MainUITests : WindowTest
{
    [Fact]
    public void TellsWhereThePlayerIsAndShowsTheWayOutWhenThereIsOne()
    {
        var screen = MainUI.Create();
        screen.UpdateMapName("Loom Meadow");
        screen.UpdateChannel(3);
        Step();
        Assert.Contains(screen.Object.GetAllBelow<Text>(), text => text.Value == "Loom Meadow  3");

        var left = false;
        Assert.False(screen.exitButtonExist);
        screen.CreateExitButton(() => left = true);
        screen.GetFirstFocusObject()!.Get<Button>()!.OnSubmit(new());
        Assert.True(left);
    }
}
