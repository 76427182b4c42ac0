/*
 * Points Templates.Folder to a temporary folder with an empty theme, so that tests can write
 * templates with Store and build components from them with Make. Dispose restores the previous
 * folder before it deletes the temporary one.
 */
using Engine.Tests.Ui;

/// <summary>Base class for tests that create single parts of windows from their templates.</summary>
public abstract class TemplateTest : UiTest
{
    readonly string _before = Templates.Folder;
    readonly string _folder = Directory.CreateTempSubdirectory("templates").FullName;

    protected TemplateTest()
    {
        GameWindows.Load();
        File.WriteAllText(Path.Combine(_folder, "theme.xml"), "<Theme/>");
        Templates.Folder = _folder;
    }

    public override void Dispose()
    {
        Templates.Folder = _before;
        Directory.Delete(_folder, recursive: true);
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Store(string path, string xml)
    {
        var file = Path.Combine(_folder, path + ".xml");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, xml);
    }

    protected T Make<T>(string xml) where T : Component
    {
        Store("Part", xml);
        var made = Templates.Create("Part", Canvas.Object)!.Get<T>()!;
        // Anything logged while the template is built fails the test here, before the part is
        // used.
        Assert.Empty(Logged);
        return made;
    }
}
