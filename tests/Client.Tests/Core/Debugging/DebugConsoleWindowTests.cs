/// <summary>
/// Drags the corners of the debug console with a simulated mouse and checks the window offsets,
/// which must stop at the screen edge.
/// </summary>
public class DebugConsoleWindowTests : WindowTest
{
    [Fact]
    public void DraggingCornersResizesDebugConsoleWithinScreen()
    {
        var console = UIUtil.CreatePanelUI<DebugConsoleWindow>("GELM/Debug/DebugConsoleWindow", CanvasManager.Layer.Dialog);
        Settle();
        var window = console.Object.Children[0].Rect;
        Drag(console.cornerUpperLeft, new(300, -200));
        Assert.Equal((new(300, 0), new(0, -200)), (window.OffsetMin, window.OffsetMax));
        // The right edge already touches the screen edge, so the 900 to the right is ignored and
        // only the bottom moves, by 100.
        Drag(console.cornerBottomRight, new(900, 100));
        Assert.Equal((new(300, 100), new(0, -200)), (window.OffsetMin, window.OffsetMax));
        Assert.True(console.scroll.Content!.Object.Active);
    }

    static void Drag(SceneObject corner, Vector2 way)
    {
        // The centre is read anew for each drag, because an earlier drag may have moved the
        // corner.
        var from = Center(corner.Get<Image>()!);
        Input.MoveMouse(from);
        Step();
        Input.SetKey(KeyCode.Mouse0, true);
        Step();
        for (var i = 1; i <= 10; i++)
        {
            Input.MoveMouse(from + way * i / 10);
            Step();
        }
        Input.SetKey(KeyCode.Mouse0, false);
        Step();
    }
}
