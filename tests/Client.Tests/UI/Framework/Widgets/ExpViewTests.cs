/// <summary>
/// Checks the text of the labels for gained experience and how they appear, rise, fade and stay
/// hidden. The constructor sets up the scene manager with the display switched on, a main camera
/// and a monster at the origin. Tests hand gains to the shared ExpView, run frames with Step and
/// read the result through Labels.
/// </summary>
public class ExpViewTests : WindowTest
{
    readonly FieldPlayerController _monster;

    public ExpViewTests()
    {
        if (!SceneManager.inst.Exists())
            new SceneObject("scene").Add<SceneManager>();
        SceneManager.inst.uiConfig.expHeadPalenShow = true;
        var camera = new SceneObject("camera") { Tag = Camera.MainTag }.Add<Camera>();
        camera.Transform.Position = new(0, 1, -5);
        _monster = new SceneObject("monster").Add<FieldPlayerController>();
    }

    static ExpResponsePacket Gain(long exp, int job = 0) => new() { inGotExp = exp, inGotJobExp = job };

    static Text[] Labels => [.. ExpView.Instance.Object.Children.Skip(1).Where(c => c.Exists()).Select(c => c.Get<Text>()!)];

    /// <summary>
    /// The placeholders in the expected text are filled with the two prefixes from GameConstants.
    /// An amount of 0 gives no line, so two zeros give an empty text.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "")]
    [InlineData(12345, 0, "<color=#FFA040>12,345 {0}</color>")]
    [InlineData(0, 7, "<color=#40D0FF>7 {1}</color>")]
    [InlineData(1000, 7, "<color=#FFA040>1,000 {0}</color>\n<color=#40D0FF>7 {1}</color>")]
    public void GainedExperienceIsShownAsText(long exp, int job, string expected) =>
        Assert.Equal(string.Format(expected, GameConstants.expPrefix, GameConstants.jexpPrefix), ExpView.GetDispString(Gain(exp, job)).Replace(GameConstants.nonBreakSpace, " "));

    [Fact]
    public void ExperienceLabelsAppearRiseAndFade()
    {
        // A gain of nothing adds no label. The other two appear one after the other: only one
        // exists after the first frame, and the second is still inactive when the first is already
        // shown.
        ExpView.Instance.AddExpDisp(Gain(0), _monster);
        ExpView.Instance.AddExpDisp(Gain(5), _monster);
        ExpView.Instance.AddExpDisp(Gain(6), _monster);
        Step();
        Assert.False(Assert.Single(Labels).Object.Active);
        Step(14);
        Assert.Equal([true, false], Labels.Select(label => label.Object.Active));
        // Keeps hold of this label, because Labels is read anew on each use.
        var label = Labels[0];
        var start = Labels[0].Rect.LocalPosition.Y;
        Step(30);
        // The label rises 67.5 units in 30 frames, which is 2.25 per frame, and is still opaque.
        Assert.Equal(start + 67.5f, label.Rect.LocalPosition.Y, 0.1f);
        Assert.Equal(1, label.Alpha);
        Step(28);
        Assert.InRange(label.Alpha, 0.1f, 0.4f);
        Step(5);
        Assert.Empty(Labels);
    }

    [Fact]
    public void ExperienceLabelsAreHiddenOffscreenOrBySetting()
    {
        // Behind the camera, which stands at z = -5, the label is created but stays inactive.
        _monster.Transform.Position = new(0, 0, -20);
        ExpView.Instance.AddExpDisp(Gain(5), _monster);
        Step(30);
        Assert.False(Assert.Single(Labels).Object.Active);
        // Removes the hidden label, so that the last check sees only what the setting does.
        ExpView.Instance.DestroyAll();
        SceneManager.inst.uiConfig.expHeadPalenShow = false;
        ExpView.Instance.AddExpDisp(Gain(5), _monster);
        Step(2);
        Assert.Empty(Labels);
    }
}
