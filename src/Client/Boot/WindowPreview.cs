using System.IO.Compression;

/// <summary>Shows one window of the interface by itself, as it is stored, and anew whenever its file is saved.</summary>
public sealed partial class WindowPreview : Component
{
    string _path = "";
    SceneObject? _shown;

    /// <summary>Opens the window that is stored at a path such as "Gallery".</summary>
    public static void Open(string path, string content)
    {
        LoadTexts(content);
        RunInner(GlobalResourceLoader.LoadSystemData(ZipFile.OpenRead(Path.Combine(content, "dat.zip")), null));
        var events = new SceneObject("events");
        events.Add<EventSystem>();
        events.Add<PointerModule>();

        var canvas = new SceneObject("canvas", isUi: true);
        canvas.Add<CanvasScaler>();
        canvas.Add<Canvas>();
        canvas.Add(new WindowPreview { _path = path }).Show();
        Templates.Watch();
    }

    protected override void OnEnable() => Templates.Changed += ShowAgain;

    protected override void OnDisable() => Templates.Changed -= ShowAgain;

    static void LoadTexts(string content)
    {
        StringTable.uiLanguageType = LanguageType.English;
        using var texts = ZipFile.OpenRead(Path.Combine(content, StringTable.GetLanguageZipName()));
        RunInner(GlobalResourceLoader.LoadMultilingualData(texts, null));
    }

    static void RunInner(object? steps)
    {
        while (steps is System.Collections.IEnumerator inner && inner.MoveNext())
            RunInner(inner.Current);
    }

    void ShowAgain(string changed) => Show();

    void Show()
    {
        _shown?.DestroyNow();
        _shown = Templates.Create(_path, Object) ?? throw new DeviceException($"There is no window '{_path}' in {Templates.Folder}.");
        if (_shown.Get<FrameContentViewAbstract>() is not null)
            _shown = PutInFrame(_shown);
        foreach (var control in _shown.GetAllBelow<Selectable>())
            ShowState(control);
        FillIn(_shown);
    }

    /// <summary>A page is seen in its window.</summary>
    SceneObject PutInFrame(SceneObject page)
    {
        var frame = Templates.Create("GELM/FrameWindow/FrameWindow", Object)!.Get<FrameWindow>()!;
        frame.titleText.Value = page.Name;
        frame.categoryArea.Object.Active = false;
        page.SetParent(frame.viewArea.Object, keepWorld: false);
        return frame.Object;
    }

    /// <summary>Parts may ask in their file to be shown as if a pointer were on them.</summary>
    static void ShowState(Selectable control)
    {
        var pointer = new PointerEvent { PointerId = PointerEvent.Mouse };
        if (control.Object.Tag == "hover")
            control.OnPointerEnter(pointer);
        else if (control.Object.Tag == "press")
            control.OnPointerDown(pointer);
    }
}
