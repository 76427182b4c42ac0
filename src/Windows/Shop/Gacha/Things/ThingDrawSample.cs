/*
 * Registers made-up content for the draw page and the result page with WindowPreview, so that both
 * can be filled without a server request. Both samples take their rows from the same prizes array.
 */
using System.Runtime.CompilerServices;

/// <summary>Sample data for the windows of prize draws that are paid with items.</summary>
static class ThingDrawSample
{
    static readonly (int no, string chance, string flag)[] prizes =
    [
        (6037104, "2%", "New"), (5150031, "3%", ""), (5150021, "4%", ""), (5140011, "4%", ""), (5110011, "5%", ""), (5160021, "5%", ""), (5140041, "7%", ""),
        (330081, "10%", ""), (330061, "10%", ""),
    ];

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<BoxGameGachaContentView>(page =>
        {
            page.AddTab(1, "To wear, and for the home", () => { });
            page.AddTab(2, "Friends and finds", () => { });
            page.ChooseTab(1);
            // Added before ShowPrizes, so that the handler is in place when the list loads its
            // rows.
            page.onLoadPrize.Add((cell, index) => cell.Get<BoxGameGachaItemBar>()!.Show(Find(prizes[index].no), "x 1", prizes[index].chance, prizes[index].flag));
            // 63 items held, 5 for one draw and 45 for ten. Ten is above 1, so the second button
            // is visible.
            page.SetTexts(Find(6035001), 63, 5, 10, 45);
            page.ShowPrizes(prizes.Length, prizes[0].no);
        });
        WindowPreview.AddSample<BoxGameGachaResultContentView>(page =>
        {
            page.messageText.Value = StringTable.GetStringTable(StringTable.TableData.BoxGameGachaUI15);
            // Any flag text highlights the row, which here applies to the first prize.
            foreach (var (no, _, flag) in prizes)
                page.AddRow(Find(no), "x1", flag.Length > 0);
        });
    }

    static ItemElement Find(int no) => GlobalResources.instance.itemData.Find(no)!;
}
