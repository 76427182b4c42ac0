/*
 * Checks the help links of windows, dialogs and menus, and the marks for new pages in the help
 * list. The constructor fills two global tables and puts Show in place of CommonUtil.ShowWebPage.
 * Show records the requested page in _page and keeps running until Close empties that field. A
 * test opens a control, clicks its help button, compares _page with what is visible, then calls
 * Close and looks at what returns. The tables and the delegate are shared static state, so Dispose
 * has to put them back.
 */
using System.Collections;

/// <summary>Windows offer their help page. In these tests, window 17 has one, and window 18 names a page that does not exist.</summary>
public class HelpBookTests : FieldTest
{
    const UiWindowNameEnum Explained = (UiWindowNameEnum)17, Broken = (UiWindowNameEnum)18;

    /// <summary>
    /// Field initializers run before the constructor body, so this keeps the delegate that was
    /// there before Show replaces it.
    /// </summary>
    readonly Func<string, string?, CanvasManager.Layer, IEnumerator> _showWebPage = CommonUtil.ShowWebPage;
    string _page = "";

    public HelpBookTests()
    {
        CommonUtil.ShowWebPage = Show;
        var tables = GlobalResources.instance;
        // Each row leads from a window number to a help page number. 17 leads to page 3, which is
        // written below; 18 leads to page 4, which has no row.
        tables.contentInviteData.Create(TableFile.Write([[(byte)Explained, 3], [(byte)Broken, 4]]));
        using var book = new BinaryStreamWriter();
        // The order of these writes and the choice of isLongLen form the row's binary layout. The
        // 3 must match the page number in the first row above.
        book.WriteByte(3);
        book.WriteString("Notes", isLongLen: false);
        book.WriteString("", isLongLen: true);
        book.WriteBool(true);
        book.WriteByte(0);
        book.WriteString("/help/3", isLongLen: true);
        book.WriteInt(1);
        tables.helpBookData.Create(TableFile.Write([book.ToBytes()]));
    }

    public override void Dispose()
    {
        GlobalResources.instance.contentInviteData.Clear();
        GlobalResources.instance.helpBookData.Clear();
        CommonUtil.ShowWebPage = _showWebPage;
        base.Dispose();
    }

    // Simulates a web page that stays open until the test clears its address.
    IEnumerator Show(string url, string? form, CanvasManager.Layer layer)
    {
        // The page comes from the form, not from the address. A null form makes ParseQueryString
        // throw.
        _page = System.Web.HttpUtility.ParseQueryString(form!)["redirect_page"]!;
        yield return new Until(() => _page.Length == 0);
    }

    [Theory]
    [InlineData(Explained, true)]
    [InlineData(Broken, false)]
    [InlineData(UiWindowNameEnum.Unknown, false)]
    public void HelpButtonAppearsOnlyIfHelpPageExists(UiWindowNameEnum id, bool isThere)
    {
        var window = SampleWindow.Open(0);
        window.AddCategory(9, "help", "GELM/Common/DescTextContentView", id);
        window.SelectCategoryById(9);
        Assert.Equal(isThere, window.frameWindow.helpButton.Object.Active);
        var dialog = YesNoDialogWithHelpBook.Create(null, "Sure?", id);
        Assert.Equal(isThere, Part<Button>(dialog, "helpBookButton").Object.Active);
    }

    [Fact]
    public void DialogIsHiddenWhileHelpPageIsOpen()
    {
        var answers = new List<bool>();
        var dialog = YesNoDialogWithHelpBook.Create(answers.Add, "Sure?", Explained);
        Settle();
        Click(Part<Button>(dialog, "helpBookButton"));
        // Escape is tapped while the page is open. The empty list of answers after Close shows
        // that neither it nor the help click answered the dialog.
        Tap(KeyCode.Escape);
        Assert.Equal(("/help/3", false), (_page, dialog.Object.Active));
        Close();
        Assert.Empty(answers);
        Click(Part<Button>(dialog, "yesButton"));
        Assert.Equal([true], answers);
    }

    [Fact]
    public void WindowIgnoresClicksWhileHelpPageIsOpen()
    {
        var window = SampleWindow.Open(1);
        // Lets StartWindow finish before category 9 is added, so its own selection of category 0
        // cannot come later and replace this one.
        Settle();
        window.AddCategory(9, "help", "GELM/Common/DescTextContentView", Explained);
        window.SelectCategoryById(9);
        Settle();
        Click(window.frameWindow.helpButton);
        Click(window.frameWindow.backButton);
        Assert.Equal(("/help/3", true), (_page, window.Exists()));
        Close();
        Settle();
        // The same click now closes the window, which proves that the earlier one was held back
        // and did not just miss the button.
        Click(window.frameWindow.backButton);
        Step();
        Assert.False(window.Exists());
    }

    [Fact]
    public void MenuReturnsAfterHelpPageCloses()
    {
        var menu = MenuWindowBase.Create("Menu", Explained, () => { });
        Step();
        Click(Part<Button>(menu, "helpButton"));
        Settle();
        Assert.Equal(("/help/3", false), (_page, menu.Object.Active));
        Close();
        Assert.Equal((true, 1), (menu.Object.Active, menu.GroupState.Alpha));
    }

    [Fact]
    public void NewHelpPageIsMarkedUntilRead()
    {
        // Replaces the constructor's single row. Only page 3 is released from the start.
        GlobalResources.instance.helpBookData.Fill(
            new HelpBookElement { helpNo = 3, helpItemName = "Notes", released = true, url = "/help/3" },
            new HelpBookElement { helpNo = 5, helpItemName = "Skills", url = "/help/5" },
            new HelpBookElement { helpNo = 7, helpItemName = "Pets", url = "/help/7" });
        var manager = new SceneObject("help").Add<HelpBookManager>();
        manager.HelpUpdateMessage(3);
        manager.HelpUpdateMessage(5);
        manager.HelpUpdateMessage(99);
        // Just page 5 is recorded: 3 is already released and 99 has no row. Opening the page later
        // turns 5:1 into 5:2, and another message does not turn it back.
        Assert.Equal("5:1", Preferences.GetText("HelpBook"));

        var window = HelpListWindowController.Create();
        Settle();
        // Inactive cells are left out. Pets has had no message, so it must not be listed.
        var cells = window.currentCategoryInfo!.contentView!.Object.GetAllBelow<HelpBookCell>().FindAll(cell => cell.Object.Active);
        Assert.Equal(["Notes", "Skills"], cells.Select(cell => cell.text.Value));
        Click(cells[1].button);
        Assert.Equal(("/help/5", "5:2"), (_page, Preferences.GetText("HelpBook")));
        Assert.Equal([true, false], cells.Select(cell => cell.newLabelImage.Object.Active));
        Close();
        manager.HelpUpdateMessage(5);
        Assert.Equal("5:2", Preferences.GetText("HelpBook"));
    }

    /// <summary>
    /// Ends the wait in Show, then lets the waiting interface come back. Call it only after a page
    /// has been opened.
    /// </summary>
    void Close()
    {
        _page = "";
        Settle();
    }
}
