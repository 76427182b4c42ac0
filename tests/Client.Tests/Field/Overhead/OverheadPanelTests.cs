using OverheadPanel;
using static Config.UIConfig;

public sealed class OverheadPanelTests : FieldTest
{
    public OverheadPanelTests()
    {
        UIManager.inst.overheadRoot = OverheadPanelRoot.Create();
        SceneManager.inst.currentField = new() { disp_bar_info = true };
        own.playerCamera.Enabled = true;
        GameLoop.Step();
        own.playerCamera.ResetRotation();
    }

    static FieldPlayerController Visit(string name, Vector3 place)
    {
        var other = SceneManager.opcManager.AddNewOPC(
            new() { inSeatNumber = 5, inPlayerNo = 50, inCharaName = name, teamType = GameConstants.TeamType.Pc },
            place, default, false);
        SceneManager.opcManager.onAdd.Raise(other);
        GameLoop.Step();
        return other;
    }

    static Text NameOf(FieldPlayerController character) => character.overheadPanel!.Object.FindDeep("nameLabel")!.Get<Text>()!;

    [Fact]
    public void NamesFloatOverTheirOwnersAndGoWithThem()
    {
        var other = Visit("<b>Ada</b>", new(3, 0, 2));
        var panel = other.overheadPanel!;
        Assert.True(panel.Object.Active);
        Assert.Equal(Markup.Escape("<b>Ada</b>"), NameOf(other).Value);
        var head = Camera.Main!.WorldToScreen(panel.position3D);
        Assert.Equal(0, Vector2.Distance(new(head.X, head.Y), ScreenSpace.FromWorld(panel.rectTransform.Position, CanvasManager.instance.uiCamera)), 1f);

        other.SetPositionImmediate(new(0, 0, -40), default);
        GameLoop.Step();
        Assert.False(panel.Object.Active);
        SceneManager.opcManager.Remove(other);
        GameLoop.Step();
        GameLoop.Step();
        Assert.False(panel.Exists());
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    [InlineData(2, true)]
    public void TheLifeOfARulerIsSeenHoweverTallItIs(byte barType, bool isSeen)
    {
        var other = Visit("Ada", new(0, 0, 4));
        other.monster = new() { hp_bar_type = barType };
        other.tall = 30;
        GameLoop.Step();
        Assert.Equal(isSeen, other.overheadPanel!.Object.Active);
    }

    [Theory]
    [InlineData(NameDispType.All, true)]
    [InlineData(NameDispType.Party, false)]
    [InlineData(NameDispType.Nobody, false)]
    public void TheSettingsSayWhoseNamesAreSeen(NameDispType names, bool isSeen)
    {
        SceneManager.inst.uiConfig.dispOpcName = names;
        var other = Visit("Ada", new(3, 0, 2));
        Assert.Equal(isSeen, NameOf(other).Object.Active);
        other.isPartyMember = true;
        other.overheadPanel!.UpdateDisplay();
        Assert.Equal(names != NameDispType.Nobody, NameOf(other).Object.Active);
    }

    [Fact]
    public void OfThoseWhoStandInOneLineOnlyTheFirstIsNamed()
    {
        var near = Visit("Ada", new(3, 0, 2));
        var far = Visit("Bertram of the long name", new(3.1f, 0, 2.5f));
        GameLoop.Step(1);
        GameLoop.Step(1);
        Assert.Equal((false, true), (near.overheadPanel!.isCovered, far.overheadPanel!.isCovered));
        Assert.True(near.overheadPanel.Object.SiblingIndex > far.overheadPanel.Object.SiblingIndex);

        far.SetPositionImmediate(new(-5, 0, 2), default);
        GameLoop.Step();
        Assert.False(far.overheadPanel.isCovered);
    }

    [Fact]
    public void NamesBehindButtonsOfTheMainScreenFade()
    {
        UIManager.inst.CreateMainUI();
        UIManager.MainUIVisible = true;
        var panel = Visit("Ada", new(3, 0, 2)).overheadPanel!;
        GameLoop.Step(1);
        Assert.False(panel.isCovered);

        var button = UIManager.inst.mainUI!.gameObject!.GetAllBelow<Button>(withInactive: false)[0];
        button.Object.Rect.Position = panel.rectTransform.Position;
        GameLoop.Step(1.1f);
        GameLoop.Step(1.1f);
        Assert.Equal((true, 0f), (panel.isCovered, panel.GroupState.Alpha));

        UIManager.MainUIVisible = false;
        GameLoop.Step(1.1f);
        GameLoop.Step(1.1f);
        Assert.False(panel.isCovered);

        UIManager.MainUIVisible = true;
        GameLoop.Step(0.01f);
        Assert.True(panel.isCovered);
        UIManager.inst.mainUI.UnregistEvent();
    }

    [Fact]
    public void ANameWarnsOfWhoeverIsFarAboveThePlayer()
    {
        var monster = SceneManager.mobManager.AddNewMob(FirstMonster, 0, new(0, 0, 4));
        own.playerStatus.level = 3;
        monster.stBaseLevel = 14;
        var bar = UIUtil.CreateUI<OverheadLifebar>("GELM/OverheadPanel/OverheadPanelFPC_Multi", UIManager.inst.overheadRoot!.Object);
        bar.parentCtrl = monster;
        Assert.Equal(OverheadLifebar.NameSettingType.MobFarAbove, bar.GetSettingType());
        own.playerStatus.level = 10;
        Assert.Equal(OverheadLifebar.NameSettingType.Mob, bar.GetSettingType());
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(1, 1, 1)]
    [InlineData(3, 3, 2)]
    [InlineData(4, -1, 3)]
    [InlineData(7, -1, 3)]
    [InlineData(8, -1, -1)]
    [InlineData(-1, -1, -1)]
    public void ATournamentMakesEqualWhoWentOutTogether(int place, int league, int tournament) =>
        Assert.Equal((league, tournament), (OverheadIconCtrl.ConvRank(place, isTournament: false), OverheadIconCtrl.ConvRank(place, isTournament: true)));

    [Theory]
    [InlineData(0.8f, 1, 0.6f)]
    [InlineData(0.6f, 1, 0.2f)]
    [InlineData(0.2f, 0.4f, 0)]
    [InlineData(-1, 0, 0)]
    public void LargeMonstersHaveTwoLayers(float rate, float lower, float upper)
    {
        var bar = UIUtil.CreateUI<OverheadLifebar>("GELM/OverheadPanel/OverheadPanelFPC_Multi", UIManager.inst.overheadRoot!.Object);
        bar.SetHpRate(rate);
        Assert.Equal(lower, bar.Object.FindDeep("gauge1")!.Get<Image>()!.FillAmount, 0.001f);
        Assert.Equal(upper, bar.Object.FindDeep("gauge2")!.Get<Image>()!.FillAmount, 0.001f);
    }
}
