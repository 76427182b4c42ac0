/*
 * Builds a canvas full of rows once and then measures a frame of the game loop after different
 * kinds of change. NothingChanges is the baseline, so the other results show what their change
 * costs on top. The benchmarks share a counter whose value alternates or cycles the change,
 * because setting the same value again might leave nothing to do.
 */
using BenchmarkDotNet.Attributes;

/// <summary>
/// Measures the processor time of a frame with 2,000 visible user interface nodes: 250 rows of eight, laid out in nested groups.
/// </summary>
[MemoryDiagnoser]
public class CanvasFrames
{
    const int Rows = 250;

    readonly List<Image> _pictures = [];
    readonly List<Text> _texts = [];
    SceneObject _list = null!;
    int _count;

    [GlobalSetup]
    public void Build()
    {
        GameLoop.Reset();
        Screen.Main.Resize(1920, 1080);
        var root = new SceneObject("canvas", isUi: true);
        root.Add<CanvasScaler>();
        root.Add<Canvas>();
        var events = new SceneObject("events");
        events.Add<EventSystem>();
        events.Add<PointerModule>();
        Input.MoveMouse(new(1000, 500));
        Input.Sample();
        _list = new SceneObject("list", root, isUi: true);
        _list.Rect.Fill();
        var grid = _list.Add<GridGroup>();
        // Ten columns take 10 x 184 + 9 x 6 = 1,894 units, and 25 lines take 25 x 36 + 24 x 6 =
        // 1,044. So the whole list fits into 1920 x 1080 and stays visible.
        grid.CellSize = new(184, 36);
        grid.Spacing = new(6);
        grid.Constraint = GridConstraint.Columns;
        grid.ConstraintCount = 10;
        var page = new Texture(1024, 1024, "page");
        Sprite frame = new(page, "frame", 0, 0, 72, 72) { Border = new(28) }, icon = new(page, "icon", 100, 0, 64, 64);
        for (var i = 0; i < Rows; i++)
        {
            var row = Add("row", _list, frame, ImageType.Sliced).Object;
            var group = row.Add<HorizontalGroup>();
            group.ControlsWidth = true;
            group.ControlsHeight = true;
            group.Spacing = 4;
            group.Padding = new(4, 4, 4, 4);
            for (var n = 0; n < 5; n++)
                Add("icon", row, icon, ImageType.Simple).Object.Add<LayoutElement>().PreferredWidth = 10;
            for (var n = 0; n < 2; n++)
            {
                var text = new SceneObject("text", row, isUi: true).Add<Text>();
                text.Value = $"{i} x";
                text.FontSize = 18;
                _texts.Add(text);
            }
        }
        // Runs the first frames here, so that the first layout isn't measured.
        GameLoop.Step();
        GameLoop.Step();
    }

    [Benchmark(Baseline = true)]
    public void NothingChanges() => GameLoop.Step();

    [Benchmark]
    public void APictureChangesColour()
    {
        // The first picture is the frame of the first row. Its alpha switches between 0 and 1.
        _pictures[0].Alpha = _count++ % 2;
        GameLoop.Step();
    }

    [Benchmark]
    public void TwentyTextsChange()
    {
        ChangeTwentyTexts();
        GameLoop.Step();
    }

    public void ChangeTwentyTexts()
    {
        // Takes every seventh text, from 0 to 133 of the 500, so the changes are spread over many
        // rows.
        for (var i = 0; i < 20; i++)
            _texts[i * 7].Value = _count % 2 == 0 ? "12 x" : "21 y";
        _count++;
    }

    public void ChangeAllTexts()
    {
        // Neighbouring texts get different values, and each text swaps between a long and a short
        // one from call to call.
        for (var i = 0; i < _texts.Count; i++)
            _texts[i].Value = (_count + i) % 2 == 0 ? "Two more for the harbour run" : "21,400 gold";
        _count++;
    }

    [Benchmark]
    public void TheWholeListMoves()
    {
        _list.Rect.AnchoredPosition = new(0, _count++ % 20);
        GameLoop.Step();
    }

    [Benchmark]
    public void ARowIsSwitched()
    {
        // Switches the eighth row with its seven children, so the grid has to place the rows
        // behind it anew.
        _list.Children[7].Active = _count++ % 2 == 0;
        GameLoop.Step();
    }

    Image Add(string name, SceneObject parent, Sprite sprite, ImageType type)
    {
        var image = new SceneObject(name, parent, isUi: true).Add<Image>();
        image.Sprite = sprite;
        image.Type = type;
        _pictures.Add(image);
        return image;
    }
}
