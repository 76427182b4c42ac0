using System.Runtime.CompilerServices;

/// <summary>Sample data for the window preview: items and experience that a player owes as a penalty.</summary>
static class DueSamples
{
    const int Dewdrop = 4010011, Wool = 4010021;

    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<PenaltyDeliveryContentView>(page =>
        page.Show([new() { item_no = Dewdrop, need_item_amount = 10 }, new() { item_no = Wool, need_item_amount = 1200 }], _ => { }));
}
