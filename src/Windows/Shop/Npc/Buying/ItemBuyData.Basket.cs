public sealed partial class ItemBuyData
{
    public enum AddBasketResult { Success, NotEnoughMoney, NotEnoughFrameCount, DataMistake }

    /// <summary>What will take one place in the bag.</summary>
    public readonly record struct BasketItemInfo(ItemElement itemElement, int stack);

    /// <summary>
    /// This is the live list, not a copy: a foreach over it fails if AddBasket or SubBasket changes
    /// it meanwhile.
    /// </summary>
    public List<BasketItemInfo> basketItemInfoList { get; } = [];
    public int currentFrameCount => basketItemInfoList.Count;
    public int maxFrameCount { get; }

    /// <summary>What the whole basket costs.</summary>
    public long amount { get; private set; }

    /// <summary>Puts so many into the basket, or as many of them as can be paid and find a place.</summary>
    public AddBasketResult AddBasket(ItemElement itemElement, int stack)
    {
        if (stack < 1)
            return AddBasketResult.DataMistake;
        // With 1000 gold, 400 already in the basket and a price of 250, 600 / 250 gives 2, so a
        // wish for 5 becomes 2. Free items skip this, as it would divide by zero.
        if (itemElement.buyPrice > 0)
            stack = (int)Math.Clamp((haveMoney - amount) / itemElement.buyPrice, 0, stack);
        if (stack == 0)
            return AddBasketResult.NotEnoughMoney;
        // A maxStack of 0 counts as 1; otherwise the loop that fills new places would not lower
        // left.
        var (left, most) = (stack, Math.Max(itemElement.maxStack, 1));
        // Begun stacks of the same item are filled first, so that new places are used only for the
        // rest.
        for (var i = 0; i < basketItemInfoList.Count && left > 0; i++)
        {
            var entry = basketItemInfoList[i];
            if (entry.itemElement != itemElement || entry.stack >= most)
                continue;
            var added = Math.Min(left, most - entry.stack);
            basketItemInfoList[i] = entry with { stack = entry.stack + added };
            left -= added;
        }
        // With 25 left and 10 to a place this adds 10, 10 and 5 and ends at -5, which the next
        // line sets to 0.
        for (; left > 0 && currentFrameCount < maxFrameCount; left -= most)
            basketItemInfoList.Add(new(itemElement, Math.Min(left, most)));
        left = Math.Max(left, 0);
        // Charges only the pieces that found a place.
        amount += itemElement.buyPrice * (stack - left);
        // Also a success when only some of them went in; the caller is not told how many.
        return left < stack ? AddBasketResult.Success : AddBasketResult.NotEnoughFrameCount;
    }

    /// <summary>Takes so many out again, from the first places on.</summary>
    public void SubBasket(ItemElement itemElement, int stack)
    {
        // Asking for more than the basket holds takes out what is there, and amount falls only by
        // that. Emptied entries stay until the loop is over, so that no index shifts under it.
        for (var i = 0; i < basketItemInfoList.Count && stack > 0; i++)
        {
            var entry = basketItemInfoList[i];
            if (entry.itemElement != itemElement)
                continue;
            var taken = Math.Min(stack, entry.stack);
            basketItemInfoList[i] = entry with { stack = entry.stack - taken };
            amount -= itemElement.buyPrice * taken;
            stack -= taken;
        }
        basketItemInfoList.RemoveAll(entry => entry.stack == 0);
    }
}
