/*
 * Checks the dialog in which players choose the language for chat translation. The constructor
 * loads the game system and sets the game to English; the tests then open the dialog, pick an
 * entry and press a button. The languages in StringTable are static, so they are remembered at the
 * start and put back in Dispose.
 */
using Morvik.Context.PlayerPrefsService;

public class LanguageChoiceTests : WindowTest
{
    /// <summary>
    /// Field initializers run before the constructor body, so this holds the values from before the
    /// test changes them.
    /// </summary>
    readonly (LanguageType region, LanguageType ui, LanguageType chat) _before = (StringTable.languageType, StringTable.uiLanguageType, StringTable.chatLanguageType);

    public LanguageChoiceTests()
    {
        GameSystemScene.Define();
        Scenes.Load(GameSystemScene.Name, onTop: true);
        Step();
        StringTable.languageType = LanguageType.English;
    }

    public override void Dispose()
    {
        (StringTable.languageType, StringTable.uiLanguageType, StringTable.chatLanguageType) = _before;
        base.Dispose();
    }

    [Theory]
    [InlineData(true, LanguageType.Korean)]
    [InlineData(false, LanguageType.French)]
    public void SelectedChatTranslationLanguageIsSaved(bool isTaken, LanguageType expected)
    {
        // French differs from the first entry, Korean, so a refused choice can be told from an
        // accepted one.
        StringTable.chatLanguageType = LanguageType.French;
        var isTold = false;
        GameSystem.inst.ShowTranslateLanguageChangeSelect(() => isTold = true);
        Settle();
        var dialog = Scenes.FindComponent<SelectValueDialog>()!;
        Assert.Equal(14, dialog.Object.GetAllBelow<Toggle>(withInactive: false).Count);
        dialog.Select(0);
        Click(Part<Button>(dialog, isTaken ? "yesButton" : "noButton"));
        // Refusing keeps French and does not run the callback.
        Assert.Equal((expected, isTaken), (StringTable.chatLanguageType, isTold));
        if (isTaken)
            Assert.Equal(expected, ApplicationConfig.chatLanguageType);
    }

    [Fact]
    public void JapanesePlayersAreOfferedNoTranslation()
    {
        StringTable.languageType = LanguageType.Japanese;
        GameSystem.inst.ShowTranslateLanguageChangeSelect(null);
        Assert.Null(Scenes.FindComponent<SelectValueDialog>());
    }
}
