namespace ContentTool.Tables;

/// <summary>
/// Columns whose values follow from other columns, or must fit to them. Each rule has a file of its own in this folder, named after what it
/// holds.
/// </summary>
static class ColumnRules
{
    /// <summary>Columns that no table contains, because their values always follow from other columns.</summary>
    public static readonly Dictionary<string, Func<RowCells, string>> Derived = new()
    {
        ["elementTypes"] = SkillAreas.Elements,
        ["isPartyBuffSkill"] = SkillAreas.ReachParty,
    };

    /// <summary>Values of cells that are left empty.</summary>
    public static readonly Dictionary<string, Func<RowCells, string>> Defaults = new()
    {
        ["categoryNo"] = CategoryNumbers.Of,
        ["damage_sound_id"] = HitSounds.Of,
        ["recyclePoint"] = RecyclePoints.Of,
    };

    /// <summary>Functions that return what is wrong with a value; null if nothing is.</summary>
    public static readonly Dictionary<string, Func<string, RowCells, string?>> Checks = new()
    {
        ["monsteraction_no"] = MonsterActions.Check,
        ["paymentValue"] = GuildPayments.Check,
        ["modelPath"] = AvatarPaths.Check,
        ["modelPathMan"] = AvatarPaths.Check,
        ["modelPathWoman"] = AvatarPaths.Check,
        ["resourcePath"] = AvatarPaths.Check,
        ["script"] = ScriptWords.Check,
    };
}
