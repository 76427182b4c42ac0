using DataConverter;

namespace ContentTool.Tables;

/// <summary>Paths of the models from which characters are built, such as hats and hair. A model's name determines its folder.</summary>
static class AvatarPaths
{
    public static string? Check(string path, RowCells row) =>
        !path.StartsWith("avatar/", StringComparison.Ordinal) || ResourcePathConverter.ConvertResourcePath(path) is var right && right == path ? null
        : $"No part of a look lies at {path}{(right.Length > 0 ? $"; its place is {right}" : "")}.";
}
