using System.Collections;
using System.Runtime.CompilerServices;
using static MenuIconDatas;

/// <summary>Shows on the main screen that the shop has new products or a free prize draw.</summary>
public static class ShopNews
{
    /// <summary>Opens a page of the shop. If the ID of a prize draw or product is given, its details are opened too.</summary>
    public static Action<PaidShopCategory, int?> openShop { get; set; } = null!;

    [ModuleInitializer]
    internal static void Register() => NetManager.AddNotification("notify_newsale", _ =>
    {
        if (IsOpen)
            MenuIconExec.AddIcon(IconKind.Sale);
    });

    /// <summary>Whether the paid shop exists and is unlocked for this player.</summary>
    public static bool IsOpen => MorvikSetting.Instance.HasShop && MainMenuExec.HasWindow(MainMenuExec.UIManagerKind.WEB_SHOP);

    /// <summary>Checks once a day, for each character, whether a free prize draw is available.</summary>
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
