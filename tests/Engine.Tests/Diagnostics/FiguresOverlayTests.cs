using Engine.Tests.Ui;

namespace Engine.Tests.Diagnostics;

public class FiguresOverlayTests : UiTest
{
    [Fact]
    public void KeyTogglesPerformanceOverlay()
    {
        var time = 0.0;
        Clock.Follow(() => time += 0.001, DateTimeOffset.UnixEpoch);
        Graphics.Start(new CountingDevice());
        Control<Button>("button", 100, 100);
        FiguresOverlay.Listen(isShown: false);
        Tap(KeyCode.F3);
        FrameFigures.Messages += 3;
        Step(61);

        var shown = Scenes.FindComponent<FiguresOverlay>()!.Object.GetBelow<Engine.Text>()!.Value;
        Assert.Contains("Update 1.00", shown);
        Assert.Contains("draw calls, 3 nodes", shown);
        Assert.Contains("3 messages", shown);
        Tap(KeyCode.F3);
        Assert.False(FrameFigures.IsOn);
        Assert.Null(Scenes.FindComponent<FiguresOverlay>());
    }

    [Fact]
    public void FiguresBeginWhenOverlayIsSwitchedOn()
    {
        var time = 1000.0;
        Clock.Follow(() => time += 0.001, DateTimeOffset.UnixEpoch);
        Graphics.Start(new CountingDevice());
        FiguresOverlay.Listen(isShown: false);
        Step(2);
        Tap(KeyCode.F3);
        Step();
        var shown = Scenes.FindComponent<FiguresOverlay>()!.Object.GetBelow<Engine.Text>()!.Value;
        Assert.DoesNotContain("Input", shown);
    }
}
