/*
 * Registers a callback for each guardian window that fills it with made-up content for the
 * preview. The popups go through their own SetData, while the pages are filled directly by the
 * helpers at the end, without a controller or a request to the server. Names, items and facilities
 * come partly from GlobalResources, so the callbacks need those tables.
 */
using System.Runtime.CompilerServices;
using static GuildGuardianFacilityElement;

namespace GELM;

/// <summary>Sample data for the window preview: a guild that has two guardians and collects items for a third.</summary>
static class GuildGuardianSamples
{
    /// <summary>
    /// Builds a new object on each use. Its level follows from exp, whereas the "Lv3" in the cage
    /// sample is plain text and must be adapted by hand if exp changes.
    /// </summary>
    static GuildGuardianBreedingData Millback => new(new() { uid = 2, mob_no = 902, exp = 240, taking_state = 1, mhp = 4, def = 3 });

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<GuildGuardianLevelUpPopupView>(popup => popup.SetData(Millback, 12400));
        WindowPreview.AddSample<GuildGuardianStatusUpPopupView>(popup => popup.SetData(Millback));
        // The numbers vary with the row to show different cases: 0 and 26 in the first, 4 and 21
        // in the second, 8 and 16 in the third. The falling one stays above zero for up to six
        // items.
        WindowPreview.AddSample<GuildGuardianSummonDeliveryPopupView>(popup => popup.SetData(
            [.. GlobalResources.instance.guildGuardianData.elements[0].items.Select((item, i) => new GuildGuardianSummonSelectData.DeliveredItemInfo(Sample.Item(item.no),
                4 * i, 26 - 5 * i, item.amount))]));
        WindowPreview.AddSample<GuildGuardianCageContentView>(page =>
        {
            AddGuardian(page.cageScrollView, "Heddlehart Lv1", "", "heddlehart");
            AddGuardian(page.cageScrollView, "Millback Lv3", StringTable.GetStringTable(StringTable.TableData.GuildGuardianUI57), "millback");
            // One facility with some experience goes into the bonuses here, while the summoning
            // sample below passes an empty list.
            page.previewView.SetData(Millback, new([new() { facility_no = 101, exp_long = 140 }], GlobalResources.instance));
        });
        WindowPreview.AddSample<GuildGuardianSummonSelectContentView>(page =>
        {
            foreach (var guardian in GlobalResources.instance.guildGuardianData.elements)
                AddGuardian(page.categoryScrollView, guardian.name, "Brought: 2/5", guardian.name.ToLowerInvariant());
            // Takes the overload for guardians not summoned yet, so starting values appear.
            page.previewView.SetData(GlobalResources.instance.monsterData.Find(903), new([], GlobalResources.instance));
        });
        WindowPreview.AddSample<GuildGuardianFacilitySelectContentView>(page =>
        {
            foreach (var type in GlobalResources.instance.guildGuardianFacilityData.typeIds)
                GuildGuardianFacilitySelectContentViewController.Show(AddChoice(page.categoryScrollView), type, First(type).name, 40);
            // The bar and its text are separate arguments and have to be kept in step.
            page.gauge.Show(0.4, "40%");
            page.ShowHelp(GuildGuardianFacilitySelectContentViewController.GetHelpfulThings(eType.HP));
        });
    }

    /// <summary>
    /// Expects at least one entry for the type, since the index fails on an empty list.
    /// </summary>
    static GuildGuardianFacilityElement First(eType type) => GlobalResources.instance.guildGuardianFacilityData.GetListFromType(type)[0];

    static GuildChoiceBar AddChoice(ScrollView list) => UIUtil.CreateUI<GuildChoiceBar>(GuildChoiceBar.templatePath, list.Content!.Object);

    /// <summary>
    /// The face is the end of a sprite name and is written in lower case, as in guardian-millback.
    /// </summary>
    static void AddGuardian(ScrollView list, string title, string line, string face) =>
        AddChoice(list).Show(title, line, Sprites.Atlas("icons"), $"guardian-{face}");
}
