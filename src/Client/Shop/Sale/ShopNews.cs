using System.Collections;
using System.Runtime.CompilerServices;
using static MenuIconDatas;

/// <summary>Tells on the main screen that the shop has something new, or a draw that costs nothing.</summary>
public static class ShopNews
{
    /// <summary>Opens the shop on a page, and there something in full.</summary>
    public static Action<PaidShopCategory, int?> openShop { get; set; } = null!;

    [ModuleInitializer]
    internal static void Register() => NetManager.AddNotification("notify_newsale", _ =>
    {
        if (IsOpen)
            MenuIconExec.AddIcon(IconKind.Sale);
    });

    /// <summary>Whether there is a shop, and the player is old enough to hear of it.</summary>
    public static bool IsOpen => MorvikSetting.Instance.HasShop && MainMenuExec.HasWindow(MainMenuExec.UIManagerKind.WEB_SHOP);

    /// <summary>Looks once a day for each character whether there is a free draw.</summary>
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
