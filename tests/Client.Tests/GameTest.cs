/// <summary>The texts are the process's, like the engine: each test begins without any, in English.</summary>
public abstract class GameTest : EngineTest
{
    protected GameTest()
    {
        // The end of the last test may have asked for it once more, and that one has gone with its scenes.
        AssetBundleManager.instance = null;
        StringTable.WordingDataDictionary.Clear();
        StringTable.XlsDataDictionary.Clear();
        StringTable.languageType = StringTable.uiLanguageType = LanguageType.English;
    }
}
