namespace Engine.Tests.Templates;

using Templates = Engine.Templates;

public sealed class TemplateTests : EngineTest
{
    readonly string _folder = Directory.CreateTempSubdirectory("ui").FullName;

    public TemplateTests()
    {
        Templates.AddComponents(typeof(TemplateTests).Assembly);
        Write("theme", """
            <Theme>
              <colors night="#131A33"/>
              <styles><title font="title" fontSize="42" color="night/50"/><big fontSize="60"/></styles>
            </Theme>
            """);
        Write("blocks/parts", """
            <Blocks>
              <Press label="" kind="plain">
                <Image.Button targetGraphic="#" size="100 40"><Text if="{label}" name="Label" value="{label}"/></Image.Button>
              </Press>
              <Frame title="">
                <Object><Text name="Title" value="{title}" style="title"/><Object name="Body"><Slot/></Object></Object>
              </Frame>
              <BigPress><Press label="big" height="80"/></BigPress>
            </Blocks>
            """);
        Templates.Folder = _folder;
    }

    public override void Dispose()
    {
        Templates.StopWatching();
        Templates.Clear();
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    void Write(string path, string text)
    {
        var file = Path.Combine(_folder, path + ".xml");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    SceneObject Make(string text, string path = "GELM/Window")
    {
        Write(path, text);
        return Templates.Create(path)!;
    }

    [Bound]
    public sealed class Row
    {
        [Bound] public string Caption = "";
        [Bound] public Button? Press;
    }

    public class Window : Component
    {
        [Bound] public Engine.Text _title = null!;
        [Bound] public Button closeButton = null!;
        [Bound] public Button? _help;
        [Bound] public SceneObject _cell = null!;
        [Bound] public Engine.Text[] _lines = null!;
        [Bound] public List<Button> Buttons = [];
        [Bound] public Row[] _rows = [];
        [Bound] public Row Best = new();
        [Bound] public Vector2 Offset;
        [Bound] public Window? Other;
        public static int Created;
        protected override void OnCreate() => Created++;
    }

    [Fact]
    public void WindowTemplateCreatesPartsAndBindsThemByName()
    {
        Window.Created = 0;
        Write("GELM/Cell", "<Window title='#' closeButton='#A' cell='#A'><Object name='lines'/><Press name='A'/></Window>");
        var made = Make("""
            <Window offset="3 4" buttons="#closeButton #Second" best.caption="best" best.press="#Second" other="@GELM/Cell">
              <Frame title="Bag" name="Frame">
                <Press name="closeButton" label="Close"/>
                <BigPress name="Second" active="false"/>
                <Object name="_cell" active="false"><Text name="cellText"/></Object>
              </Frame>
              <Object name="lines"><Text value="a\nb"/><Image/><Text value="c"/></Object>
              <rows><row caption="one" press="#closeButton"/><row caption="two"/></rows>
            </Window>
            """);
        var window = made.Get<Window>()!;

        Assert.Equal(1, Window.Created);
        Assert.Equal("Bag", window._title.Value);
        Assert.Equal((Fonts.Title, 42f, 0.5f), (window._title.Font, window._title.FontSize, window._title.Alpha));
        Assert.Same(made.Find("Frame/Body/closeButton"), window.closeButton.Object);
        Assert.Same(window.closeButton.Get<Image>(), window.closeButton.TargetGraphic);
        Assert.Equal("Close", window.closeButton.Object.Find("Label")!.Get<Engine.Text>()!.Value);
        Assert.Null(window._help);
        Assert.False(window._cell.Active);
        Assert.Equal(["a\nb", "c"], window._lines.Select(l => l.Value));
        Assert.Equal(["closeButton", "Second"], window.Buttons.Select(b => b.Object.Name));
        Assert.Equal(new(100, 80), window.Buttons[1].Object.Rect.Size);
        Assert.Equal(["one", "two"], window._rows.Select(r => r.Caption));
        Assert.Same(window.closeButton, window._rows[0].Press);
        Assert.Equal(("best", "Second"), (window.Best.Caption, window.Best.Press!.Object.Name));
        Assert.Equal(new(3, 4), window.Offset);
        Assert.False(window.Other!.Object.ActiveInHierarchy);
        Assert.Null(Scenes.Find("cellText/none"));
    }

    [Theory]
    [InlineData("", 0, 0, 400, 300)]
    [InlineData("at='10 20 100 50'", 10, 230, 100, 50)]
    [InlineData("size='100 50'", 150, 125, 100, 50)]
    [InlineData("size='100 50' x='10' y='20'", 160, 105, 100, 50)]
    [InlineData("right='10' bottom='20' size='100 50'", 290, 20, 100, 50)]
    [InlineData("fill='8'", 8, 8, 384, 284)]
    [InlineData("fill='1 2 3 4'", 1, 4, 396, 294)]
    [InlineData("top='5' height='40'", 0, 255, 400, 40)]
    [InlineData("left='10' right='30' height='40'", 10, 130, 360, 40)]
    [InlineData("anchor='0.5 0 1 1' fill='10'", 210, 10, 180, 280)]
    [InlineData("anchor='0.5 0 1 0.5' left='10' width='50' bottom='0' height='20'", 210, 150, 50, 20)]
    public void TemplatePositionsCountFromUpperLeftCorner(string place, float x, float y, float width, float height)
    {
        var made = Make($"<Object size='400 300'><Object name='part' {place}/></Object>");
        var part = made.Find("part")!.Rect;
        var parent = made.Rect;
        var corner = part.Area.Min + new Vector2(part.LocalPosition.X, part.LocalPosition.Y) - parent.Area.Min;
        Assert.Equal((new Vector2(x, y), new Vector2(width, height)), (corner, part.Size));
    }

    [Theory]
    [InlineData("<Window/>", "GELM/Window.xml(1): Window needs a part 'title' with Text.")]
    [InlineData("<Image\n colour='red'/>", "GELM/Window.xml(2): 'Window' has no field 'colour'.")]
    [InlineData("<Image color='reddish'/>", "color: 'reddish' does not fit: Color.")]
    [InlineData("<Image type='Round'/>", "type: 'Round' does not fit: Simple, Sliced, Tiled, Filled.")]
    [InlineData("<Image sprite='nowhere'/>", "sprite: There is no sprite 'nowhere'.")]
    [InlineData("<Object>\n<Imago/></Object>", "GELM/Window.xml(2): There is no component or block 'Imago'.")]
    [InlineData("<Toggle mark='#none'/>", "There is no part '#none' with Graphic.")]
    [InlineData("<Text style='huge'/>", "The theme has no style 'huge'.")]
    [InlineData("<Object size='1'/>", "'size' takes 2 numbers, not '1'.")]
    [InlineData("<Object>", "GELM/Window.xml(1)")]
    public void TemplateErrorReportsFileAndLine(string text, string message)
    {
        Make(text);
        Assert.Contains(Logged, l => l.Level == LogLevel.Error && l.Text.Contains(message));
    }

    [Fact]
    public void ChangedTemplateFileIsReloadedWhileWatched()
    {
        Make("<Text value='old'/>");
        var changed = new List<string>();
        Templates.Changed += changed.Add;
        Templates.Watch();
        Write("GELM/Window", "<Text value='new'/>");
        // Waits, because the operating system reports changed files with a delay, which is longer on a busy machine.
        for (var i = 0; i < 1000 && changed.Count == 0; i++)
        {
            Thread.Sleep(10);
            GameLoop.Step();
        }
        Templates.Changed -= changed.Add;
        Assert.Equal("GELM/Window", changed[0]);
        Assert.Equal("new", Templates.Create("GELM/Window")!.Get<Engine.Text>()!.Value);
    }

    [Fact]
    public void ATemplateMayHoldAnother()
    {
        Write("GELM/Icon", "<Image size='64 64'><Text name='count' value='1'/></Image>");
        var made = Make("<Object><Use template='GELM/Icon' name='icon' left='5'/><Use template='GELM/None'/></Object>");
        Assert.Equal(new(64), made.Find("icon")!.Rect.Size);
        Assert.Equal("1", made.Find("icon/count")!.Get<Engine.Text>()!.Value);
        Assert.Contains(Logged, l => l.Text.Contains("'GELM/None.xml' is none"));
    }
}
