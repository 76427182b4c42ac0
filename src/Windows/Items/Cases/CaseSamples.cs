/*
 * Registers sample content with WindowPreview, so that the dialogs with total values and the page
 * of the condition case can be viewed with made-up rows instead of a player's items.
 */
using System.Runtime.CompilerServices;

/// <summary>Sample data for previews of the case windows.</summary>
static class CaseSamples
{
    /// <summary>
    /// Shared by the dialog and the page, so both previews show the same rows.
    /// </summary>
    static readonly (string icon, string text)[] conditions = [("SleepIcon", "Sleep resistance +5%"), ("PoisonIcon", "Poison resistance +2.5%"),
        ("StunIcon", "Stun resistance +5%")];

    [ModuleInitializer]
    internal static void Register()
    {
        // Passed as a function, so nothing is created while the module is still loading.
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
            page.right.frameCountText.Value = "2/3";
            page.totalValueButton?.Object.Active = true;
            foreach (var (icon, text) in conditions)
                page.AddStatus(icon, text);
            page.chosen.SetPermitPreview(false);
        });
    }
}
