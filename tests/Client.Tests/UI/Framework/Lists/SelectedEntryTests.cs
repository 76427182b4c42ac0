using GELM;

/// <summary>Lists that are refreshed when something arrives do not move another entry under the pad's cursor.</summary>
public class SelectedEntryTests : WindowTest
{
    static SceneObject Selected => Ui.eventSystem.Selected!;

    public SelectedEntryTests() => Ui.isButtonMode = true;

    [Fact]
    public void NewLetterDoesNotChangeSelectedOne()
    {
        var page = UIUtil.CreateUI<MailListContentView>("GELM/MailWindow/MailListContent");
        Show(1, 2, 3);
        Settle();
        page.Object.GetAllBelow<MailListBar>()[1].Object.GetAllBelow<Button>(withInactive: false)[0].Select();
        foreach (var letters in new long[][] { [4, 1, 2, 3], [2, 3], [3, 2] })
        {
            Show(letters);
            Assert.Equal(2, Selected.GetAbove<MailListBar>()!.letter.no);
        }

        void Show(params long[] letters) => page.SetBarInfo([.. letters.Select(no => new MailInfo { mail_no = no })], null, null);
    }

    [Fact]
    public void NewFriendDoesNotChangeSelectedOne()
    {
        var page = UIUtil.CreateUI<ApplyCheckContentView>("GELM/ApplyCheck/ApplyCheckContentView");
        int[] players = [];
        page.CreateBarFunc = parent => CharacterDetailBarWithButton.Create(parent).Object;
        page.UpdateBarFunc = (bar, index) => bar.Get<CharacterDetailBarBase>()!.SetInfo(new() { inCharaNo = players[index] });
        Show(1, 2, 3);
        Settle();
        var control = page.Object.GetAllBelow<CharacterDetailBarBase>()[2].Object.GetAllBelow<Button>(withInactive: false)[^1];
        control.Select();
        foreach (var others in new int[][] { [4, 1, 2, 3], [1, 3], [3] })
        {
            Show(others);
            Assert.Equal((3, control.Object.Name), (Selected.GetAbove<CharacterDetailBarBase>()!.playerNo, Selected.Name));
        }

        void Show(params int[] shown)
        {
            players = shown;
            page.UpdateListView(shown.Length);
        }
    }

    [Fact]
    public void DepartedGuildMemberDoesNotChangeSelectedOne()
    {
        new FakeServer().Answer<GetCharacterProfileRequest>(request => new GetCharacterProfileRespons { info = new() { character_no = request.character_no } });
        var page = UIUtil.CreateUI<GuildMemberContentView>(GuildMemberContentView.Path);
        Show(1, 2, 3);
        page.Object.GetAllBelow<GuildMemberBar>(withInactive: false)[2].Object.GetBelow<Button>()!.Select();
        Show(1, 3);
        Assert.Equal(3, Selected.GetAbove<GuildMemberBar>()!.playerNo);

        void Show(params int[] members)
        {
            GuildMemberList.Of(page).Show(new() { leader_no = 1 }, [.. members.Select(no => new GuildMemberInfo { charactor_no = no, name = $"{no}" })]);
            Settle();
        }
    }
}
