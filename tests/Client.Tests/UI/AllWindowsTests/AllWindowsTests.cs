using System.Runtime.CompilerServices;

/// <summary>Every window of the game can be opened, drawn and closed without errors.</summary>
public sealed class AllWindowsTests : WindowTest
{
    readonly List<string> _faults = [];
    readonly CountingDevice _device = new();
    string _path = "";

    public AllWindowsTests()
    {
        StringTable.ServeInterface();
        BuiltContent.LoadTexts(LanguageType.English);
        Sprites.Load(Path.Combine(BuiltContent.Folder, "sprites"));
        // Clears the window templates that were loaded earlier, because they were loaded without texts and sprites.
        Templates.Clear();
        Graphics.Start(_device);
        GameSystemScene.Define();
        Scenes.Load(GameSystemScene.Name, onTop: true);
        Step();
        Log.Written += NoteError;
    }

    public override void Dispose()
    {
        Log.Written -= NoteError;
        Templates.TextOf = null;
        Text.Renewed = null;
        base.Dispose();
    }

    [Theory]
    [InlineData(1280, 720, false)]
    [InlineData(1280, 720, true)]
    [InlineData(2560, 1080, false)]
    [InlineData(2560, 1080, true)]
    public void EveryWindowShowsItsContentCompletely(int width, int height, bool hasLongTexts)
    {
        Screen.Main.Resize(width, height);
        if (hasLongTexts)
            LongerTexts.Begin();
        foreach (var path in Windows())
        {
            _path = path;
            var window = WindowPreview.Place(path);
            Settle();
            foreach (var (part, text) in WindowFaults.InLayout(window))
                _faults.Add($"{path}, '{part.Name}': {text}");
            window.Destroy();
            Settle();
        }
        Assert.True(_faults.Count == 0, string.Join('\n', _faults));
    }

    [Fact]
    public void ClosedWindowsLeaveNoObjectsInMemory()
    {
        // Opens and closes all windows once before counting objects, because some windows create shared objects that stay on purpose.
        OpenAndClose();
        var objects = Objects();
        var pictures = Pictures();
        var windows = OpenAndClose();
        foreach (var (thing, count) in Objects().Where(thing => thing.Value > objects.GetValueOrDefault(thing.Key)))
            _faults.Add($"'{thing}' is left: there are {count} of it now.");
        _faults.AddRange(Pictures().Except(pictures).Select(picture => $"The picture '{picture}' is left."));
        foreach (var (path, window) in windows)
        {
            if (window.Target is { } held)
                _faults.Add($"{path} is gone, but {Holders.PathTo(held)} still knows it.");
        }
        Assert.True(_faults.Count == 0, string.Join('\n', _faults));
    }

    [Fact]
    public void KeyboardReachesEveryControlInEveryWindow()
    {
        foreach (var path in Windows())
        {
            _path = path;
            var window = WindowPreview.Place(path);
            Settle();
            var controls = window.GetAllBelow<Selectable>(withInactive: false).FindAll(control => control is not ScrollBar && control.IsInteractable
                && control.Object.HasRect && control.Navigation.Mode != NavigationMode.None);
            var reached = new HashSet<Selectable>();
            var next = new Queue<Selectable>(controls.Take(1));
            while (next.TryDequeue(out var control))
            {
                if (!reached.Add(control))
                    continue;
                foreach (var direction in Enum.GetValues<MoveDirection>())
                {
                    if (control.FindNeighbour(direction) is { } neighbour)
                        next.Enqueue(neighbour);
                }
            }
            _faults.AddRange(controls.Where(control => !reached.Contains(control)).Select(control => $"{path}: no key leads to '{control.Object.Name}'."));
            window.Destroy();
            Settle();
        }
        Assert.True(_faults.Count == 0, string.Join('\n', _faults));
    }

    // Opens and closes all windows. This is a separate method, so that no local variable keeps a window in memory.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static List<(string, WeakReference)> OpenAndClose()
    {
        var windows = new List<(string, WeakReference)>();
        foreach (var path in Windows())
        {
            var window = WindowPreview.Place(path);
            windows.Add((path, new(window)));
            Settle();
            window.Destroy();
            Settle();
        }
        return windows;
    }

    static IEnumerable<string> Windows() => Directory.GetFiles(Templates.Folder, "*.xml", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(Templates.Folder, file).Replace('\\', '/'))
        // Leaves out the root of the user interface, because it is always open.
        .Where(file => !Templates.IsShared(file) && file != "GELM/GELM.xml")
        .Select(file => file[..^".xml".Length]).Order(StringComparer.Ordinal);

    static Dictionary<string, int> Objects() =>
        Scenes.Roots().SelectMany(root => root.GetAllBelow<Component>()).CountBy(PathOf).ToDictionary();

    static string PathOf(Component component)
    {
        var path = $"{component.Object.Name} ({component.GetType().Name})";
        for (var above = component.Object.Parent; above is not null; above = above.Parent)
            path = $"{above.Name}/{path}";
        return path;
    }

    HashSet<string> Pictures()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        return [.. _device.Held.Select(thing => thing.Name)];
    }

    void NoteError(LogLine line)
    {
        if (line.Level == LogLevel.Error)
            _faults.Add($"{_path}: {line.Text}");
    }
}
