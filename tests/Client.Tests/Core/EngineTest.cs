// The engine's state, and the texts', is the process's: such tests run one after another, each from a clean start.
[Collection("engine")]
public abstract class EngineTest : IDisposable
{
    protected EngineTest()
    {
        GameLoop.Reset();
        StringTable.WordingDataDictionary.Clear();
        StringTable.XlsDataDictionary.Clear();
        StringTable.languageType = StringTable.uiLanguageType = LanguageType.English;
    }

    public virtual void Dispose()
    {
        GameLoop.Reset();
        GC.SuppressFinalize(this);
    }
}
