/// <summary>
/// Checks the window for choosing a player. Open fills it with friends numbered by the caller, and
/// the window's callback adds every answer to _chosen, so one list shows both the choices and their
/// order.
/// </summary>
public class PlayerSelectWindowTests : WindowTest
{
    readonly List<int> _chosen = [];

    PlayerSelectWindow Open(params int[] friends)
    {
        var window = PlayerSelectWindow.Create(_chosen.Add, friends.Select(no => new FriendInfo { inCharaNo = no, inCharaName = $"P{no}" }), "Title", "");
        Step(2);
        return window;
    }

    static string Bars(PlayerSelectWindow window) => string.Join(' ', window.Object.GetAllBelow<PlayerSelectBar>(withInactive: false).Select(bar => bar.info.id));

    [Fact]
    public void FirstFriendIsSelectedUntilPlayerChoosesAnother()
    {
        var window = Open(5, 6, 7);
        var ok = Part<Button>(window, "okButton");
        Click(ok);
        Click(window.Object.GetAllBelow<PlayerSelectBar>(withInactive: false)[2]);
        Click(ok);
        Tap(KeyCode.Escape);
        // The first OK takes the friend selected from the start, the second the third bar, and
        // Escape reports 0 for no choice.
        Assert.Equal([5, 7, 0], _chosen);
        window.SetList([new("Only", 9, 1, "", "")]);
        Assert.Equal(("9", false), (Bars(window), Part<Text>(window, "descLabel").Object.ActiveInHierarchy));
    }

    [Fact]
    public void EmptyFriendListAllowsNoSelection()
    {
        var window = Open();
        // An empty list still shows one bar, with the id 0, and pressing OK on it reports nothing.
        Assert.Equal("0", Bars(window));
        Click(Part<Button>(window, "okButton"));
        Assert.Empty(_chosen);
    }

    [Fact]
    public void SelectedPlayerIsScrolledIntoView()
    {
        var window = Open([.. Enumerable.Range(1, 30)]);
        window.SetSelect(new() { id = 30 });
        Step();
        // Position 0 is the bottom of the list, where the last of the 30 players stands.
        Assert.Equal(0, Part<ScrollView>(window, "scrollRect").VerticalNormalizedPosition, 0.01f);
    }
}
