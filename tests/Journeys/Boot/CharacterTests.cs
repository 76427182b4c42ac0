/*
 * Walks through the title screen, the creation and list of characters and the choice of a channel
 * by pressing the buttons and keys that a player would use. The tests are written in terms of a
 * few helpers: Open finds a window that is ready for input, Press waits for it and clicks one of
 * its buttons, and Answer, Told, Create and Name build on Press for whole dialogs. Since each
 * helper waits for its window, the order of calls in a test is the order in which the windows must
 * appear. Server objects are touched directly only to prepare a situation or to check its result.
 */
using GELM;
using static StringTable;
using static StringTable.TableData;

/// <summary>
/// Characters can be created, selected and deleted with buttons and keys alone, from the title screen to the game world and back.
/// </summary>
public sealed class CharacterTests : Journey
{
    /// <summary>
    /// A login that has succeeded may still be working, and the scene may still forbid play, so all
    /// three conditions are needed.
    /// </summary>
    static bool IsPlaying => NetManager.inst is { isLogin: true, isLoginWorking: false } && !SceneManager.invalidGamePlay;
    static IEnumerable<string?> Names => GameSystem.inst.charaListDatas.charaListRes?.inCharaInfo!.Select(character => character.inCharaName) ?? [];

    /// <summary>
    /// xUnit creates an instance of the class for each test case, so each case begins anew.
    /// </summary>
    public CharacterTests() => Begin();

    public override void Dispose()
    {
        // The flag is static and would otherwise carry over into later tests.
        GameSystemBase.DevelopFlag = false;
        base.Dispose();
    }

    [Fact]
    public void CharactersCanBeCreatedSelectedAndDeleted()
    {
        Press<TitleWindow>("tapToStartButton");
        Assert.Equal(GetStringTable(CharacterCreateUI23), Told());
        // The guest takes the name Suli, and the table below forbids one word, so the next two
        // attempts fail for different reasons. GameMaster differs from the forbidden word in its
        // capitals, which must not help.
        _ = new Guest(Server, "Suli", (condition, what) => Until(condition, what));
        Server.Tables.wordNGChatData.Create(TableFile.Write([Forbidden("gamemaster")]));
        // Without a character there is no list to return to, so there is no button for it. Once
        // Mirel exists, the same window has one.
        Assert.DoesNotContain(Scenes.FindComponents<Button>(), button => button.Object.Name == "backButton");
        Press<CharacterCreateWindow>("femaleButton");
        Create("Suli");
        Assert.Equal(GetStringTable(CharacterCreateUI21), Told());
        Create("GameMaster");
        Assert.Equal(GetStringTable(CharacterCreateUI22), Told());
        Create("Mirel");
        Until(() => IsPlaying, "the field");
        Assert.Equal(("Mirel", 1), (PlayerController.inst.playerName, PlayerController.inst.avatarDisplay.sex_no));

        NetManager.inst.LogoutStart();
        Press(bar => bar.type == CharacterSelectBar.Type.Empty);
        Press<CharacterCreateWindow>("backButton");
        Press<YesNoDialog>("yesButton");
        Press(bar => bar.type == CharacterSelectBar.Type.Empty);
        Create("Torvan");
        Until(() => Open<CharacterSelectWindow>() is { selectedBar.info.inCharaName: "Torvan" }, "the list, with the new one chosen");
        Assert.Equal(["Mirel", "Torvan"], Names);

        // Enables developer mode, in which a character is deleted immediately instead of after a minute.
        GameSystemBase.DevelopFlag = true;
        Press<CharacterSelectWindow>("deleteButton");
        // Three answers lead to the countdown, whose button calls the deletion off. In the second
        // round the fourth answer carries it out.
        Answer(3);
        Press<CountDownOkDialog>("button");
        Press<CharacterSelectWindow>("deleteButton");
        Assert.Equal(["Mirel", "Torvan"], Names);
        Answer(4);
        Assert.Equal(GetStringTable(CharacterSelectUI11, "Torvan"), Told());
        Until(() => Names.SequenceEqual(["Mirel"]), "the end of Torvan");

        // With a date that does not match, the entry ends in a notice about an update and leads
        // back to the title. The entry after that must succeed.
        GlobalResources.XlsDatDateInfo = "yesterday";
        Press<CharacterSelectWindow>("okButton");
        Press<ChannelSelectWindow>("okButton");
        Assert.Equal(GetStringTable(ApplicationMasterUpdateText), Told());
        Press<TitleWindow>("tapToStartButton");

        Press<CharacterSelectWindow>("okButton");
        Press<ChannelSelectWindow>("okButton");
        Until(() => IsPlaying, "the field again");
        Assert.Equal("Mirel", PlayerController.inst.playerName);
        Assert.DoesNotContain(Logged, line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void CharacterMarkedForRenamingNeedsNewNameAtNextLogin()
    {
        Press<TitleWindow>("tapToStartButton");
        Told();
        Press<CharacterCreateWindow>("femaleButton");
        Create("Mirel");
        Until(() => IsPlaying, "the field");
        var character = Server.World.Players.Single().Character;
        character.NeedsName = true;
        Server.Characters.Save(character);
        // A character that must be renamed can be played under its old name until its player logs out. A lost connection does not count as
        // a logout.
        Server.World.Players.Single().Session.End();
        Assert.Equal(SystemUI8, Told());
        Until(() => IsPlaying, "the field after a lost line");
        NetManager.inst.LogoutStart();

        Press<CharacterSelectWindow>("okButton");
        // Only the name is asked for here. Create would wait for the creation window, which does
        // not open.
        Name("Torvan");
        Until(() => Open<CharacterSelectWindow>() is { selectedBar.info: { inCharaName: "Torvan", need_rename: false } }, "the new name in the list");
        Press<CharacterSelectWindow>("okButton");
        Press<ChannelSelectWindow>("okButton");
        Until(() => IsPlaying, "the field again");
        Assert.Equal("Torvan", PlayerController.inst.playerName);
    }

    [Fact]
    public void DeletingLastGuildMemberWarnsThatGuildWillDisband()
    {
        Press<TitleWindow>("tapToStartButton");
        Told();
        Create("Mirel");
        Until(() => IsPlaying, "the field");
        var master = Server.World.Players.Single();
        // Level and money are set to just what the founding of a guild requires.
        master.Character.Level = Server.Tables.constData.guildCreateNeedLv;
        master.Character.Money = Server.Tables.constData.guildCreateCostMoney;
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Server.Get<Guilds>().Found(master, "Looms"));
        NetManager.inst.LogoutStart();

        GameSystemBase.DevelopFlag = true;
        Press<CharacterSelectWindow>("deleteButton");
        // Two questions come before the warning about the guild. The next two answers are for the
        // warning and one more question, and the last one confirms during the countdown. That
        // makes five, against four for Torvan, who has no guild.
        Answer(2);
        Until(() => Open<YesNoDialog>()?.messageText.Value.StartsWith("The guild Looms ends with this") is true, "a word about the guild");
        Answer(2);
        Until(() => Open<CountDownOkDialog>() is not null, "a minute to think");
        Answer(1);
        Assert.Equal(GetStringTable(CharacterSelectUI11, "Mirel"), Told());
        Assert.Empty(Server.Get<Guilds>().All);
    }

    [Fact]
    public void AdditionalCharacterSlotCanBeBoughtInCharacterList()
    {
        Press<TitleWindow>("tapToStartButton");
        Told();
        Create("Mirel");
        Until(() => IsPlaying, "the field");
        var account = Server.Accounts.Of(Server.World.Players.Single().Character);
        Server.Get<Purse>().Give(account, 500);
        NetManager.inst.LogoutStart();
        Press(bar => bar.type == CharacterSelectBar.Type.Extension);
        Press<WebItemDirectBuyWindow>("okButton");
        Assert.Equal(GetStringTable(CharacterSelectUI22), Told());
        Until(() => Open<CharacterSelectWindow>() is not null, "the list with another place");
        // One place is taken by Mirel, so five empty ones mean six in all after the purchase.
        Assert.Equal(5, Scenes.FindComponents<CharacterSelectBar>().Count(bar => bar.type == CharacterSelectBar.Type.Empty));
        Assert.True(account.GivenCoins < 500);
    }

    [Fact]
    public void TitleScreenMenuOpensAndClosesAndEscapeKeyQuitsGame()
    {
        Press<TitleWindow>("menuButton");
        Until(() => Drawers.All(drawer => drawer is { isOpen: true, animationing: false }), "open drawers");
        // While the drawers are open, a tap on the start button only closes them, and the title
        // stays.
        Press<TitleWindow>("tapToStartButton");
        Until(() => Drawers.All(drawer => !drawer.isOpen && !drawer.animationing), "closed drawers");
        Assert.Equal("SceneTitle", Scenes.Active.Name);

        PressEscape();
        Press<YesNoDialog>("noButton");
        // Open would not do here, as it also returns null for a dialog that still exists but takes
        // no input.
        Until(() => Scenes.FindComponent<YesNoDialog>() is null, "the title again");
        PressEscape();
        Press<YesNoDialog>("yesButton");
        Until(() => GameLoop.IsQuitting, "the end");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EnterKeyStartsGameAfterTitleDialogWasClosed(bool closesByKey)
    {
        Press<TitleWindow>("langChangeButton");
        Until(() => Open<SelectValueDialog>() is not null, "the languages");
        if (closesByKey)
        {
            Input.SetKey(KeyCode.Escape, true);
            Step();
            Input.SetKey(KeyCode.Escape, false);
        }
        else
            Press<SelectValueDialog>("noButton");
        Until(() => Scenes.FindComponent<SelectValueDialog>() is null && Open<TitleWindow>() is not null, "the title again");
        Input.SetKey(KeyCode.Return, true);
        // The key is held for one step and then released, so that the client sees a single press.
        Step();
        Input.SetKey(KeyCode.Return, false);
        Assert.Equal(GetStringTable(CharacterCreateUI23), Told());
    }

    [Fact]
    public void LanguageChangeReloadsTitleScreen()
    {
        Press<TitleWindow>("langChangeButton");
        // Kept for comparison, because a window of the same class is open before and after the
        // reload.
        var before = Open<TitleWindow>();
        Until(() => Open<SelectValueDialog>() is not null, "the languages");
        Open<SelectValueDialog>()!.Select(0);
        Press<SelectValueDialog>("yesButton");
        Until(() => Open<TitleWindow>() is { } title && title != before, "another title");
        Assert.Equal(GameConstants.GetEnableUiLanguageTypes(false, languageType)[0], uiLanguageType);
        Assert.False(string.IsNullOrEmpty(GetStringTable(TitleUI17)));
        Assert.False(NetManager.inst.isLogin);
    }

    static IEnumerable<DrawerControl> Drawers => Scenes.FindComponents<DrawerControl>();

    /// <summary>
    /// Returns the topmost window of a class, or null if it takes no input. Windows that belong to a scene take no input while the scene
    /// loads or saves.
    /// </summary>
    static T? Open<T>() where T : Component
    {
        var isScene = typeof(T) == typeof(TitleWindow) || typeof(T) == typeof(CharacterCreateWindow) || typeof(T) == typeof(CharacterSelectWindow);
        if (ConnectingDialogControl.inst.exist || !FadeView.instance.isIdle || isScene && Scenes.FindComponents<TaskControl>().Exists(control => control.isBusy))
            return null;
        // A window without a GroupState counts as open. One whose state does not block input is
        // passed over, so an earlier window of the class can be returned instead.
        return Scenes.FindComponents<T>().FindLast(window => window.Object.Get<GroupState>() is null or { BlocksInput: true });
    }

    void Press<T>(string button) where T : Component
    {
        Until(() => Open<T>() is not null, $"{typeof(T).Name} with its {button}");
        // Waits two frames, because the window's border gets its final height only then.
        Step();
        Step();
        Click(Open<T>()!.Object.FindDeep(button)!.Get<Button>()!);
    }

    /// <summary>
    /// Clicks the first bar in the list of characters that meets the condition, so with several
    /// empty places the first one found is used.
    /// </summary>
    void Press(Predicate<CharacterSelectBar> which)
    {
        Until(() => Open<CharacterSelectWindow>() is not null, "the list of characters");
        Click(Scenes.FindComponents<CharacterSelectBar>().Find(which)!);
    }

    void PressEscape()
    {
        Until(() => Open<TitleWindow>() is not null, "the title");
        Input.SetKey(KeyCode.Escape, true);
        Step();
        Input.SetKey(KeyCode.Escape, false);
        Step();
    }

    /// <summary>
    /// Says yes to a number of questions in a row. Press waits for each dialog, so a number that is
    /// too high ends in a timeout, and one that is too low leaves a question open.
    /// </summary>
    void Answer(int questions)
    {
        for (var n = 0; n < questions; n++)
            Press<YesNoDialog>("yesButton");
    }

    /// <summary>
    /// Waits for a message, closes it and returns its text. The text is read first, because the
    /// dialog may be gone once its button is pressed.
    /// </summary>
    string Told()
    {
        Until(() => Open<OkDialog>() is not null, "a message");
        var text = Open<OkDialog>()!.messageText.Value;
        Press<OkDialog>("button");
        return text;
    }

    void Create(string name)
    {
        Press<CharacterCreateWindow>("okButton");
        Name(name);
    }

    /// <summary>
    /// Enters a name and confirms it twice, first in the dialog itself and then in the question
    /// that follows. A refusal by the server comes only after both, and the caller reads it with
    /// Told.
    /// </summary>
    void Name(string name)
    {
        Until(() => Open<PlayerNameInputDialog>() is not null, "the question for a name");
        Open<PlayerNameInputDialog>()!.Object.GetBelow<InputField>()!.Text = name;
        Press<PlayerNameInputDialog>("yesButton");
        Press<YesNoDialog>("yesButton");
    }

    /// <summary>
    /// Writes the fields of a single record in the layout of the table of forbidden words. The
    /// caller passes the bytes to TableFile.Write, which makes a table of them.
    /// </summary>
    static byte[] Forbidden(string word)
    {
        using var writer = new BinaryStreamWriter();
        new WordNGChatElement { NGWord = word }.Fields(new RecordWriter(new WordNGChatData(), writer));
        return writer.ToBytes();
    }
}
