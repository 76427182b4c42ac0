using System.Collections;
using SystemExtension.GameNumber;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Buys tea from the shopkeeper in front of the character, and also lemonade if there is enough gold. At least half of the gold is kept.
/// </summary>
public sealed class BuyTeaActionNode(NPCElement seller) : IActionNode
{
    const int Least = 5, Usual = 20;

    TaskHandle? purchase;

    public bool isFinish => purchase is { IsDone: true };
    public IActionNode? nextNode { get; set; }

    static AutoGuidePlayerController Runner => PlayerController.inst.autoGuideController;
    static ConstData Kinds => GlobalResources.instance.constData;
    static long Money => PlayerController.inst.playerStatus.money;

    /// <summary>
    /// Finds a shopkeeper who sells drinks that the character needs and can afford. The shop must be on this map or the next one; if a
    /// drink is used up, it may be anywhere.
    /// </summary>
    public static NPCElement? FindSeller() =>
        Runner.WantsTea && FindNearest(person => CupsOf(TeaOf(person)) >= Least) is { } teaSeller && (Runner.HasNoTea || IsNear(teaSeller)) ? teaSeller
        : Runner.WantsLemonade && FindNearest(person => GlassesFrom(person) >= Least) is { } lemonadeSeller
            && (Runner.Glasses == 0 && GlassesFrom(lemonadeSeller) >= Usual || IsNear(lemonadeSeller)) ? lemonadeSeller
        : null;

    public void OnStart() => purchase = AutoGuideStatus.Current!.Controller.StartTask(Buy());

    public void OnFinally() => purchase?.Stop();

    IEnumerator Buy()
    {
        var tea = Runner.WantsTea ? TeaOf(seller) : null;
        var cups = CupsOf(tea);
        var lemonade = LemonadeOf(seller);
        var glasses = GlassesOf(lemonade, spent: cups * (tea?.buyPrice ?? 0));
        if (cups > 0)
            yield return Buy(tea!, cups, Runner.NoteTea);
        if (glasses > 0)
            yield return Buy(lemonade!, glasses, Runner.NoteLemonade);
        yield return ShortCutManager.m_inst?.AllItemShortCutUpdate();
    }

    static IEnumerator Buy(ItemElement drink, int count, Action<bool> onBought)
    {
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        var before = 0;
        var after = 0;
        yield return CountInBag(drink, cups => before = cups);
        yield return CommonApi.BuyItemStart(answer => result = answer, drink.itemNo, count);
        yield return CountInBag(drink, cups => after = cups);
        // A purchase that leaves no more to drink counts as refused. Otherwise, auto-play would repeat it until all gold is spent.
        onBought(result == ServerApiResult.GAMEAPIRESULT_OK && after > before);
        if (result == ServerApiResult.GAMEAPIRESULT_OK)
            InformTextWindow.ShowText(string.Format(StringTable.TeaIsBought, drink.fullName, count, (drink.buyPrice * count).MoneyText().MoneyPrefixed()));
        else if (NoRoomText.Of(result, drink) is { } reason)
            InformTextWindow.ShowText(string.Format(StringTable.TeaIsRefused, drink.fullName, StringTable.GetStringTable(reason)));
    }

    static TaskHandle CountInBag(ItemElement drink, Action<int> dst) => CommonApi.GetInventoryItemListStart(reply =>
        dst(reply.inBag.Where(item => item.itemNo == drink.itemNo && !item.locked).Sum(item => item.itemCount)));

    static ItemElement? TeaOf(NPCElement person) => FindSimplest(Kinds.autoHpPotionItemNos, person);
    static ItemElement? LemonadeOf(NPCElement person) => FindSimplest(Kinds.autoSpPotionItemNos, person);
    static int GlassesFrom(NPCElement person) => GlassesOf(LemonadeOf(person), spent: 0);

    /// <summary>
    /// Returns the first drink in the list that the NPC sells and auto-play may use. The lists begin with the simplest drink.
    /// </summary>
    static ItemElement? FindSimplest(int[] kinds, NPCElement person) => GlobalResources.instance.itemData.Find(Array.Find(kinds,
        kind => AutoGuidePlayerController.Drinks(kind) && person.shopNos.Exists(shop => GlobalResources.instance.shopItemData.Find(shop).Contains(kind))));

    static NPCElement? FindNearest(Predicate<NPCElement> isMeant) => GuidelineUtils.GetNearestNPC(
        person => person.npcType == NPCType.Shop && person.IsForLevel(PlayerController.inst.playerStatus.level) && isMeant(person), currentFieldOnly: false);

    static bool IsNear(NPCElement person) => GuidelineUtils.isWalkableDistance(person.fieldNo);

    // For more than the usual number of cups, spend at most a fifth of the gold. A large supply saves trips back to the shop, but the
    // player may be saving money.
    static int CupsOf(ItemElement? tea)
    {
        if (tea is null)
            return 0;
        var cups = Money / Math.Max(1, tea.buyPrice);
        return (int)Math.Min(tea.maxStack, Math.Max(Math.Min(Usual, cups / 2), cups / 5));
    }

    // Tea is more important than lemonade, so less gold is spent on lemonade.
    static int GlassesOf(ItemElement? lemonade, long spent) => lemonade is null ? 0
        : (int)Math.Clamp(Math.Min(Money / 5, Money / 2 - spent) / Math.Max(1, lemonade.buyPrice), 0, Math.Max(0, lemonade.maxStack - Runner.Glasses));
}
