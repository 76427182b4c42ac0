using static PlayerSort.SortType;

public sealed class FriendChoiceTests : FieldTest
{
    static readonly DateTime Today = new(2027, 1, 10);

    [Theory]
    [InlineData(ENTRY, "zoe Ann Kit Moe Ida")]
    [InlineData(LAST_LOGIN, "Kit Ann Moe zoe Ida")]
    [InlineData(NAME, "Ann Ida Kit Moe zoe")]
    [InlineData(LV_DESCENDING, "Ida Moe Kit Ann zoe")]
    public void PlayerListIsSortedInSelectedOrder(PlayerSort.SortType order, string names)
    {
        var players = PlayerListData.Convert([
            new FriendInfo { inCharaName = "zoe", inLevel = 1, login_date = Today.AddDays(-7) },
            new FriendInfo { inCharaName = "Ann", inLevel = 2, inLogined = true, autohunt_flag = 1 },
            new FriendInfo { inCharaName = "Kit", inLevel = 3, inLogined = true },
            new FriendInfo { inCharaName = "Moe", inLevel = 4, login_date = Today.AddDays(-1) },
            new FriendInfo { inCharaName = "Ida", inLevel = 5 }]);
        players.Sort((a, b) => PlayerSort.Sort(order, a, b));
        Assert.Equal(names, string.Join(' ', players.Select(player => player.inCharaName)));
    }

    [Fact]
    public void FriendSelectionRespectsRequestedNumber()
    {
        GameSystem.inst.friendDatas.friendInfoList.AddRange([new() { inCharaNo = 1, inCharaName = "Ann" }, new() { inCharaNo = 2, inCharaName = "Kit" }]);
        List<PlayerListData>? chosen = null;
        var window = PlayerSelectWindowController.Create(1, null);
        window.resultFunc = players => chosen = players;
        Settle();
        var page = (PlayerSelectContentView)window.currentCategoryInfo!.contentView!;
        Press("Ann");
        Press("Kit");
        Assert.Equal((1, 1), (page.targetList.Count, page.selectedList.Count));
        Press("Ann");
        Press("Kit");
        Click(page.decideButton);
        Assert.Equal(["Kit"], chosen!.Select(player => player.inCharaName));

        void Press(string name)
        {
            Click(Scenes.FindComponents<PlayerListCommandCellView>().Find(cell => cell.Object.ActiveInHierarchy && cell.nameText.Value == name)!.button);
            Settle();
        }
    }
}
