/// <summary>The texts are the process's, like the engine: each test begins without any, in English.</summary>
public abstract class GameTest : EngineTest
{
    protected GameTest()
    {
        StringTable.WordingDataDictionary.Clear();
        StringTable.XlsDataDictionary.Clear();
        StringTable.languageType = StringTable.uiLanguageType = LanguageType.English;
    }
}
