using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>Lets players throw items away if a purchase does not fit into the bag.</summary>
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
