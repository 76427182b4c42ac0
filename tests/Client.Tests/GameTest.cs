/// <summary>Base of tests of the game, in English.</summary>
public abstract class GameTest : EngineTest
{
    protected GameTest()
    {
        StringTable.languageType = LanguageType.English;
        StringTable.uiLanguageType = LanguageType.English;
    }
}
