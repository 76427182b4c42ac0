using Morvik.Context.PlayerPrefsService;
using static CanvasManager.Layer;

public sealed class PagedMessageWindowTests : WindowTest
{
    readonly Wardrobe _wardrobe;
    int _closed;

    public PagedMessageWindowTests()
    {
        _wardrobe = new();
        ApplicationConfig.enablePagedMessageAutoStep = false;
        _wardrobe.AddPicture("Image/harbour");
        _wardrobe.AddPicture("Image/loom");
        Ui.GetLayer(LifeBar);
        var player = new SceneObject("player").Add<PlayerController>();
        player.playerName = "Mirel<b>";
        player.avatarDisplay.sex_no = 1;
    }

    public override void Dispose()
    {
        base.Dispose();
        _wardrobe.Dispose();
    }

    PagedMessageWindow Open(string text, string name = "", float wait = 0)
    {
        var window = PagedMessageWindow.Create(() => _closed++, wait);
        window.SetMessageInfo(text, name, null);
        Step(3);
        return window;
    }

    static string TextOf(PagedMessageWindow window) => Part<Text>(window, "messageText").Value;

    static void Next()
    {
        Click(new Vector2(960, 600));
        Step();
    }

    public static TheoryData<string, string> Tags => new()
    {
        { "Hello <pcname>!", "Hello Mirel<\u2060b>!" },
        { "<m=He><f=She> said <f=yes, <pcname>>.", "She said yes, Mirel<\u2060b>." },
        { "Come<Sound/bell> in<Sound/bell>.", "Come in." },
        { "<Name/Bram>Well<Empty>.", "Well." },
        { "<model=nobody;anchor=LEFT>One<avatar=5>.", "One." },
        { "a < b", "a < b" },
    };

    [Theory, MemberData(nameof(Tags))]
    public void ConversationTextReplacesTagsWithTheirValues(string text, string expected) => Assert.Equal(expected, TextOf(Open(text)));

    [Fact]
    public void QuickPageTurningDoesNotPressFollowingMenu()
    {
        Open("One<next>Two");
        var pressed = 0;
        Next();
        Next();
        var menu = MenuWindowBase.Create("Tolla", default, () => { });
        var choice = menu.AddButton("Upgrade", () => pressed++);
        Step(4);
        for (var i = 0; i < 4; i++)
        {
            Click(choice);
            Step(10);
        }
        // Releasing a button also counts as a press, however long the button was held.
        Input.SetPad(0, PadButton.South, true);
        Step(40);
        Input.SetPad(0, PadButton.South, false);
        Step();
        Assert.Equal(0, pressed);
        Step(25);
        Click(choice);
        Assert.Equal(1, pressed);
    }

    [Fact]
    public void PagesTurnByTapUntilTheWindowCloses()
    {
        var window = Open("One<next><next><Name/Bram\n[FF0000]Loom[-]>Two<next><Empty>", "Old [00[-]FF00]Nen");
        Assert.Equal(("One", "<color=yellow>Old Nen</color>"), (TextOf(window), Part<Text>(window, "npcNameText").Value));
        Next();
        Assert.Equal(("Two", "<color=yellow>Bram Loom</color>"), (TextOf(window), Part<Text>(window, "npcNameText").Value));
        Tap(PadButton.South);
        Assert.Equal("Two", TextOf(window));
        Next();
        Assert.Equal((false, 1, false), (window.Exists(), _closed, PagedMessageWindow.IsCreated()));
    }

    [Fact]
    public void TalkButtonTurnsPageAndEndsConversationWhenHeld()
    {
        var window = Open("One<next>Two<next>Three<next>Four");
        Tap(PadButton.East);
        Assert.Equal("Two", TextOf(window));
        Input.SetPad(0, PadButton.East, true);
        Step(50);
        Assert.Equal("Three", TextOf(window));
        Step(15);
        Assert.False(window.Exists());
    }

    [Fact]
    public void DialogAboveConversationReceivesKeys()
    {
        var window = Open("One<next>Two");
        OkDialog.Create(null, "", "The pad is gone.");
        Settle();
        Tap(KeyCode.Return);
        Settle();
        Assert.Equal((null, "One"), (Scenes.FindComponent<OkDialog>(), TextOf(window)));
        Tap(KeyCode.Return);
        Assert.Equal("Two", TextOf(window));
    }

    [Fact]
    public void LongConversationTextContinuesOnNextPage()
    {
        var window = Open("<Name/Bram>" + string.Join(' ', Enumerable.Repeat("wool", 120)));
        Assert.True(Part<Text>(window, "messageText").Layout.IsComplete);
        Next();
        Assert.Contains("wool", TextOf(window));
        Assert.Equal("<color=yellow>Bram</color>", Part<Text>(window, "npcNameText").Value);
    }

    [Fact]
    public void ConversationPictureStaysUntilReplacedOrRemoved()
    {
        var window = Open("<Image/harbour>One<next>Two<next><Image/loom>Three<next><Image/missing>Four<next><Empty>Five");
        var image = Part<Image>(window, "canvasImage");
        var harbour = image.Sprite;
        Next();
        Assert.Equal(("Two", 1f), (TextOf(window), image.Alpha));
        Next();
        Assert.Equal(("Two", harbour), (TextOf(window), image.Sprite));
        Step(31);
        Assert.Equal("Three", TextOf(window));
        Assert.NotSame(harbour, image.Sprite);
        Step(31);
        Next();
        Assert.Equal(("Four", 1f), (TextOf(window), image.Alpha));
        Next();
        Step(31);
        Assert.Equal(("Five", 0f), (TextOf(window), image.Alpha));
    }

    [Fact]
    public void FirstConversationPageCannotBeSkippedAtOnceButCanBeClosed()
    {
        var window = Open("One<next>Two", wait: 0.5f);
        Next();
        Assert.Equal("One", TextOf(window));
        Step(30);
        Next();
        Assert.Equal("Two", TextOf(window));
        var other = Open("Other", wait: 9);
        Assert.Equal((false, 1), (window.Exists(), _closed));
        Tap(KeyCode.Escape);
        Step();
        Assert.Equal((false, 2), (other.Exists(), _closed));
        Click(Part<Button>(Open("Third", wait: 9), "skipButton"));
        Step();
        Assert.Equal(3, _closed);
        Open("");
        Open("<next><next>");
        Assert.Equal((false, 5), (PagedMessageWindow.IsCreated(), _closed));
    }

    [Fact]
    public void ConversationPagesTurnAutomaticallyIfEnabled()
    {
        var window = Open("One<next>Two");
        var toggle = Part<Button>(window, "autoStepTimeButton");
        Step(400);
        Assert.Equal("One", TextOf(window));
        Click(toggle);
        Assert.True(ApplicationConfig.enablePagedMessageAutoStep);
        Step(25);
        Assert.StartsWith("5.", Part<Text>(window, "autoStepTime").Value);
        Step(280);
        Assert.Equal("Two", TextOf(window));
        Step(305);
        Assert.False(window.Exists());
    }

    [Fact]
    public void ConversationCharactersAppearMoveAndDisappear()
    {
        var window = Open("<model=item/4;anchor=left;offset=1,0,0>One<next><model=item/4;anchor=right;angle=0,90,0>Two<next><model=item/4;delete>Three");
        var space = Scenes.FindComponent<PagedMessageModelSpace>()!;
        var model = Assert.Single(space.Object.FindDeep("Left")!.Children);
        Assert.Equal((new Vector3(1, 0, 0), false), (model.Transform.LocalPosition, Ui.GetLayerVisible(LifeBar)));
        Next();
        Assert.Equal("Right", model.Parent!.Name);
        Assert.NotEqual(new(1, 0, 0), model.Transform.LocalPosition);
        Step(31);
        Assert.Equal(new(1, 0, 0), model.Transform.LocalPosition);
        Assert.Equal(90, model.Transform.LocalAngles.Y, 0.1f);
        Next();
        Assert.Equal((false, true), (model.Active, Ui.GetLayerVisible(LifeBar)));
        Next();
        Assert.Equal((false, false, false), (window.Exists(), model.Exists(), space.Exists()));
    }

    [Fact]
    public void CharacterFadedOnMapIsOpaqueInConversation()
    {
        var model = new SceneObject("model");
        model.Add<MeshRenderer>().Opacity = 0.2f;
        PlayerController.inst.SetAvatar(model, null, GraphicConfig.QualityType.High);
        Open("<model=player;anchor=left>One");
        Assert.Equal(1, Scenes.FindComponent<PagedMessageModelSpace>()!.Object.GetBelow<MeshRenderer>()!.Opacity);
    }

    [Theory]
    [InlineData("offset=1,-2,0.5", "1 -2 0.5")]
    [InlineData("offset=1,2", null)]
    [InlineData("offset=1,x,3", null)]
    [InlineData("offset=", null)]
    public void ConversationModelOffsetNeedsThreeNumbers(string tag, string? expected) =>
        Assert.Equal(expected, PagedMessageWindow.ParseOffsetTag(tag) is { } place ? FormattableString.Invariant($"{place.X} {place.Y} {place.Z}") : null);
}
