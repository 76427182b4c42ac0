/// <summary>Base class for tests with the desktop version's main screen, on the empty map of <see cref="FieldTest"/>.</summary>
public abstract class HudTest : FieldTest
{
    protected HudTest()
    {
        SceneManager.inst.currentField = new();
        UIManager.inst.CreateMainUI();
        UIManager.MainUIVisible = true;
        screen = (MainUI_Windows)UIManager.inst.mainUI!;
        Step();
    }

    protected MainUI_Windows screen { get; }
    protected static GameSystem game => GameSystem.inst;

    protected T Part<T>(string name) where T : Component => Part<T>(screen, name);

    public override void Dispose()
    {
        NetManager.inst.isLogined = false;
        UIManager.inst.mainUI!.UnregistEvent();
        base.Dispose();
    }
}
