// Flags that tell whether a value was changed by the map's rules or by the party's level adjustment (level sync).
public partial class ChrStatResponsePacket
{
    /// <summary>
    /// The map's flag is separate for players and monsters, but the level sync flag is shared:
    /// isLevelSyncAtk alone makes both this property and the one for monsters true.
    /// </summary>
    public bool hasComplementAtkToPlayer => field_change_atkToPlayer || isLevelSyncAtk;
    public bool hasComplementAtkToMob => field_change_atkToMob || isLevelSyncAtk;
    public bool hasComplementMatkToPlayer => field_change_matkToPlayer || isLevelSyncMatk;
    public bool hasComplementMatkToMob => field_change_matkToMob || isLevelSyncMatk;
    /// <summary>
    /// Added and multiplied defence have separate map flags but share isLevelSyncDef.
    /// </summary>
    public bool hasComplementMltDefToPlayer => field_change_mul_defToPlayer || isLevelSyncDef;
    public bool hasComplementAddDefToPlayer => field_change_add_defToPlayer || isLevelSyncDef;
    public bool hasComplementMltMdefToPlayer => field_change_mul_mdefToPlayer || isLevelSyncMdef;
    public bool hasComplementAddMdefToPlayer => field_change_add_mdefToPlayer || isLevelSyncMdef;
    /// <summary>
    /// The map flags for monsters come from the optional last block, so without it these four
    /// depend on level sync alone.
    /// </summary>
    public bool hasComplementMltDefToMob => field_change_mul_defToMob || isLevelSyncDef;
    public bool hasComplementAddDefToMob => field_change_add_defToMob || isLevelSyncDef;
    public bool hasComplementMltMdefToMob => field_change_mul_mdefToMob || isLevelSyncMdef;
    public bool hasComplementAddMdefToMob => field_change_add_mdefToMob || isLevelSyncMdef;
}
