/// <summary>Base class for tests of the game, which runs in English.</summary>
public abstract class GameTest : EngineTest
{
    protected GameTest()
    {
        StringTable.languageType = LanguageType.English;
        StringTable.uiLanguageType = LanguageType.English;
    }
}
