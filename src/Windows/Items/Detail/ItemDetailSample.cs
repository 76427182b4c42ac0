using System.Runtime.CompilerServices;
using static Sample;

/// <summary>An item with all that is known of it.</summary>
static class ItemDetailSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample("GELM/ItemDetail/ItemDetailContentView", () => ItemDetailController.Create(Item(StrawHat), null));
}
