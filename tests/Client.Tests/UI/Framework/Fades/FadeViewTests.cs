using static FadeView.STATE;

public class FadeViewTests : WindowTest
{
    static Image Plate => FadeView.instance.Get<Image>()!;

    [Fact]
    public void ScreenIsCoveredAfterFadeOutAndVisibleAfterFadeIn()
    {
        var view = FadeView.instance;
        Assert.Equal((IDLE, false), (view.state, Plate.Enabled));
        var task = view.StartTask(view.FadeOutTask(0.7f));
        view.SetColor(new(0.5f, 0, 0));
        Step(21);
        Assert.Equal((OUT, true, false), (view.state, view.isFading, task.IsDone));
        Assert.InRange(Plate.Alpha, 0.4f, 0.6f);
        Step(25);
        Assert.Equal((WAIT, true, new Color(0.5f, 0, 0)), (view.state, task.IsDone, Plate.Color));
        Assert.Equal(new(1920, 1080), Plate.Rect.Size);
        view.FadeIn(FadeView.StandardFadeTime);
        Step(30);
        Assert.Equal((IDLE, false, 0f), (view.state, Plate.Enabled, Plate.Alpha));
    }

    [Fact]
    public void InstantFadeIsNotAffectedByPreviousFade()
    {
        var view = FadeView.instance;
        view.FadeIn(0.1f);
        Step(10);
        view.FadeOut(0);
        Step(3);
        Assert.Equal((OUT, 1f, true), (view.state, Plate.Alpha, Plate.Enabled));
        view.FadeIn(0.5f);
        view.Show();
        Step(40);
        Assert.Equal((WAIT, 1f), (view.state, Plate.Alpha));
    }
}
