public partial class NetManager
{
    /// <summary>Whether players can hit each other on a map.</summary>
    public static bool CheckPvPField(int fieldNo) => CheckPvPField(GlobalResources.instance.fieldData.Find(fieldNo));

    /// <summary>
    /// A null row gives false. The first three conditions outweigh the rule: a WvW map counts even
    /// with the rule PvM, whereas an Evolution map needs one of the first two.
    /// </summary>
    public static bool CheckPvPField(FieldElement? fieldElement) => fieldElement is not null
        && (GameSystem.inst.dungeonController is { isBetweenSides: true }
            || LumoEventMenuManager.isRunning
            || fieldElement.field_type == FieldType.WvW
            || fieldElement is { field_rule: not FieldVsRule.PvM, field_type: not FieldType.Evolution });
}
