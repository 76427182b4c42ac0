/// <summary>
/// Drives the on-screen stick with a simulated finger just after a full-screen page has been
/// clicked away. The page covers the stick, so the first tap must reach the page, and a later press
/// must reach the stick. Walk reads the stick's output, which must return to zero once the finger
/// lifts.
/// </summary>
public class TouchStickTests : HudTest
{
    // The first press comes while late clicks are still caught, the second one soon enough to count as half of a double click.
    [Theory]
    [InlineData(10)]
    [InlineData(25)]
    public void FingerMovesPlayerRightAfterConversationUntilLifted(int framesAfterwards)
    {
        UIManager.usesTouchLayout = true;
        UIManager.inst.CreateMainUI();
        UIManager.MainUIVisible = true;
        var lastPage = new SceneObject("lastPage", CanvasManager.instance.GetLayer(CanvasManager.Layer.SceneUI), isUi: true);
        lastPage.Rect.Fill();
        lastPage.Add<HitArea>();
        lastPage.Add<Button>().OnClick.Add(() =>
        {
            lastPage.Destroy();
            LateClicks.Catch();
        });
        Settle();
        var stick = Center(UIManager.inst.mainUI!.gameObject!.GetBelow<TouchStick>()!);
        // Began and Ended at one spot form the click that destroys the page.
        Touch(TouchPhase.Began, 0);
        Touch(TouchPhase.Ended, 0);
        Assert.False(lastPage.Exists());

        Step(framesAfterwards);
        Touch(TouchPhase.Began, 0);
        Touch(TouchPhase.Moved, 80);
        Step(30);
        Assert.NotEqual(Vector2.Zero, Walk());
        Touch(TouchPhase.Ended, 80);
        Step(2);
        Assert.Equal(Vector2.Zero, Walk());

        // The offset counts from the stick's centre, not from the last position. Stepping inside
        // lets the game see this phase before the next call replaces it.
        void Touch(TouchPhase phase, float up)
        {
            Input.SetFinger(0, phase, stick + new Vector2(0, up));
            Step();
        }
    }

    static Vector2 Walk() => TouchButtonManager.GetAnalogData((int)TouchButtonManager.StyckTipe.Styck0);
}
