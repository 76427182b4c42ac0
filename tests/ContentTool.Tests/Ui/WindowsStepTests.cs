using ContentTool.Build;
using ContentTool.Ui;

namespace ContentTool.Tests.Ui;

[Collection("engine")]
public sealed class WindowsStepTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("windows").FullName;
    readonly StringWriter _log = new();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("<Text value='a'/>", "")]
    [InlineData("<Object>\n<Text valu='a'/></Object>", "ui/GELM/A.xml(2): error: 'Text' has no field 'valu'.")]
    public void AWindowIsReadBeforeItIsPassedOn(string text, string error)
    {
        Directory.CreateDirectory(Path.Combine(_folder, "ui/GELM"));
        File.WriteAllText(Path.Combine(_folder, "ui/GELM/A.xml"), text);
        var isGood = new ContentBuild(_folder, Path.Combine(_folder, "baked"), _log).Run([new WindowsStep()]);
        Assert.Equal(error.Length == 0, isGood);
        Assert.Contains(error, _log.ToString());
        Assert.Equal(text, File.ReadAllText(Path.Combine(_folder, "baked/ui/GELM/A.xml")));
    }
}
