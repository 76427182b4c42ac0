/*
 * Checks the main menu: its categories, badges and tutorial pointer, and which entries can be used
 * on a map. Visible behaviour is tested by clicking the category openers and waiting for the
 * animation, while rules are queried directly from MainMenuExec, which reads the current field.
 * HudTest creates a fresh main screen for each test, so a test begins with the menu in its initial
 * state.
 */
using static MainMenuExec.UIManagerKind;

public class MainMenuTests : HudTest
{
    MainMenuCategoryAbstract Menu => screen.mainMenuPanel.categoryMenu;
    /// <summary>
    /// Several categories have a child named Opener, so the category must be found first.
    /// </summary>
    Button Opener(string category) => Menu.Object.FindDeep(category)!.FindDeep("Opener")!.Get<Button>()!;
    SceneObject Entries(string name) => screen.mainMenuPanel.Object.FindDeep(name)!;
    static bool IsClosedDoor => Ui.Object.FindDeep("ClosedNotice").Exists();

    void Press(Component on)
    {
        Click(on);
        Settle();
    }

    [Fact]
    public void OneCategoryIsOpenAtATime()
    {
        Press(Opener("Self"));
        Press(Opener("Game"));
        Assert.Equal(MainMenuCategoryAbstract.Categoty.Type.Menu3, Menu.currentCategory.type);
        Assert.False(Entries("SelfEntries").Active);
        // A second press on the open category closes it but leaves the menu itself open.
        Press(Opener("Game"));
        Assert.False(Menu.isOpenCategory);
        Assert.True(Menu.isOpen);
    }

    [Fact]
    public void MenuEntryWithoutWindowShowsNotice()
    {
        // No window belongs to 999, so a notice appears instead of an exception.
        MainMenuExec.CreateUIManager((MainMenuExec.UIManagerKind)999);
        Step();
        Assert.True(IsClosedDoor);

        // Opening a window hides the main screen. The log out entry then replaces it with a
        // question.
        MainMenuExec.CreateUIManager(CONFIG);
        Assert.False(UIManager.MainUIVisible);
        Assert.True(game.nowWindowManager.Exists());
        MainMenuExec.CreateUIManager(LOG_OUT);
        Assert.NotNull(game.nowWindowManager!.Get<YesNoDialog>());
    }

    [Fact]
    public void TutorialLeavesOnlyRequiredButtonsEnabled()
    {
        // The masks name what stays enabled: 0x40 leaves the second shortcut, and 0x80 leaves only
        // STATUS on page 0.
        screen.SetShopMenuVisible(0x40);
        Assert.Equal([false, true, false], Enumerable.Range(0, 3).Select(i => screen.shortcutMenuPanel.GetShortCutButton(i)!.buttonEnable));
        screen.SetSubMenuVisible(0, 0x80);
        screen.SetSubMenuVisible(3, 0);
        screen.mainMenuPanel.CheckMenuButtonEnable();
        Assert.Equal([STATUS], screen.mainMenuPanel.pages[0].menuButtons.Where(button => button.buttonEnable).Select(button => button.menuType));
        Assert.Null(screen.shortcutMenuPanel.GetShortCutButton(3));
    }

    [Fact]
    public void MenuCategoryShowsBadgeWhileAnyOfItsEntriesHasBadge()
    {
        var menu1 = MainMenuCategoryAbstract.Categoty.Type.Menu1;
        int Badges()
        {
            // Badges are brought up to date during a frame, so one must pass before counting.
            Step();
            return screen.mainMenuPanel.Object.GetAllBelow<Image>().Count(image => image.Object.Name == "NotifyIcon");
        }
        screen.AddCategoryNotifyIcon(menu1, ACHIEVE);
        screen.AddCategoryNotifyIcon(menu1, QUEST);
        screen.AddCategoryNotifyIcon(menu1, MAIL);
        // One badge is for the category and one each for ACHIEVE and QUEST. MAIL adds none here:
        // it is not deleted below, yet the count falls to 0.
        Assert.Equal(3, Badges());
        screen.DeleteCategoryNotifyIcon(QUEST);
        Assert.Equal(2, Badges());
        screen.DeleteCategoryNotifyIcon(ACHIEVE);
        Assert.Equal(0, Badges());
    }

    [Fact]
    public void TutorialPointerLeadsToMenuEntryStepByStep()
    {
        var finger = UIGuideModalFinger.share;
        // The menu starts open. Folding it makes the pointer begin at the button that opens it.
        Press(Part<Button>("Open"));
        screen.SetGuideFocus(32);
        Assert.Same(Part<Button>("Open"), finger.focusTarget);
        // The pointer moves on by itself after each press: menu, category, entry.
        Press(Part<Button>("Open"));
        Assert.Same(Opener("Game"), finger.focusTarget);
        Press(Opener("Game"));
        Assert.Same(Entries("CHANNEL").Get<Button>(), finger.focusTarget);
        screen.DestroyGuideFocus();
        Assert.Null(finger.focusTarget);
    }

    /// <summary>
    /// A channel change needs a suitable map number, a map without fights between players, and no
    /// no_relogin among the attributes, which are separated by semicolons.
    /// </summary>
    [Theory]
    [InlineData(10001, FieldVsRule.PvM, "", true)]
    [InlineData(30000, FieldVsRule.PvM, "", false)]
    [InlineData(10001, FieldVsRule.PvP, "", false)]
    [InlineData(10001, FieldVsRule.PvM, "dark;no_relogin", false)]
    public void ChannelCanBeChangedOnlyOnOpenMaps(int fieldNo, FieldVsRule rule, string attributes, bool isOpen)
    {
        net.channelFieldNo = fieldNo;
        SceneManager.inst.currentField = new() { field_no = fieldNo, field_rule = rule, add_attr = attributes };
        Assert.Equal(isOpen, MainMenuExec.GetEnable(CHANNEL));
    }

    [Fact]
    public void MapWithOwnShortcutBarDisablesBagAndSkills()
    {
        // A fixed shortcut bar blocks the entries for bag and skills, while the friend list stays
        // available.
        SceneManager.inst.currentField = new() { fixedShortcutNo = 4 };
        Assert.Equal((false, false, true), (MainMenuExec.GetEnable(ITEM_BAG), MainMenuExec.GetEnable(SKILL), MainMenuExec.GetEnable(FRIEND)));
    }
}
