using System.Runtime.CompilerServices;
using static Sample;

/// <summary>Sample data for the window preview: a blade whose next level of refining needs more materials than there are.</summary>
static class RefineSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<EquipRefineContentView>(Fill);

    static void Fill(EquipRefineContentView page)
    {
        var blade = Owned(LeafBlade) with { upgrade_count = 3, refineData = new() { isEnableRefine = true, refineLevel = 2 } };
        CommonUtil.UpdateEquipParam(ref blade);
        page.SetTargetInfo(blade);
        page.costView.DefaultSetting();
        page.costView.SetHaveCostValue(1240);
        page.costView.SetCostValue(150);
        page.AddMaterialInfo(Item(4010071), "Kite tail x4", 12, isEnough: true);
        page.AddMaterialInfo(Item(4030031), "Dawn crystal", 0, isEnough: false);
    }
}
