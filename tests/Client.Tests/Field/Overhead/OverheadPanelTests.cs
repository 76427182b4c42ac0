/*
 * Checks the panels that float above characters: where they stand, when they are visible, how they
 * make room for each other and what their bars and icons show. The constructor prepares the panel
 * root, the field and the camera, and Visit brings in another player whose panel exists when it
 * returns. Most tests then move a character, change a setting or cover the panel, let frames pass
 * and read the panel's state. The tests of the life bar's name type and gauges create the bar
 * directly, and the rank test only calls a conversion.
 */
using OverheadPanel;
using static Config.UIConfig;
using static OverheadPanel.OverheadPanelAbstract;

public sealed class OverheadPanelTests : FieldTest
{
    public OverheadPanelTests()
    {
        UIManager.inst.overheadRoot = OverheadPanelRoot.Create();
        SceneManager.inst.currentField = new() { disp_bar_info = true };
        own.playerCamera.Enabled = true;
        GameLoop.Step();
        // The tests use fixed world coordinates and compare places on the screen, so the camera
        // has to start from the same rotation each time.
        own.playerCamera.ResetRotation();
    }

    /// <summary>
    /// Raises onAdd by hand after adding the player and runs a frame; callers rely on overheadPanel
    /// being set afterwards. The player number is ten times the seat, so seat 5 is player 50, and
    /// tests with several visitors pass different seats.
    /// </summary>
    static FieldPlayerController Visit(string name, Vector3 place, int seat = 5)
    {
        var other = SceneManager.opcManager.AddNewOPC(
            new() { inSeatNumber = seat, inPlayerNo = seat * 10, inCharaName = name, teamType = GameConstants.TeamType.Pc },
            place, default, false);
        SceneManager.opcManager.onAdd.Raise(other);
        GameLoop.Step();
        return other;
    }

    static Text NameOf(FieldPlayerController character) => character.overheadPanel!.Object.FindDeep("nameLabel")!.Get<Text>()!;

    [Fact]
    public void NameLabelFollowsPlayerAndDisappearsWithPlayer()
    {
        var other = Visit("<b>Ada</b>", new(3, 0, 2));
        var panel = other.overheadPanel!;
        Assert.True(panel.Object.Active);
        // A player's name may contain markup. It has to arrive escaped, so that the tags are shown
        // as text and do not format the label.
        Assert.Equal(Markup.Escape("<b>Ada</b>"), NameOf(other).Value);
        // The two positions come from different cameras, the head from the main camera and the
        // label from the UI camera, so they are compared on the screen, with a tolerance of one
        // unit.
        var head = Camera.Main!.WorldToScreen(panel.position3D);
        Assert.Equal(0, Vector2.Distance(new(head.X, head.Y), ScreenSpace.FromWorld(panel.rectTransform.Position, CanvasManager.instance.uiCamera)), 1f);

        other.SetPositionImmediate(new(0, 0, -40), default);
        GameLoop.Step();
        Assert.False(panel.Object.Active);
        SceneManager.opcManager.Remove(other);
        GameLoop.Step();
        GameLoop.Step();
        // The variable still refers to the panel after its removal, so Exists is asked instead of
        // comparing with null.
        Assert.False(panel.Exists());
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    [InlineData(2, true)]
    public void BossHealthBarIsVisibleRegardlessOfBossHeight(byte barType, bool isSeen)
    {
        var other = Visit("Ada", new(0, 0, 4));
        other.monster = new() { hp_bar_type = barType };
        // With a height of 30 at a distance of 4, the top of the boss is far above the view. Bar
        // types 1 and 2 must be visible all the same.
        other.tall = 30;
        GameLoop.Step();
        Assert.Equal(isSeen, other.overheadPanel!.Object.Active);
    }

    /// <summary>
    /// The visitor is a stranger at first, so only All shows the name. Once the visitor is a party
    /// member, Party shows it too, and Nobody still hides it.
    /// </summary>
    [Theory]
    [InlineData(NameDispType.All, true)]
    [InlineData(NameDispType.Party, false)]
    [InlineData(NameDispType.Nobody, false)]
    public void SettingsDetermineWhoseNamesAreVisible(NameDispType names, bool isSeen)
    {
        SceneManager.inst.uiConfig.dispOpcName = names;
        var other = Visit("Ada", new(3, 0, 2));
        Assert.Equal(isSeen, NameOf(other).Object.Active);
        other.isPartyMember = true;
        // Party membership is changed directly on the character, so the panel is told to apply it
        // at once.
        other.overheadPanel!.UpdateDisplay();
        Assert.Equal(names != NameDispType.Nobody, NameOf(other).Object.Active);
    }

    static Detail DetailOf(FieldPlayerController character) => character.overheadPanel!.detail;

    /// <summary>
    /// Uses frames of a sixtieth of a second, so Pass(60) gives the labels one second to settle.
    /// </summary>
    static void Pass(int frames)
    {
        for (var i = 0; i < frames; i++)
            GameLoop.Step(1 / 60.0);
    }

    // A click with the mouse reaches the ground behind the name.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyFingerOnPlayerNameOpensProfile(bool isFinger)
    {
        List<int> profiles = [];
        PlayerProfile.open = (player, _) => profiles.Add(player);
        var other = Visit("Ada", new(3, 0, 2));
        Pass(60);
        var name = NameOf(other).Object.Rect;
        // The centre of the name's rectangle is taken from local to world space and then to the
        // screen, because TapPanel expects a place on the screen.
        var place = ScreenSpace.FromWorld(Vector3.Transform(new(name.Area.Center, 0), name.World), CanvasManager.instance.uiCamera);
        if (isFinger)
            Input.SetFinger(0, TouchPhase.Began, place);
        GameLoop.Step();
        own.TapPanel(place);
        // Checks both effects together: a finger opens the profile and sets no goal, while without
        // a finger the same tap sets a goal and opens nothing.
        Assert.Equal((isFinger, !isFinger), (profiles.Contains(other.playerNo), own.goal is not null));
    }

    [Fact]
    public void CrowdedNameLabelsDoNotOverlap()
    {
        // The six players stand almost in one line, 0.02 apart sideways and 1 apart in depth, so
        // their labels compete for the same place. The first is nearest and must keep its full
        // label unmoved.
        FieldPlayerController[] row = [.. Enumerable.Range(0, 6).Select(i => Visit("Bertram", new(3 + i * 0.02f, 0, 2 + i), seat: 5 + i))];
        Pass(60);
        Assert.Equal(Detail.All, DetailOf(row[0]));
        Assert.Equal(Vector2.Zero, row[0].overheadPanel!.aside);
        var areas = row.Select(other => other.overheadPanel!).Where(panel => panel.detail < Detail.Nothing).Select(panel =>
        {
            // RoomFor gives the area relative to the panel. Adding place and aside brings the
            // areas of different panels into common coordinates, so they can be compared.
            var room = panel.RoomFor(panel.detail);
            return room with { X = room.X + panel.place.X + panel.aside.X, Y = room.Y + panel.place.Y + panel.aside.Y };
        }).ToArray();
        // With fewer than two visible labels the loop below would compare nothing and pass without
        // proving anything.
        Assert.True(areas.Length > 1);
        for (var i = 0; i < areas.Length; i++)
        {
            // Comparing only with earlier areas covers each pair once. The margin of 0.01 lets
            // labels touch at their upper and lower edges.
            foreach (var other in areas[..i])
                Assert.False(areas[i].X < other.XMax && other.X < areas[i].XMax && areas[i].Y < other.YMax - 0.01f && other.Y < areas[i].YMax - 0.01f);
        }
    }

    [Fact]
    public void NameLabelsStayStableWhilePlayersPassEachOther()
    {
        var one = Visit("Ada", new(3, 0, 2));
        var other = Visit("Bertram", new(3.1f, 0, 2.2f), seat: 6);
        Pass(60);
        var changes = 0;
        for (var i = 0; i < 120; i++)
        {
            // Counts as a change when a label shows more or less detail, or starts or stops being
            // pushed upwards; small movements do not count.
            var before = (DetailOf(one), DetailOf(other), one.overheadPanel!.aside.Y > 0, other.overheadPanel!.aside.Y > 0);
            // Ada swings between depths 1.9 and 2.3 and so passes Bertram at 2.2 again and again,
            // about nine full swings in 120 frames. Labels that simply followed the order of depth
            // would change far more often than the one time allowed.
            one.SetPositionImmediate(new(3, 0, 2.1f + MathF.Sin(i * 0.5f) * 0.2f), default);
            Pass(1);
            if (before != (DetailOf(one), DetailOf(other), one.overheadPanel.aside.Y > 0, other.overheadPanel.aside.Y > 0))
                changes++;
        }
        Assert.InRange(changes, 0, 1);
    }

    [Fact]
    public void NameLabelsDoNotCoverOwnCharacter()
    {
        var small = Visit("Ada", own.Transform.Position - own.Transform.Forward * 0.6f);
        small.tall = 0.8f;
        Pass(60);
        var panel = small.overheadPanel!;
        var room = panel.RoomFor(panel.detail);
        // The point one unit above the feet serves as the middle of the body. It is converted to
        // the root's local coordinates, in which the panel's anchored position is given.
        var middle = Camera.Main!.WorldToScreen(own.Transform.Position + new Vector3(0, 1, 0));
        Assert.True(ScreenSpace.TryGetLocal(UIManager.inst.overheadRoot!.Object.Rect, new(middle.X, middle.Y), CanvasManager.instance.uiCamera, out var body));
        Assert.True(Math.Abs(panel.rectTransform.AnchoredPosition.X - body.X) > room.Width / 2);
    }

    [Fact]
    public void NameLabelsFadeBehindMainScreenButtons()
    {
        UIManager.inst.CreateMainUI();
        UIManager.MainUIVisible = true;
        var panel = Visit("Ada", new(3, 0, 2)).overheadPanel!;
        GameLoop.Step(1);
        Assert.Equal(1, panel.GroupState.Alpha);

        var button = UIManager.inst.mainUI!.gameObject!.GetAllBelow<Button>(withInactive: false)[0];
        // The button is placed exactly on the label. The label fades out over the next steps, and
        // returns when the main screen is hidden.
        button.Object.Rect.Position = panel.rectTransform.Position;
        GameLoop.Step(1.1f);
        GameLoop.Step(1.1f);
        Assert.Equal(0, panel.GroupState.Alpha);

        UIManager.MainUIVisible = false;
        GameLoop.Step(1.1f);
        GameLoop.Step(1.1f);
        Assert.Equal(1, panel.GroupState.Alpha);

        UIManager.MainUIVisible = true;
        // This step lasts only 0.01 seconds: when the main screen comes back, the label must be
        // gone at once instead of fading.
        GameLoop.Step(0.01f);
        Assert.Equal(0, panel.GroupState.Alpha);
        UIManager.inst.mainUI.UnregistEvent();
    }

    [Fact]
    public void ButtonsScrolledOutOfViewDoNotFadeNameLabels()
    {
        UIManager.inst.CreateMainUI();
        UIManager.MainUIVisible = true;
        var panel = Visit("Ada", new(3, 0, 2)).overheadPanel!;
        var list = new SceneObject("chat", UIManager.inst.mainUI!.gameObject!, isUi: true);
        list.Add<RectMask>();
        var line = new SceneObject("old line", list, isUi: true);
        line.Add<Button>();
        // The button covers the label in both cases and only the mask moves. With the list 400
        // units lower the button is cut off and must not count; with the list on the label it
        // does.
        Assert.Equal(1, AlphaWithListAt(panel.rectTransform.Position + new Vector3(0, -400, 0)));
        Assert.Equal(0, AlphaWithListAt(panel.rectTransform.Position));
        UIManager.inst.mainUI.UnregistEvent();

        float AlphaWithListAt(Vector3 place)
        {
            list.Rect.Position = place;
            // Moving the list carries its child along, so the line must be put back on the label
            // after the list has moved.
            line.Rect.Position = panel.rectTransform.Position;
            GameLoop.Step(1.1f);
            GameLoop.Step(1.1f);
            return panel.GroupState.Alpha;
        }
    }

    [Fact]
    public void NameLabelWarnsOfMonsterFarAbovePlayerLevel()
    {
        var monster = SceneManager.mobManager.AddNewMob(FirstMonster, 0, new(0, 0, 4));
        own.playerStatus.level = 3;
        monster.stBaseLevel = 14;
        var bar = UIUtil.CreateUI<OverheadLifebar>("GELM/OverheadPanel/OverheadPanelFPC_Multi", UIManager.inst.overheadRoot!.Object);
        bar.parentCtrl = monster;
        // Level 14 is 11 above the player's 3 and earns the warning. A reincarnation monster keeps
        // its own type despite that gap, and at player level 10 a gap of 4 gives the ordinary
        // type.
        Assert.Equal(OverheadLifebar.NameSettingType.MobFarAbove, bar.GetSettingType());
        monster.monster = new() { is_reincarnation_mob = true };
        Assert.Equal(OverheadLifebar.NameSettingType.MobRein, bar.GetSettingType());
        monster.monster = null;
        own.playerStatus.level = 10;
        Assert.Equal(OverheadLifebar.NameSettingType.Mob, bar.GetSettingType());
    }

    /// <summary>
    /// Places count from zero. In a league, place 3 keeps its own rank and 4 has none; in a
    /// tournament, places 4 and 7 share rank 3 and place 8 is the first without one. A negative
    /// place gives -1 in both.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(1, 1, 1)]
    [InlineData(3, 3, 2)]
    [InlineData(4, -1, 3)]
    [InlineData(7, -1, 3)]
    [InlineData(8, -1, -1)]
    [InlineData(-1, -1, -1)]
    public void PlayersEliminatedInSameTournamentRoundShareRankIcon(int place, int league, int tournament) =>
        Assert.Equal((league, tournament), (OverheadIconCtrl.ConvRank(place, isTournament: false), OverheadIconCtrl.ConvRank(place, isTournament: true)));

    /// <summary>
    /// Each gauge covers half of the health. At 0.8 the lower one is full and the upper one shows
    /// 0.8 * 2 - 1 = 0.6; at 0.2 the lower one shows 0.4 and the upper one is empty. A negative
    /// rate counts as empty.
    /// </summary>
    [Theory]
    [InlineData(0.8f, 1, 0.6f)]
    [InlineData(0.6f, 1, 0.2f)]
    [InlineData(0.2f, 0.4f, 0)]
    [InlineData(-1, 0, 0)]
    public void LargeMonsterHealthBarHasTwoLayers(float rate, float lower, float upper)
    {
        var bar = UIUtil.CreateUI<OverheadLifebar>("GELM/OverheadPanel/OverheadPanelFPC_Multi", UIManager.inst.overheadRoot!.Object);
        bar.SetHpRate(rate);
        Assert.Equal(lower, bar.Object.FindDeep("gauge1")!.Get<Image>()!.FillAmount, 0.001f);
        Assert.Equal(upper, bar.Object.FindDeep("gauge2")!.Get<Image>()!.FillAmount, 0.001f);
    }
}
