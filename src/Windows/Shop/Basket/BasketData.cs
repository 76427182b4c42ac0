using System.Collections;
using SystemExtension.GameNumber;

/// <summary>An item on sale, and the price of one piece.</summary>
public record Goods(ItemElement itemElement, long price);

/// <summary>Content of the basket, and the money that the player can spend.</summary>
/// <param name="maxFrameCount">Highest number of entries in the basket.</param>
public abstract class BasketData(int maxFrameCount)
{
    public enum AddBasketResult { Success, NotEnoughMoney, NotEnoughFrameCount, DataMistake }

    /// <summary>An entry of the basket, which will take up one slot in the bag.</summary>
    public readonly record struct BasketItemInfo(Goods goods, int stack);

    public List<BasketItemInfo> basketItemInfoList { get; } = [];
    public int currentFrameCount => basketItemInfoList.Count;
    public int maxFrameCount { get; } = maxFrameCount;

    /// <summary>Total price of the basket.</summary>
    public long amount { get; private set; }

    public long haveMoney { get; protected internal set; }

    public virtual string PriceText(long price) => price.MoneyText().MoneyPrefixed();

    /// <summary>Data for the item's cell in the list of goods.</summary>
    public virtual ItemCellDispData CellOf(Goods goods) => new(goods.itemElement, styleBonusRate: 0) { overrideAmountText = PriceText(goods.price) };

    /// <summary>Values that the item gives its wearer, such as attack or defence.</summary>
    public virtual IEnumerable<EquipValue> ValuesOf(ItemElement item) => [];

    /// <summary>Empties the basket and loads the player's money.</summary>
    public virtual IEnumerator InitTask()
    {
        basketItemInfoList.Clear();
        amount = 0;
        haveMoney = 0;
        yield break;
    }

    /// <summary>Puts pieces into the basket, but no more than the player can pay for and the basket can hold.</summary>
    public AddBasketResult AddBasket(Goods goods, int stack)
    {
        if (stack < 1)
            return AddBasketResult.DataMistake;
        if (goods.price > 0)
            stack = (int)Math.Clamp((haveMoney - amount) / goods.price, 0, stack);
        if (stack == 0)
            return AddBasketResult.NotEnoughMoney;
        var left = stack;
        var most = Math.Max(goods.itemElement.maxStack, 1);
        for (var i = 0; i < basketItemInfoList.Count && left > 0; i++)
        {
            var entry = basketItemInfoList[i];
            if (entry.goods != goods || entry.stack >= most)
                continue;
            var added = Math.Min(left, most - entry.stack);
            basketItemInfoList[i] = entry with { stack = entry.stack + added };
            left -= added;
        }
        for (; left > 0 && currentFrameCount < maxFrameCount; left -= most)
            basketItemInfoList.Add(new(goods, Math.Min(left, most)));
        left = Math.Max(left, 0);
        amount += goods.price * (stack - left);
        return left < stack ? AddBasketResult.Success : AddBasketResult.NotEnoughFrameCount;
    }

    /// <summary>Takes pieces out of the basket, beginning with its first entries.</summary>
    public void SubBasket(Goods goods, int stack)
    {
        for (var i = 0; i < basketItemInfoList.Count && stack > 0; i++)
        {
            var entry = basketItemInfoList[i];
            if (entry.goods != goods)
                continue;
            var taken = Math.Min(stack, entry.stack);
            basketItemInfoList[i] = entry with { stack = entry.stack - taken };
            amount -= goods.price * taken;
            stack -= taken;
        }
        basketItemInfoList.RemoveAll(entry => entry.stack == 0);
    }
}
