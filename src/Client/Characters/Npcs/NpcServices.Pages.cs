/*
 * Registers four kinds of NPC in the shared service table when the assembly loads, each with a
 * coroutine that runs until the service is over.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

// People who lead to a page, to a film or to an account.
public static partial class NpcServices
{
    /// <summary>
    /// Runs once, before other code here; a second entry for the same NPC type would throw.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        Add(NPCType.LaunchBrowser, (npc, _) => OpenBrowser(AddressOf(npc)), Ending.Release);
        Add(NPCType.WebView, (npc, _) => OpenPage(AddressOf(npc)), Ending.Release);
        Add(NPCType.Advertising, (npc, _) => ShowFilm(npc), Ending.Release);
        Add(NPCType.ZovAccountNpc, (_, _) => LinkAccount(), Ending.Release);
    }

    /// <summary>
    /// The NPC's shopNo is the key; a missing row gives "", which both openers treat as nothing to
    /// open.
    /// </summary>
    static string AddressOf(NPCElement npc) => GlobalResources.instance.npcUrlData.Find(npc.shopNo) ?? "";

    static IEnumerator OpenBrowser(string address)
    {
        if (address.Length > 0)
            Device.Main.OpenAddress(address);
        // Makes this an iterator that ends without waiting for the browser.
        yield break;
    }

    static IEnumerator OpenPage(string address)
    {
        if (address.Length > 0)
            yield return CommonUtil.LoginWebShop(address);
    }

    static IEnumerator LinkAccount()
    {
        yield return OkDialog.Tell(Common_Confirm_Title, Common_NeedDravonoAccountError);
        var isChanged = false;
        yield return InheritingManager.ExecuteSms(result => isChanged = result);
        // Without a change, the cache stays and no closing dialog appears.
        if (!isChanged)
            yield break;
        PaidShopUtil.DeleteCache();
        yield return Morvik.DialogUtil.ApplicationCloseDialog();
    }
}
