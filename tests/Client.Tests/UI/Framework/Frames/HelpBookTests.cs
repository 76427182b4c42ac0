// Window 17 has a help book, window 18 names one that does not exist.
public class HelpBookTests : WindowTest
{
    private const UiWindowNameEnum Explained = (UiWindowNameEnum)17, Broken = (UiWindowNameEnum)18;

    public HelpBookTests()
    {
        var tables = GlobalResources.instance;
        tables.contentInviteData.Create(TableFile.Write([[(byte)Explained, 3], [(byte)Broken, 4]]));
        using var book = new BinaryStreamWriter();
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
        base.Dispose();
    }

    [Theory]
    [InlineData(Explained, true)]
    [InlineData(Broken, false)]
    [InlineData(UiWindowNameEnum.Unknown, false)]
    public void TheHelpButtonIsThereWhenThereIsABook(UiWindowNameEnum id, bool isThere)
    {
        var window = SampleWindow.Open(0);
        window.AddCategory(9, "help", "GELM/Common/DescTextContentView", id);
        window.SelectCategoryById(9);
        Assert.Equal(isThere, window.frameWindow.helpButton.Object.Active);
        var dialog = YesNoDialogWithHelpBook.Create(null, "Sure?", id);
        Assert.Equal(isThere, Part<Button>(dialog, "helpBookButton").Object.Active);
    }

    [Fact]
    public void WhoeverHasReadIsAskedAgain()
    {
        var answers = new List<bool>();
        var dialog = YesNoDialogWithHelpBook.Create(answers.Add, "Sure?", Explained);
        Settle();
        Click(Part<Button>(dialog, "helpBookButton"));
        Settle();
        Assert.Empty(answers);
        Tap(KeyCode.Escape);
        Settle();
        Click(Part<Button>(dialog, "yesButton"));
        Assert.Equal([true], answers);
    }
}
