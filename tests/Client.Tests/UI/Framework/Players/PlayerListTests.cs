/// <summary>
/// Checks the player cards and the list that holds them. Controllers are made with Create and
/// filled with profiles, commands or cells; the tests then read the texts of their views or press
/// buttons and see what the callbacks report.
/// </summary>
public class PlayerListTests : WindowTest
{
    static GetCharacterProfileRespons Profile(int no, string name = "Mirel") =>
        new() { info = new() { character_no = no, character_name = name, level = 42, message = "<b>Hi" } };

    [Fact]
    public void PlayerCardShowsProfileAndGuildRank()
    {
        StringTable.SetStringTable(StringTable.TableData.CharacterBarUI4, "No. {0}");
        var cell = GuildMemberListCellViewController.Create(Profile(1234567), new() { sub_leader_flg = 1 });
        var view = cell.contentView;
        // The number is grouped in thousands before it goes into the format. The word joiner after
        // the less-than sign keeps a player's message from being read as rich text.
        Assert.Equal(("No. 1,234,567", "Lv42", "<\u2060b>Hi", true), (view.idText.Value, view.levelText.Value, view.messageText.Value, view.degreeIconImage.Enabled));
        // Without guild data the rank icon is switched off and the login text becomes dashes.
        cell.guildMemberInfo = default;
        Assert.Equal((false, "-----"), (view.degreeIconImage.Enabled, view.loginText.Value));
    }

    [Fact]
    public void PlayerCardReportsPressedButton()
    {
        var cell = PlayerListCommandCellViewController.Create();
        var pressed = new List<int>();
        cell.SetCommand(["a", "b", "c"], (_, _) => { });
        // The second call replaces the first set of commands, so two buttons remain and not five.
        // The index counts from zero, so "Look" reports 1.
        cell.SetCommand(["Invite", "Look"], (index, _) => pressed.Add(index));
        Step();
        var buttons = cell.contentView.buttonArea.Object.GetAllBelow<Button>(withInactive: false);
        Assert.Equal(2, buttons.Count);
        buttons[1].OnClick.Raise();
        Assert.Equal([1], pressed);
    }

    [Fact]
    public void PlayerListReportsClickedCardAndSorting()
    {
        var page = PlayerListContentViewController.Create();
        // The list has to be on a layer of the interface before a simulated click can reach its
        // cards.
        page.Object.SetParent(Ui.GetLayer(CanvasManager.Layer.SceneUI), keepWorld: false);
        Step();
        var clicked = 0;
        // Neither -1 here nor 0 above is a value the test expects, so a callback that is not
        // called makes it fail.
        var sort = -1;
        page.onClickCell.Add(cell => clicked = cell.characterProfileRespons!.info.character_no);
        page.onChangeSortType.Add(index => sort = index);
        page.SetSortLabels(["Level"]);
        page.SetSortLabels(["Name", "Job"]);
        page.view.sortSelect.Value = 2;
        for (var i = 1; i <= 2; i++)
        {
            var cell = PlayerListCellViewController.Create();
            cell.characterProfileRespons = Profile(i);
            page.AddCell(cell);
        }
        Step();
        // The second card holds the profile with number 2, which is what the click has to report.
        Click(page.cellControllerList[1].contentView.button);
        Assert.Equal((2, 2), (clicked, sort));
        page.ClearCellAll();
        Step();
        Assert.Empty(page.view.contentArea.Object.Children);
    }
}
