using System.Runtime.CompilerServices;
using static Sample;

/// <summary>What the case windows show in the preview.</summary>
static class CaseSamples
{
    const int Charm = 3040041, DryStone = 3040051, Button = 3048211;

    static readonly (string icon, string text)[] conditions = [("SleepIcon", "Sleep resistance +5%"), ("PoisonIcon", "Poison resistance +2.5%"), ("StunIcon", "Stun resistance +5%")];

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample("GELM/ItemList/TotalValueDialog", TotalValueDialog.Create);
        WindowPreview.AddSample("GELM/ItemList/ConditionCaseTotalValueDialog", () =>
        {
            var dialog = ConditionCaseTotalValueDialog.Create();
            foreach (var (icon, text) in conditions)
                dialog.AddStatus(icon, text);
            return dialog;
        });
        WindowPreview.AddSample<ConditionCaseContentView>(page =>
        {
            foreach (var side in (ItemTradeListSide[])[page.left, page.right])
                side.itemList.equipChecker = new();
            page.left.itemList.AddRangeItem([Owned(Button) with { itemUniqueNo = 1 }]);
            page.right.itemList.AddRangeItem([Owned(Charm) with { itemUniqueNo = 2 }, Owned(DryStone) with { itemUniqueNo = 3 }]);
            page.right.frameCountText.Value = "2/3";
            page.totalValueButton?.Object.Active = true;
            foreach (var (icon, text) in conditions)
                page.AddStatus(icon, text);
            page.chosen.Show(Owned(Charm), page.right.itemList, ItemDescription.CreateCaseDescription(Owned(Charm)).desc);
        });
    }
}
