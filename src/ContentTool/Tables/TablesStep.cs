using ContentTool.Build;

namespace ContentTool.Tables;

/// <summary>Builds the archive of all master tables.</summary>
public sealed class TablesStep : IContentStep
{
    const string ServerMappings = "ServerMappings";

    public string Name => "tables";
    public IReadOnlyList<string> Inputs => ["tables", .. ContentNames.Folders];
    public IReadOnlyList<string> Outputs => ["dat.zip"];

    public void Run(StepContext context)
    {
        var files = Compile(context);
        if (context.ErrorCount == 0)
            context.WriteArchive(Outputs[0], files.Select(file => ($"{file.Name}.bytes", file.Bytes)));
    }

    /// <summary>The files of all tables that have a text, by name.</summary>
    public static IReadOnlyList<(string Name, DataAbstract Table, byte[] Bytes)> Compile(StepContext context)
    {
        var compiler = new TableCompiler(context);
        var files = new List<(string, DataAbstract, byte[])>();
        var tables = GlobalResourceLoader.LoadList(GlobalResources.instance).Concat(GlobalResourceLoader.ServerList(GlobalResources.instance))
            .Select(step => (Name: step.datPath.Split('/')[^1], Table: (DataAbstract)step.master))
            .Prepend((Name: ServerMappings, Table: new ServerMappingData()))
            .ToArray();

        var texts = TableTexts.Files(context);
        foreach (var name in texts.Keys.Except(tables.Select(table => table.Name)))
            context.Error(texts[name][0], 0, "The game has no such table.");
        if (!texts.ContainsKey(ServerMappings))
            context.Error($"tables/{ServerMappings}.tsv", 0, "The game does not start without this table.");

        foreach (var (name, table) in tables.Where(table => texts.ContainsKey(table.Name)))
        {
            var parts = texts[name].ConvertAll(file => TsvFile.Read(context, file));
            if (table is ConstData)
                ConstantTypes.Check(parts, context);
            files.Add((name, table, compiler.Compile(name, table, parts)));
        }
        foreach (var (kind, names) in ContentNames.In(context))
            compiler.Know(kind, names);
        compiler.CheckReferences();
        return files;
    }
}
