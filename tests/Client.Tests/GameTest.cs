/// <summary>A test of the game, in English.</summary>
public abstract class GameTest : EngineTest
{
    protected GameTest() => StringTable.languageType = StringTable.uiLanguageType = LanguageType.English;
}
