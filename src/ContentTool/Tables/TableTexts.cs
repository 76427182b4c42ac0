using ContentTool.Build;

namespace ContentTool.Tables;

/// <summary>Finds the texts of tables. A table may have several files, one for each subject.</summary>
public static class TableTexts
{
    const string Folder = "tables", Ending = ".tsv";

    /// <summary>
    /// Returns the text files of each table in the order in which their records are combined: first NAME.tsv, then the files in the folder
    /// NAME.
    /// </summary>
    public static Dictionary<string, List<string>> Files(StepContext context, string folder = Folder) => context.Paths(folder, Ending)
        .GroupBy(path => path.Split('/')[0])
        .ToDictionary(paths => paths.Key, paths => paths.Select(path => $"{folder}/{path}{Ending}").ToList());

    public static List<TsvFile> Read(StepContext context, string table, string folder = Folder) =>
        Files(context, folder).TryGetValue(table, out var files) ? files.ConvertAll(file => Repeats.Unroll(context, TsvFile.Read(context, file))) : [];
}
