using System.Runtime.CompilerServices;
using static Sample;

/// <summary>Sample data for the window preview: a blade that could evolve, but lacks materials.</summary>
static class EvolutionSample
{
    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<EquipEvolutionContentView>(Fill);
        WindowPreview.AddSample<AdvancedEvolutionContentView>(Fill);
    }

    static void Fill(BaseEvolutionContentView page)
    {
        page.SetTargetInfo(Owned(LeafBlade) with { upgrade_count = 5 });
        page.costView.DefaultSetting();
        page.costView.SetHaveCostValue(1240);
        page.costView.SetCostValue(4200);
        foreach (var no in (int[])[2010012, 2010013, 2010014])
            page.AddRecipeItem(new(Item(no), 0), () => { }, isSelect: no == 2010012);
        page.AddConditionInfo("Level:14～999", isMet: false);
        page.AddConditionInfo("Do first:The smoke over the Hollow Kiln", isMet: true);
        page.AddMaterialInfo(Item(4010061), "Thimble x6", 12, isEnough: true);
        page.AddMaterialInfo(Item(4010031), "Lamp dust x3", 1, isEnough: false);
    }
}
