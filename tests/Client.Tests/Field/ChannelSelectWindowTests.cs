public class ChannelSelectWindowTests : WindowTest
{
    readonly List<(int, int)> _chosen = [];

    ChannelSelectWindow Open(bool fromTitle, int now)
    {
        var window = ChannelSelectWindow.Create();
        window.onClickOkay.Add((world, info) => _chosen.Add((world, info.channel)));
        window.SetInfo(new()
        {
            fromTitle = fromTitle,
            worldSelect = true,
            nowChannelNo = now,
            prevSelectGroupNo = 7,
            prevSelectChannelNo = 2,
            worldChannels =
            [
                new() { groupNo = 3, worldName = "Home", infos = [new() { channel = 1 }] },
                new() { groupNo = 7, worldName = "Away", infos = [new() { channel = 1 }, new() { channel = 2 }, new() { channel = 3, connection_status_percent = 100 }] },
            ],
        });
        Settle();
        return window;
    }

    static ChannelSelectBar[] Bars(ChannelSelectWindow window) => [.. window.Object.GetAllBelow<ChannelSelectBar>(withInactive: false)];

    [Fact]
    public void ChannelSelectionStartsWithLastChoiceAndListsOtherWorlds()
    {
        var window = Open(fromTitle: true, now: 0);
        Click(Part<Button>(window, "okButton"));
        Click(Part<Button>(window, "worldButton"));
        Assert.Single(Bars(window));
        Click(Part<Button>(window, "okButton"));
        Assert.Equal([(7, 2), (3, 1)], _chosen);
    }

    [Fact]
    public void FullOrCurrentChannelCannotBeSelected()
    {
        var window = Open(fromTitle: false, now: 1);
        Assert.False(Part<Button>(window, "okButton").Object.Active);
        Assert.False(Part<Button>(window, "worldButton").Object.Active);
    }

    [Fact]
    public void SelectingFullChannelHidesConfirmButton()
    {
        var window = Open(fromTitle: true, now: 0);
        Click(Bars(window)[2]);
        Assert.False(Part<Button>(window, "okButton").Object.Active);
        Click(Bars(window)[0]);
        Click(Part<Button>(window, "okButton"));
        Assert.Equal([(7, 1)], _chosen);
    }

    [Fact]
    public void EnterKeyTakesChannelThatArrowKeysHaveReached()
    {
        var window = Open(fromTitle: true, now: 0);
        Tap(KeyCode.DownArrow);
        Bars(window)[0].toggle.Select();
        Tap(KeyCode.Return);
        Tap(KeyCode.Return);
        Assert.Equal([(7, 1)], _chosen);
    }
}
