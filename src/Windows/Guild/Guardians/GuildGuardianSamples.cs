using System.Runtime.CompilerServices;
using static GuildGuardianFacilityElement;

namespace GELM;

/// <summary>A guild with two guardians, whose members still collect for the next one.</summary>
static class GuildGuardianSamples
{
    static GuildGuardianBreedingData Millback => new(new() { uid = 2, mob_no = 902, exp = 240, taking_state = 1, mhp = 4, def = 3 });

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<GuildGuardianLevelUpPopupView>(popup => popup.SetData(Millback, 12400));
        WindowPreview.AddSample<GuildGuardianStatusUpPopupView>(popup => popup.SetData(Millback));
        WindowPreview.AddSample<GuildGuardianSummonDeliveryPopupView>(popup => popup.SetData(
            [.. GlobalResources.instance.guildGuardianData.elements[0].items.Select((item, i) => new GuildGuardianSummonSelectData.DeliveredItemInfo(Sample.Item(item.no), 4 * i, 26 - 5 * i, item.amount))]));
        WindowPreview.AddSample<GuildGuardianCageContentView>(page =>
        {
            Fill(page.cageScrollView, ["Heddlehart Lv 1", "Millback Lv 3"], "");
            page.previewView.SetData(Millback, new([new() { facility_no = 101, exp_long = 140 }], GlobalResources.instance));
        });
        WindowPreview.AddSample<GuildGuardianSummonSelectContentView>(page =>
        {
            Fill(page.categoryScrollView, [.. GlobalResources.instance.guildGuardianData.elements.Select(guardian => guardian.name)], "Brought: 2/5");
            page.previewView.SetData(GlobalResources.instance.monsterData.Find(903), new([], GlobalResources.instance));
        });
        WindowPreview.AddSample<GuildGuardianFacilitySelectContentView>(page =>
        {
            foreach (var type in GlobalResources.instance.guildGuardianFacilityData.typeIds)
                UIUtil.CreateUI<TextToggleBar>(TextToggleBar.templatePath, page.categoryScrollView.Content!.Object).text.Value = $"{First(type).name} (40%)";
        });
    }

    static GuildGuardianFacilityElement First(eType type) => GlobalResources.instance.guildGuardianFacilityData.GetListFromType(type)[0];

    static void Fill(ScrollView list, string[] titles, string subtitle)
    {
        foreach (var title in titles)
        {
            var bar = UIUtil.CreateUI<TextSubtitleToggleBar>(TextSubtitleToggleBar.templatePath, list.Content!.Object);
            (bar.titleText.Value, bar.subTitleText.Value) = (title, subtitle);
        }
    }
}
