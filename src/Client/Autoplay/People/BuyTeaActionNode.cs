using System.Collections;
using SystemExtension.GameNumber;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Buys tea from the shopkeeper before whom the character stands, and leaves it at least half of its gold.</summary>
public sealed class BuyTeaActionNode : IActionNode
{
    const int Least = 5, Usual = 20;

    TaskHandle? purchase;

    public bool isFinish => purchase is { IsDone: true };
    public IActionNode? nextNode { get; set; }

    /// <summary>The simplest kind that can be bought and would be drunk.</summary>
    static ItemElement? Tea => GlobalResources.instance.itemData.Find(Array.Find(GlobalResources.instance.constData.autoHpPotionItemNos,
        kind => AutoGuidePlayerController.Drinks(kind) && GlobalResources.instance.shopItemData.FindShop(kind) > 0));

    /// <summary>Who sells it here or in the next field, or anywhere once there is none left, if the character can afford some.</summary>
    public static NPCElement? FindSeller() => Tea is { } tea && Affordable(tea) >= Least
        && GuidelineUtils.GetNearestNPCByShopNo(GlobalResources.instance.shopItemData.FindShop(tea.itemNo), NPCType.Shop, currentFieldOnly: false) is { } seller
        && (PlayerController.inst.autoGuideController.HasNoTea || GuidelineUtils.isWalkableDistance(seller.fieldNo)) ? seller : null;

    public void OnStart() => purchase = AutoGuideStatus.Current!.Controller.StartTask(Buy(PlayerController.inst.autoGuideController));

    public void OnFinally() => purchase?.Stop();

    static IEnumerator Buy(AutoGuidePlayerController runner)
    {
        var tea = Tea!;
        var count = Affordable(tea);
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonApi.BuyItemStart(answer => result = answer, tea.itemNo, count);
        runner.NoteTea(result == ServerApiResult.GAMEAPIRESULT_OK);
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
            yield break;
        InformTextWindow.ShowText(string.Format(StringTable.TeaIsBought, tea.fullName, count, (tea.buyPrice * count).MoneyText().MoneyPrefixed()));
        yield return ShortCutManager.m_inst?.AllItemShortCutUpdate();
    }

    // More than usual costs a fifth of the gold at most: it spares the next way home, and what the player saves for stays within reach.
    static int Affordable(ItemElement tea)
    {
        var cups = PlayerController.inst.playerStatus.money / Math.Max(1, tea.buyPrice);
        return (int)Math.Min(tea.maxStack, Math.Max(Math.Min(Usual, cups / 2), cups / 5));
    }
}
