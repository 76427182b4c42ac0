using LocalServer;

namespace ContentTool.Tables;

/// <summary>Commands in the scripts of skills and items. The server ignores those that it does not know.</summary>
static class ScriptWords
{
    // Commands that the client can describe. These include the commands of equipment, beads and books, which skills and medicine cannot use.
    static readonly HashSet<string> Described = [.. CommonUtilBase.parseModeInfos.Select(command => command.cmdCodeStr)];

    public static string? Check(string script, RowCells row)
    {
        var isEffect = row["itemsubKind"] is "" or nameof(ItemElement.NewItemSubKind.RECOVERY);
        var unknown = new SkillFacts(new() { script = script }, GlobalResources.instance).Unknown;
        return unknown.FirstOrDefault(word => isEffect || !Described.Contains(word)) is { } word ? $"There is no command {word}." : null;
    }
}
