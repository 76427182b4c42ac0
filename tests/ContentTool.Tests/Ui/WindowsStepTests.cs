using ContentTool.Build;
using ContentTool.Texts;
using ContentTool.Ui;

namespace ContentTool.Tests.Ui;

[Collection("engine")]
public sealed class WindowsStepTests : IDisposable
{
    const string Interface = """
        <Object.CanvasManager size="0 0">
          <Node.Camera name="uiCamera" isOrthographic="true" orthographicSize="1"/>
          <Object.CanvasScaler.Canvas name="canvas" camera="#uiCamera"/>
          <Object.CanvasScaler.Canvas name="overlayCanvas"/>
          <Node.EventSystem.MorvikPadInputModule name="eventSystem"/>
        </Object.CanvasManager>
        """;

    readonly string _folder = Directory.CreateTempSubdirectory("windows").FullName;
    readonly StringWriter _log = new();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("<Text value='a'/>", "")]
    [InlineData("<Object>\n<Text valu='a'/></Object>", "ui/GELM/A.xml(2): error: 'Text' has no field 'valu'.")]
    [InlineData("<Image sprite='nothing'/>", "ui/GELM/A.xml(1): error: sprite: There is no sprite 'nothing'.")]
    public void WindowFileErrorsAreReportedByContentBuild(string text, string error)
    {
        Write("ui/GELM/A.xml", text);
        Assert.Equal(error.Length == 0, Build(new WindowsStep()));
        Assert.Contains(error, _log.ToString());
        Assert.Equal(text, File.ReadAllText(Path.Combine(_folder, "baked/ui/GELM/A.xml")));
    }

    [Theory]
    [InlineData("<Text value='$CloseUI1' size='110 40'/>", "")]
    [InlineData("<Text value='$CloseUI2' size='110 40'/>", "ui/A.xml(1): error: value: There is no text 'CloseUI2'.")]
    [InlineData("<Object>\n<Text value='$CloseUI1' size='90 40'/></Object>",
        "ui/A.xml(2): error: 'Text': With texts 30 % longer than the English ones: The text 'Closeee it' needs ")]
    [InlineData("<Object>\n<Text value='Close' size='300 40'/>\n<Text name='Late' value='Open' y='8' size='300 40'/></Object>",
        "ui/A.xml(3): error: 'Late': With texts 30 % longer than the English ones: 'Openn' is written over 'Closeee'.")]
    [InlineData("<Image size='200 100'>\n<Image.Button name='Go' x='80' size='60 60'/></Image>",
        "ui/A.xml(2): error: 'Go': With texts 30 % longer than the English ones: It stands outside 'A'.")]
    [InlineData("<PauseFilter>\n<Text name='titleLabel'/><Button name='closeButton' size='90 40'/><Button name='More' x='300' size='90 40'/></PauseFilter>", "")]
    [InlineData("<PauseFilter>\n<Text name='titleLabel'/><Button name='closeButton' size='90 40' navigation.mode='Explicit'/>"
        + "<Button name='More' x='300' size='90 40'/></PauseFilter>",
        "ui/A.xml(2): error: 'More': Keys and pad do not reach it.")]
    public void WindowLayoutIsCheckedWithLongTextsAndGamepad(string text, string error)
    {
        Write("texts/a.tsv", "key\tEnglish\nCloseUI1\tClose it\n");
        Write("texts/system/a.tsv", "key\tEnglish\nPauseUI1\tRest\n");
        Write("ui/GELM/GELM.xml", Interface);
        Write("ui/A.xml", text);
        Assert.True(error.Length == 0 == Build(new TextStep(), new WindowsStep()), _log.ToString());
        Assert.Contains(error, _log.ToString());
    }

    bool Build(params IContentStep[] steps) => new ContentBuild(_folder, Path.Combine(_folder, "baked"), _log).Run(steps);

    void Write(string file, string text)
    {
        var path = Path.Combine(_folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
