using System.Collections;
using System.Runtime.CompilerServices;
using static MenuIconDatas;

/// <summary>Shows on the main screen that the shop has new products or a free draw.</summary>
public static class ShopNews
{
    /// <summary>Opens a page of the shop, and there the details of a draw or product if its number is given.</summary>
    public static Action<PaidShopCategory, int?> openShop { get; set; } = null!;

    [ModuleInitializer]
    internal static void Register() => NetManager.AddNotification("notify_newsale", _ =>
    {
        if (IsOpen)
            MenuIconExec.AddIcon(IconKind.Sale);
    });

    /// <summary>Whether there is a shop that is open to this player.</summary>
    public static bool IsOpen => MorvikSetting.Instance.HasShop && MainMenuExec.HasWindow(MainMenuExec.UIManagerKind.WEB_SHOP);

    /// <summary>Looks for a free draw, once a day for each character.</summary>
    public static void CheckFreeGachaRemaining()
    {
        var today = EventDay.Of(SceneManager.serverTimeManager.EmulationTime);
        if (!IsOpen || GameSystem.inst.freeGachaChecked && GameSystem.inst.freeGachaDay == today)
            return;
        GameSystem.inst.freeGachaDay = today;
        GameSystem.inst.StartTask(Check());
    }

    static IEnumerator Check()
    {
        GachaInfo[]? gachas = null;
        yield return PaidShopUtil.GetGachaList((list, _) => gachas = list, "free", "", 1);
        if (gachas is null)
            yield break;
        GameSystem.inst.freeGachaNo = gachas is [{ free_remaining: > 0 } free, ..] ? free.gacha_id : 0;
        if (GameSystem.inst.freeGachaNo > 0 && NetManager.inst.isLogin)
            MenuIconExec.AddIcon(IconKind.FreeGacha);
    }
}
