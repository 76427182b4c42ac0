using System.Collections;
using System.IO.Compression;

/// <summary>Shows a single window without the game, and shows it again whenever its file is saved.</summary>
public sealed partial class WindowPreview : Component
{
    string _path = "";
    SceneObject? _shown;

    /// <summary>Opens the window stored at a path such as "Gallery".</summary>
    public static void Open(string path, string content)
    {
        LoadTexts(content, CommonUtilBase.GetUITerminalLocale());
        LoadTables(content);
        Find(path);
        GameSystemScene.Define();
        // A medium blue background, on which both light and dark texts can be read.
        var preview = new SceneObject("preview");
        preview.Add(new Camera { Order = -100, Mask = 0, Clear = ClearMode.Color, Background = new(0.45f, 0.55f, 0.7f) });
        preview.Add(new WindowPreview { _path = path });
        Templates.Watch();
    }

    /// <summary>Reads all tables of the built content at once.</summary>
    public static void LoadTables(string content)
    {
        using var tables = ZipFile.OpenRead(Path.Combine(content, "dat.zip"));
        RunInner(GlobalResourceLoader.LoadSystemData(tables, null));
    }

    /// <summary>Loads the texts of a language from the built content.</summary>
    public static void LoadTexts(string content, LanguageType language)
    {
        StringTable.uiLanguageType = language;
        StringTable.languageType = language;
        StringTable.SystemWordingDataLoad();
        using var texts = ZipFile.OpenRead(Path.Combine(content, StringTable.GetLanguageZipName()));
        RunInner(GlobalResourceLoader.LoadMultilingualData(texts, null));
    }

    /// <summary>Opens a stored window on its layer of the interface, as the game does. Pages are put into a window frame.</summary>
    public static SceneObject Place(string path)
    {
        var stored = Find(path);
        if (stored.Get<FrameContentViewAbstract>() is null)
            return stored.Get<UIPanel>() is null
                ? UIUtil.CreateUI(stored, CanvasManager.instance.GetLayer(CanvasManager.Layer.Dialog))
                : UIUtil.CreatePanelUI<UIPanel>(stored, CanvasManager.Layer.Dialog).Object;
        var frame = UIUtil.CreatePanelUI<FrameWindow>("GELM/FrameWindow/FrameWindow", CanvasManager.Layer.SceneUI);
        frame.titleText.Value = stored.Name;
        frame.categoryArea.Object.Active = false;
        var page = UIUtil.CreateUI(stored, frame.viewArea.Object).Get<FrameContentViewAbstract>()!;
        frame.viewArea.Object.Get<Image>()?.Enabled = !page.isOnCloth;
        frame.FitTo(page);
        return frame.Object;
    }

    protected override void OnStart() => StartTask(Begin());

    // Starts the game system and loads its icons, because windows need both even in the preview.
    IEnumerator Begin()
    {
        yield return Scenes.Load(GameSystemScene.Name, onTop: true);
        var icons = Sprites.Atlas("icons");
        AtlasResources.inst.Initialize([icons], [icons], [icons]);
        Show();
    }

    protected override void OnEnable() => Templates.Changed += ShowAgain;

    protected override void OnDisable() => Templates.Changed -= ShowAgain;

    static SceneObject Find(string path) =>
        Templates.Find(path) ?? throw new DeviceException($"There is no whole window '{path}' in {Templates.Folder}.");

    internal static void RunInner(object? steps)
    {
        while (steps is IEnumerator inner && inner.MoveNext())
            RunInner(inner.Current);
    }

    void ShowAgain(string changed) => Show();

    void Show()
    {
        _shown?.DestroyNow();
        _shown = Openers.TryGetValue(_path, out var open) ? open().Object : Place(_path);
        foreach (var control in _shown.GetAllBelow<Selectable>())
            ShowState(control);
        FillIn(_shown);
    }

    /// <summary>Shows a control as hovered or pressed if its file asks for that.</summary>
    static void ShowState(Selectable control)
    {
        var pointer = new PointerEvent { PointerId = PointerEvent.Mouse };
        if (control.Object.Tag == "hover")
            control.OnPointerEnter(pointer);
        else if (control.Object.Tag == "press")
            control.OnPointerDown(pointer);
    }
}
