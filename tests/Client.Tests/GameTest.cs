/// <summary>The game's texts and switches are the process's, like the engine: each test begins without any text, in English, and may play.</summary>
public abstract class GameTest : EngineTest
{
    protected GameTest()
    {
        // The end of the last test may have asked for it once more, and that one has gone with its scenes.
        AssetBundleManager.instance = null;
        SceneManager.invalidGamePlay = false;
        StringTable.WordingDataDictionary.Clear();
        StringTable.XlsDataDictionary.Clear();
        StringTable.languageType = StringTable.uiLanguageType = LanguageType.English;
    }
}
