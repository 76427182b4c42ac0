using static DungeonControllerSuperClass.RoomType;

public partial class NetManager
{
    /// <summary>Whether players can be hit by each other in a field.</summary>
    public static bool CheckPvPField(int fieldNo) => CheckPvPField(GlobalResources.instance.fieldData.Find(fieldNo));

    public static bool CheckPvPField(FieldElement? fieldElement) => fieldElement is not null
        && (GameSystem.inst.Exists() && GameSystem.inst.dungeonRoomType is Defense or TowerAttack or TechBattle
            || fieldElement.field_type == FieldType.WvW
            || fieldElement is { field_rule: not FieldVsRule.PvM, field_type: not FieldType.Evolution });
}
