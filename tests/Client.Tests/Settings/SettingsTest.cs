using Config.Window;

/// <summary>Base class for tests that use the settings as players do: every control is clicked at its position on the screen.</summary>
public abstract class SettingsTest : WindowTest
{
    protected SettingsTest()
    {
        GameSystemScene.Define();
        Scenes.Load(GameSystemScene.Name, onTop: true);
        Step();
    }

    protected static SceneManager Live => SceneManager.inst;

    protected static ConfigEditManager Open(bool fromTitle = true, Action? back = null)
    {
        var visit = ConfigEditManager.Create(back, fromTitle);
        Step(40);
        return visit;
    }

    /// <summary>Closes the settings with the window's close button.</summary>
    protected static void Close(ConfigEditManager visit)
    {
        Click(visit.windowMain!.frameWindow.backButton);
        Step(40);
        Assert.False(visit.Exists());
    }

    /// <summary>Opens the tab of a settings page, and scrolls to the control of a setting.</summary>
    protected static T Row<T>(ConfigEditManager visit, ConfigPage page, int index) where T : ConfigComponent
    {
        var window = visit.windowMain!;
        var tab = window.categoryInfoList[Array.IndexOf(visit.setting!.data, page)];
        if (window.currentCategoryInfo != tab)
        {
            Click(tab.categoryView.button);
            Settle();
        }
        var list = ((ConfigWindowContentView)tab.contentView!).scrollRect;
        var row = list.Content!.Object.Children[index].Get<T>()!;
        GelmUtil.ScrollToChil(list, row.Object, 0.5f);
        Step();
        return row;
    }

    /// <summary>
    /// Moves a slider to a value by clicking on it. For the lowest and the highest value it clicks slightly beyond the slider's end.
    /// </summary>
    protected static void Slide(ConfigComponent row, float to)
    {
        var way = row.Object.GetBelow<Slider>()!.Handle!.Parent!;
        var area = way.Area;
        Click(ScreenSpace.FromWorld(way.ToWorld(new(area.Min.X + area.Size.X * (to < 1 ? to : 1.02f), area.Center.Y, 0)), way.Object.GetAbove<Canvas>()!.Camera));
    }

    protected static void Switch(ConfigComponent row) => Click(row.Object.GetBelow<Toggle>()!);
}
