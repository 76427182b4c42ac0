// Automatic play and the potions that it drinks.
public sealed partial class ConstData
{
    public float autoPlayUpdateInterval => GetValue("ClientConst_AutoPlayUpdateInterval", 100f);
    public int autoPlayHpRecoverThreshold => GetValue("ClientConst_AutoPlayHpRecoverThreshold", 50);
    public int autoPlaySpRecoverThreshold => GetValue("ClientConst_AutoPlaySpRecoverThreshold", 50);
    /// <summary>Monsters that are so many levels above the player are still fought.</summary>
    public int autoPlayLevelsAbove => GetValue("AutoPlayLevelsAbove", 2);

    public int autoPlayAllyCheckRange => GetValue("ClientConst_AutoPlayAllyCheckRange", 10);
    public int allyApproachDistanceKey => GetValue("ClientConst_AutoPlayAllyApproachRange", 5);
    public int defenseTargetCheckDistance => GetValue("DefenseTargetCheckDistance", 20);
    public int defenseMainMobSearchDistance => GetValue("DefenseMainMobSearchDistance", 25);
    public int defenseSubMobSearchDistance => GetValue("DefenseSubMobSearchDistance", 15);
    public float defenseSupportCountRatio => GetValue("DefenseSupportCountRatio", 0.5f);
    public bool enableDefenseAuto => GetValue("EnableDefenseAuto", false);
    public bool isAbolitionAutoExtend => GetValue("AbolitionAutoExtend", false);
    public int[] autoHpPotionItemNos => Numbers("AutoHpPotionItemNos", "1010027,1010058");
    public int[] autoSpPotionItemNos => Numbers("AutoSpPotionItemNos", "1010028,1010059");
    public int[] autoHpSpPotionItemNos => Numbers("AutoHpSpPotionItemNos", "1010029,1010060");
    public int[] autoHpDefaultPotionItemNos => Numbers("AutoHpDefaultPotionItemNos", "", StringSplitOptions.RemoveEmptyEntries);
    public int[] autoSpDefaultPotionItemNos => Numbers("AutoSpDefaultPotionItemNos", "", StringSplitOptions.RemoveEmptyEntries);
    public int[] autoHpSpDefaultPotionItemNos => Numbers("AutoHpSpDefaultPotionItemNos", "", StringSplitOptions.RemoveEmptyEntries);
    public int autoHpDefaultPotionUseThreshold => GetValue("AutoHpDefaultPotionUseThreshold", 50);
    public int autoSpDefaultPotionUseThreshold => GetValue("AutoSpDefaultPotionUseThreshold", 50);
    public int[] autoExtendItemNos => Numbers("AutoExtendItemNos", "900000490", StringSplitOptions.RemoveEmptyEntries);
    public int[] autoRevivalItemNos => Numbers("AutoRevivalItemNos", "101010018,101010017", StringSplitOptions.RemoveEmptyEntries);
}
