using System.Runtime.CompilerServices;

/// <summary>Sample data for the window preview: bonuses from a ring, a charm against sleep, and a song.</summary>
static class CorrectionSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<CorrectionEffectCellListContentView>(page =>
        page.Object.Add<CorrectionEffectCellListContentViewController>().SetContent(new()
        {
            allEquipItemRank = 1.5f, equipRankWeapon = 2, equipRankArmor = 1.33f, equipRankAccessory = 1, addMHP = 20, addMSP = 15, beforeAdjustLevelAddDex = 2,
            addAtkToPlayer = 12, addDefToPlayer = 5, addAttackSpeedRate = 0.15f, addPhyDamageUpRate = 0.2f, addSleepResistRate = 0.05f, addPoisonResistRate = 0.025f,
            highElementResistStatusS = [new() { attribute = (int)ElementType.Fire1, level = 2, value = 0.02f }],
            addExpRate = 0.2f, addJobExpRate = 0.2f, addItemDropRate = 0.2f,
        }, new() { equipRank = 1.5f }, new()));
}
