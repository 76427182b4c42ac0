/// <summary>
/// Checks that GameStart.Begin throws a DeviceException that tells which game files are missing or
/// damaged. Fault starts the game with a given content folder and returns the message. The folders
/// and hooks that Dispose sets back are static, so they would otherwise carry over into later
/// tests.
/// </summary>
public sealed class GameStartTests : GameTest
{
    readonly string _folder = Directory.CreateTempSubdirectory("start").FullName;
    readonly string _programFolder = ProgramFiles.Folder;

    public override void Dispose()
    {
        base.Dispose();
        Templates.TextOf = null;
        Text.Renewed = null;
        Templates.Folder = "content/ui";
        ProgramFiles.Folder = _programFolder;
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void MissingOrDamagedGameFilesAreReportedBeforeStart()
    {
        Assert.Contains("content is missing", Fault(Path.Combine(_folder, "nowhere")));
        Assert.Contains("pictures cannot be read", Fault(_folder));
        // An unclosed tag makes the XML invalid. The call below uses the built content, so that
        // this window is the only damaged part.
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(_folder, "GELM")).FullName, "GELM.xml"), "<Object");
        Templates.Folder = _folder;
        Assert.Contains("The window GELM/GELM.xml in", Fault(BuiltContent.Folder));
    }

    static string Fault(string content) => Assert.Throws<DeviceException>(() => GameStart.Begin(content, null, null)).Message;
}
