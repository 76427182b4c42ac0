public class InformTextWindowTests : WindowTest
{
    static string Lines() => string.Join(' ', InformTextWindow.instance.Object.FindDeep("parentTrans")!.Children
        .Where(line => line.Active).Select(line => line.GetBelow<Text>()!.Value));

    static void Show(string texts)
    {
        foreach (var text in texts.Split(' '))
            InformTextWindow.ShowText(text, isDuplicationCheck: true);
    }

    [Fact]
    public void NotificationsAppearOneByOneAndReplaceOldestWhenFull()
    {
        Show("a b b c d e f g");
        Step();
        Assert.Equal("a", Lines());
        Step(4);
        Assert.Equal("a b c d e", Lines());
        Step(2);
        Assert.Equal("c d e f g", Lines());
        var group = InformTextWindow.instance.Get<GroupState>()!;
        Assert.Equal((1f, false), (group.Alpha, group.BlocksInput));
        // The last two messages had to wait for the others, so they are shown for only half the usual time.
        Step(95);
        Assert.Equal("c d e", Lines());
        Step(95);
        Assert.Equal(("", 0f), (Lines(), group.Alpha));
        Show("a");
        Step(2);
        Assert.Equal("a", Lines());
        InformTextWindow.ClearAllText();
        Step();
        Assert.Equal("", Lines());
    }

    [Fact]
    public void LongNotificationDelaysFollowingOnes()
    {
        var thanks = new string('t', 100);
        Show($"{thanks} skill reward");
        Step(60);
        Assert.Equal(thanks, Lines());
        Step(130);
        Assert.Equal($"{thanks} skill reward", Lines());
    }

    [Fact]
    public void OthersCannotFillTheScreenByComingAndGoing()
    {
        for (var i = 0; i < 1000; i++)
        {
            NetManager.ShowNews("joins");
            NetManager.ShowNews("leaves");
        }
        InformTextWindow.ShowText("own");
        Step(4);
        Assert.Equal("joins leaves own", Lines());
        Step(4 * 60);
        Assert.Equal("", Lines());
    }

    [Fact]
    public void CountdownNotificationUpdatesUntilItsEnd()
    {
        var end = Clock.Now + 2;
        InformTextWindow.ShowCount(() => Clock.Now < end ? $"in_{Math.Ceiling(end - Clock.Now)}" : null);
        Step(30);
        Assert.Equal("in_2", Lines());
        Step(60);
        Assert.Equal("in_1", Lines());
        Step(40);
        Assert.Equal("", Lines());
    }

    [Fact]
    public void NotificationsWaitDuringLoadingScreen()
    {
        var net = new SceneObject("Net").Add<NetManager>();
        Show("before");
        Step(10);
        net.isLoginProgress = true;
        Show("news");
        Step(600);
        Assert.Equal("before", Lines());
        net.isLoginProgress = false;
        Step(10);
        Assert.Equal("before news", Lines());
    }

    [Fact]
    public void NotificationMovesAwayFromWindowTitle()
    {
        Show("a");
        Step(10);
        Assert.InRange(Height(), 800, 1080);
        var window = UIUtil.CreatePanelUI<FrameWindowAbstract>("GELM/FrameWindow/FrameWindow", CanvasManager.Layer.SceneUI);
        Step(2);
        Assert.InRange(Height(), 0, 60);
        window.Object.Destroy();
        Step(2);
        Assert.InRange(Height(), 800, 1080);

        static float Height() => Center(InformTextWindow.instance.Object.FindDeep("parentTrans")!.Children.First(line => line.Active).GetBelow<Text>()!).Y;
    }

    [Fact]
    public void MultilineNotificationHasMarginsOnBothSides()
    {
        InformTextWindow.ShowText("Liselot waits on the square of Low Loom, with a job of your own, and with three threads to choose from.");
        Step(30);
        var plate = InformTextWindow.instance.Object.FindDeep("parentTrans")!.Children.First(line => line.Active);
        Assert.InRange(plate.GetBelow<Text>()!.Layout.Extent.X, 400, plate.Rect.Width - 50);
    }

    // Messages must not cover the lowest controls of a window, which are directly above its lower edge.
    [Fact]
    public void NotificationsDoNotCoverWindowContent()
    {
        string[] news = ["You can learn a new skill: Deep breath. Open the window of your skills, and have a look!", "\"Bells before breakfast\" is done.\nEXP 15  JEXP 50  30 G", "a", "b"];
        foreach (var line in news)
            InformTextWindow.ShowText(line);
        UIUtil.CreatePanelUI<FrameWindowAbstract>("GELM/FrameWindow/FrameWindow", CanvasManager.Layer.SceneUI);
        var seen = new HashSet<string>();
        for (var i = 0; i < 600; i++)
        {
            Step();
            var lines = InformTextWindow.instance.Object.FindDeep("parentTrans")!.Children.Where(line => line.Active).ToArray();
            seen.UnionWith(lines.Select(line => line.GetBelow<Text>()!.Value.Split(' ')[0]));
            Assert.InRange(lines.Sum(line => line.Get<LayoutElement>()!.PreferredHeight), 0, 76);
        }
        Assert.Equal(4, seen.Count);
    }

    [Fact]
    public void PersistentNotificationStaysUntilRemovedOrExpired()
    {
        int Last(string text, float seconds) => InformTextWindow.ShowPersistentText(text, true, 1, 1, 1, 1, seconds);
        var door = Last("door", 0);
        var lamp = Last("lamp", 5);
        Assert.Equal((door, lamp), (Last("door", 0), InformTextWindow.GetPersistentTextKey("lamp")));
        Step(240);
        Assert.Equal("door lamp", Lines());
        Step(70);
        Assert.Equal("door", Lines());
        InformTextWindow.DeletePersistentText(door);
        Step();
        Assert.Equal("", Lines());
    }
}
