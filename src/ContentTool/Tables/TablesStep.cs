using ContentTool.Build;
using ContentTool.Pictures;

namespace ContentTool.Tables;

/// <summary>Builds the archive of all game data tables.</summary>
public sealed class TablesStep : IContentStep
{
    /// <summary>File with the English texts of the tables. TextStep adds them to all languages except Japanese.</summary>
    public const string EnglishTexts = ".built/tables.english.tsv";

    const string ServerMappings = "ServerMappings";

    public string Name => "tables";
    public IReadOnlyList<string> Inputs => ["tables", JapaneseWords.Folder, DoorPictures.Folder, .. ContentNames.Folders];
    public IReadOnlyList<Type> Code => [typeof(LocalServer.SkillFacts)];
    public IReadOnlyList<string> Outputs => ["dat.zip", EnglishTexts];

    public void Run(StepContext context)
    {
        // Deletes the English texts of the previous build, so that they are not used together with changed tables if this build fails.
        File.Delete(context.OutputPath(EnglishTexts));
        var files = Compile(context);
        if (context.ErrorCount > 0)
            return;
        DoorPictures.TellMissing(context, GlobalResources.instance);
        context.WriteArchive(Outputs[0], files.Select(file => ($"{file.Name}.bytes", file.Bytes)));
        File.WriteAllLines(context.OutputPath(EnglishTexts), files.SelectMany(file => file.English).Select(text => $"{text.Key}\t{text.Text}"));
    }

    /// <summary>Returns the compiled files of all tables that have text files, by name.</summary>
    public static IReadOnlyList<(string Name, DataAbstract Table, byte[] Bytes, IReadOnlyList<(string Key, string Text)> English)> Compile(StepContext context)
    {
        var compiler = new TableCompiler(context);
        var files = new List<(string, DataAbstract, byte[], IReadOnlyList<(string, string)>)>();
        var tables = GlobalResourceLoader.LoadList(GlobalResources.instance).Concat(GlobalResourceLoader.ServerList(GlobalResources.instance))
            .Select(step => (Name: step.datPath.Split('/')[^1], Table: (DataAbstract)step.master))
            .Prepend((Name: ServerMappings, Table: new ServerMappingData()))
            .ToArray();

        var texts = TableTexts.Files(context);
        foreach (var name in texts.Keys.Except(tables.Select(table => table.Name)))
            context.Error(texts[name][0], 0, "The game has no such table.");
        foreach (var (_, words) in TableTexts.Files(context, JapaneseWords.Folder).Where(table => !texts.ContainsKey(table.Key)))
            context.Error(words[0], 0, "There is no such table to translate.");
        if (!texts.ContainsKey(ServerMappings))
            context.Error($"tables/{ServerMappings}.tsv", 0, "The game does not start without this table.");

        foreach (var (name, table) in tables.Where(table => texts.ContainsKey(table.Name)))
        {
            var parts = TableTexts.Read(context, name);
            if (table is ConstData)
                ConstantRows.Check<ConstData>(parts, context);
            var japanese = JapaneseWords.Read(context, name);
            files.Add((name, table, compiler.Compile(name, table, parts, japanese), japanese?.English ?? []));
        }
        foreach (var (kind, names) in ContentNames.In(context))
            compiler.Know(kind, names);
        compiler.CheckReferences();
        compiler.TellUntranslated();
        return files;
    }
}
