using System.Collections;
using SystemExtension.GameNumber;

/// <summary>Something that can be had, and what each piece of it costs.</summary>
public record Goods(ItemElement itemElement, long price);

/// <summary>What the player is about to take home, and what he can pay.</summary>
/// <param name="maxFrameCount">How many entries fit in.</param>
public abstract class BasketData(int maxFrameCount)
{
    public enum AddBasketResult { Success, NotEnoughMoney, NotEnoughFrameCount, DataMistake }

    /// <summary>What will take one place in the bag.</summary>
    public readonly record struct BasketItemInfo(Goods goods, int stack);

    public List<BasketItemInfo> basketItemInfoList { get; } = [];
    public int currentFrameCount => basketItemInfoList.Count;
    public int maxFrameCount { get; } = maxFrameCount;

    /// <summary>What the whole basket costs.</summary>
    public long amount { get; private set; }

    public long haveMoney { get; protected internal set; }

    public virtual string PriceText(long price) => price.MoneyText().MoneyPrefixed();

    /// <summary>How something is shown that the player could take.</summary>
    public virtual ItemCellDispData CellOf(Goods goods) => new(goods.itemElement, styleBonusRate: 0) { overrideAmountText = PriceText(goods.price) };

    /// <summary>What it would give to its wearer.</summary>
    public virtual IEnumerable<EquipValue> ValuesOf(ItemElement item) => [];

    /// <summary>Empties the basket and asks what the player has.</summary>
    public virtual IEnumerator InitTask()
    {
        basketItemInfoList.Clear();
        amount = 0;
        haveMoney = 0;
        yield break;
    }

    /// <summary>Puts so many into the basket, or as many of them as can be paid and find a place.</summary>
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

    /// <summary>Takes so many out again, from the first places on.</summary>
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
