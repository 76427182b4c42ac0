using System.Runtime.CompilerServices;
using static Sample;

/// <summary>Sample data for the window preview: an item with its full description.</summary>
static class ItemDetailSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample("GELM/ItemDetail/ItemDetailContentView", () => ItemDetailController.Create(Item(StrawHat), null));
}
