using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>A player who buys more than fits throws something away first.</summary>
static class RoomForPurchases
{
    [ModuleInitializer]
    internal static void Register() => WebItemBuyAndReceiveControl.makeRoom = Make;

    static IEnumerator Make(Action<bool> dst, int places, int weight, int[] kept)
    {
        var isFree = false;
        yield return Until.Gone(ItemBagDestroyController.Create(result => isFree = result.success, new(places, weight, kept), null));
        dst(isFree);
    }
}
