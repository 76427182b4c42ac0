using System.Collections;
using SystemExtension.GameNumber;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Buys tea from the shopkeeper before whom the character stands, and lemonade if there is gold for both. At least half of it is left.</summary>
public sealed class BuyTeaActionNode : IActionNode
{
    const int Least = 5, Usual = 20;

    TaskHandle? purchase;

    public bool isFinish => purchase is { IsDone: true };
    public IActionNode? nextNode { get; set; }

    static AutoGuidePlayerController Runner => PlayerController.inst.autoGuideController;
    static ConstData Kinds => GlobalResources.instance.constData;
    static long Money => PlayerController.inst.playerStatus.money;

    static ItemElement? Tea => FindSimplest(Kinds.autoHpPotionItemNos);
    static ItemElement? Lemonade => FindSimplest(Kinds.autoSpPotionItemNos);

    /// <summary>Who sells what it lacks here or in the next field, or anywhere once there is none left, if the character can afford some.</summary>
    public static NPCElement? FindSeller() =>
        Runner.WantsTea && Tea is { } tea && CupsOf(tea) >= Least && FindSeller(tea, isWorthTheWay: Runner.HasNoTea) is { } seller ? seller
        : Runner.WantsLemonade && Lemonade is { } lemonade && GlassesOf(lemonade, spent: 0) is >= Least and var glasses
            ? FindSeller(lemonade, isWorthTheWay: Runner.Glasses == 0 && glasses >= Usual)
        : null;

    public void OnStart() => purchase = AutoGuideStatus.Current!.Controller.StartTask(Buy());

    public void OnFinally() => purchase?.Stop();

    static IEnumerator Buy()
    {
        var tea = Runner.WantsTea ? Tea : null;
        var cups = tea is null ? 0 : CupsOf(tea);
        var lemonade = Lemonade;
        var glasses = lemonade is null ? 0 : GlassesOf(lemonade, spent: cups * (tea?.buyPrice ?? 0));
        if (cups > 0)
            yield return Buy(tea!, cups, Runner.NoteTea);
        if (glasses > 0)
            yield return Buy(lemonade!, glasses, Runner.NoteLemonade);
        yield return ShortCutManager.m_inst?.AllItemShortCutUpdate();
    }

    static IEnumerator Buy(ItemElement drink, int count, Action<bool> onBought)
    {
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonApi.BuyItemStart(answer => result = answer, drink.itemNo, count);
        onBought(result == ServerApiResult.GAMEAPIRESULT_OK);
        if (result == ServerApiResult.GAMEAPIRESULT_OK)
            InformTextWindow.ShowText(string.Format(StringTable.TeaIsBought, drink.fullName, count, (drink.buyPrice * count).MoneyText().MoneyPrefixed()));
        else if (NoRoomText.Of(result, drink) is { } reason)
            InformTextWindow.ShowText(string.Format(StringTable.TeaIsRefused, drink.fullName, StringTable.GetStringTable(reason)));
    }

    /// <summary>The simplest of some kinds that can be bought and would be drunk.</summary>
    static ItemElement? FindSimplest(int[] kinds) => GlobalResources.instance.itemData.Find(Array.Find(kinds,
        kind => AutoGuidePlayerController.Drinks(kind) && GlobalResources.instance.shopItemData.FindShop(kind) > 0));

    static NPCElement? FindSeller(ItemElement drink, bool isWorthTheWay) =>
        GuidelineUtils.GetNearestNPCByShopNo(GlobalResources.instance.shopItemData.FindShop(drink.itemNo), NPCType.Shop, currentFieldOnly: false) is { } seller
        && (isWorthTheWay || GuidelineUtils.isWalkableDistance(seller.fieldNo)) ? seller : null;

    // More than usual costs a fifth of the gold at most: it spares the next way home, and what the player saves for stays within reach.
    static int CupsOf(ItemElement tea)
    {
        var cups = Money / Math.Max(1, tea.buyPrice);
        return (int)Math.Min(tea.maxStack, Math.Max(Math.Min(Usual, cups / 2), cups / 5));
    }

    // Whoever is poor needs tea more.
    static int GlassesOf(ItemElement lemonade, long spent) =>
        (int)Math.Clamp(Math.Min(Money / 5, Money / 2 - spent) / Math.Max(1, lemonade.buyPrice), 0, Math.Max(0, lemonade.maxStack - Runner.Glasses));
}
