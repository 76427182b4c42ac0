
/// <summary>Measures frame time and draw calls of the user interface.</summary>
static class InterfaceFigures
{
    public const string MainScreen = "GELM/MainUI/MainUI_Windows";

    public static IEnumerable<Figure> Frames()
    {
        var list = new CanvasFrames();
        list.Build();
        Graphics.Start(new CountingDevice());
        // Measured before any text changes. Its bytes are kept for the last figure, which is about
        // the same idle frames.
        var idle = Measure.Frame();
        yield return new("A frame with 2,000 nodes", idle.Milliseconds, "ms", 2);
        // The texts change before the clock of Measure.Frame starts, so the time is that of the
        // step that follows.
        yield return new("the same while twenty texts change", Measure.Frame(list.ChangeTwentyTexts).Milliseconds, "ms", 2);
        yield return new("while all 500 do", Measure.Frame(list.ChangeAllTexts).Milliseconds, "ms", 4);
        yield return new("An idle frame allocates", idle.Bytes, "bytes", 0);
    }

    public static IEnumerable<Figure> Windows()
    {
        Begin();
        var device = new CountingDevice();
        Graphics.Start(device);
        var busiest = (Path: "", Calls: 0);
        foreach (var file in Directory.GetFiles(Templates.Folder, "*.xml", SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(Templates.Folder, file).Replace('\\', '/');
            // Skipped templates are not placed, so none of them can be named as the busiest
            // window.
            if (Templates.IsShared(path) || path == "GELM/GELM.xml")
                continue;
            // Cuts off the ending, because Place takes a path without it:
            // "GELM/ItemList/ItemListContentView.xml" loses its last four characters.
            var window = WindowPreview.Place(path[..^".xml".Length]);
            // Gives the window thirty frames to build itself up before its draw calls are read.
            for (var i = 0; i < 30; i++)
                GameLoop.Step();
            // Only a larger number replaces the busiest window, so the first one found wins a tie.
            if (device.DrawCalls > busiest.Calls)
                busiest = (path, device.DrawCalls);
            // Removes the window at once, or its draw calls would be added to those of the next
            // one.
            window.DestroyNow();
        }
        yield return new($"Draw calls of the busiest window, {busiest.Path}", busiest.Calls, "", 60);
        // Runs after the search above and relies on the tables that Begin has loaded.
        foreach (var figure in ABagWithManyThings())
            yield return figure;
    }

    static IEnumerable<Figure> ABagWithManyThings()
    {
        const int count = 500;
        var window = WindowPreview.Place("GELM/ItemList/ItemListContentView");
        var list = window.GetBelow<ItemListContentView>()!.itemList;
        var kinds = GlobalResources.instance.itemData.values.ToArray();
        // Things get the unique numbers 1 to 500, which SelectItem uses below. Their kinds repeat
        // by remainder if there are fewer than 500.
        list.AddRangeItem(Enumerable.Range(1, count)
            .Select(no => new InventoryListResponsePacket.Bag { itemUniqueNo = no, itemNo = kinds[no % kinds.Length].itemNo, itemCount = 1 }));
        SortFilterUtil.SortKind[] orders = [SortFilterUtil.SortKind.ALPHABET_ASC, SortFilterUtil.SortKind.CATEGORY];
        string[] words = ["", "a"];
        // FrameWith times the action together with the step, unlike Measure.Frame. It passes 0 to
        // 399 and counts the second half, so things 201 to 400 are the measured choices.
        yield return new($"Choosing one of {count} things", Measure.FrameWith(i => list.SelectItem(1 + i % count, isUpdateDisplay: true)), "ms", 4);
        // Two words in turn make the filter change in every frame. The same word again might leave
        // little to do.
        yield return new("filtering them", Measure.FrameWith(i => list.Filtering(words[i % 2], [], isAllDisable: true, isUpdateScrollValue: true)), "ms", 4);
        // The two orders take turns for the same reason. The time includes the filtering with an
        // empty word that follows each sort.
        yield return new("sorting them", Measure.FrameWith(i =>
        {
            list.Sort(orders[i % 2], list.equipChecker!);
            list.Filtering("", [], isAllDisable: true, isUpdateScrollValue: true);
        }), "ms", 4);
        window.DestroyNow();
    }

    /// <summary>Loads only the parts of the game that windows need: texts, pictures, tables and static fields.</summary>
    static void Begin()
    {
        Screen.Main.Resize(1920, 1080);
        ProgramFiles.Folder = Path.Combine(Measure.Content, "program");
        GameWindows.Load();
        Templates.Folder = Path.Combine(Measure.Content, "ui");
        StringTable.ServeInterface();
        WindowPreview.LoadTexts(Measure.Content, LanguageType.English);
        Sprites.Load(Path.Combine(Measure.Content, "sprites"));
        WindowPreview.LoadTables(Measure.Content);
        // The scene has to be defined before it is loaded by its name. The step after that lets it
        // begin before any window is placed.
        GameSystemScene.Define();
        Scenes.Load(GameSystemScene.Name, onTop: true);
        GameLoop.Step();
    }
}
