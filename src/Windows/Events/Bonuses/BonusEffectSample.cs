using System.Runtime.CompilerServices;

namespace GELM;

/// <summary>Sample data for the window preview: bonuses of a new player in a full party.</summary>
static class BonusEffectSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<BonusEffectContentView>(page =>
    {
        var list = page.Object.Add<BonusEffectContentViewController>();
        list.StartTask(list.SetDataTask(null, new() { fullPartyExpPercentage = 10, fullPartyDropPercentage = 5, linkBuffJobExpPercentage = 15 }));
    });
}
