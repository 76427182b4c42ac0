using System.Globalization;
using System.Runtime.CompilerServices;
using ContentTool.Build;

namespace ContentTool.Tests.Models;

/// <summary>Temporary content folder for a test, and the files that are baked from it.</summary>
public sealed class ContentFolder : IDisposable
{
    /// <summary>Sets the same number and date formats as the content tool, whatever the machine's language is.</summary>
    [ModuleInitializer]
    internal static void ChooseCulture() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

    readonly string _folder = Directory.CreateTempSubdirectory("content").FullName;
    readonly StringWriter _log = new();

    public string Log => _log.ToString();
    public string Folder => _folder;
    public string Baked => Path.Combine(_folder, "baked");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    public ContentFolder Write(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(_folder, file))!);
        File.WriteAllText(Path.Combine(_folder, file), text);
        return this;
    }

    public void Delete(string file) => File.Delete(Path.Combine(_folder, file));

    public bool Build(IContentStep step) => new ContentBuild(_folder, Baked, _log).Run([step]);

    public BinaryReader Open(string file) => new(File.OpenRead(Path.Combine(Baked, file)));

    public Model Model(string path)
    {
        using var reader = Open($"assets/{path}.model");
        return Engine.Model.Read(reader);
    }
}
