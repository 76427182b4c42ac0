using static InventoryUseResponsePacket;
using static ItemElement;

namespace LocalServer;

/// <summary>
/// Coins, tickets and limited resources, which all characters of an account share. They have to be changed in the same <see
/// cref="Database.Transact"/> as the purchase or reward.
/// </summary>
public sealed class Purse : Feature
{
    /// <summary>Maximum number of coins. It keeps sums within the range that clients can read.</summary>
    const int Most = 999_999_999;

    public Purse(Server server) : base(server)
    {
        OnAccountWeb("utility/getcoin", (account, _) => WebAnswer.Json(new
        {
            coin = account.GivenCoins + account.BoughtCoins, paid_coin = account.BoughtCoins, free_coin = account.GivenCoins, gacha_point = account.Tickets,
        }));
        On<TimeLimitResourceListRequestPacket>((session, request) => session.Send(new TimeLimitResourceListResponsePacket
        {
            m_result = (int)ServerApiResult.GAMEAPIRESULT_OK, resources = session.Account is { } account ? Resources(account, request.m_resource_type) : [],
        }));
        server.Get<ItemUse>().Add(NewItemSubKind.GEM_COUPON, (player, coupon) => Cash(player, coins: coupon.Kind.generalValue1));
        server.Get<ItemUse>().Add(NewItemSubKind.GACHA_TICKET_COUPON, (player, coupon) => Cash(player, tickets: coupon.Kind.generalValue1));
    }

    /// <summary>Gives an account coins and tickets that the player did not pay for.</summary>
    public void Give(Account account, int coins, int tickets = 0)
    {
        if (coins <= 0 && tickets <= 0)
            return;
        account.GivenCoins = Sum(account.GivenCoins, coins);
        account.Tickets = Sum(account.Tickets, tickets);
        Server.Accounts.Save(account);
    }

    /// <summary>Gives coins and tickets to the account of a character.</summary>
    public void Give(Character character, int coins, int tickets = 0) => Give(Server.Accounts.Of(character), coins, tickets);

    Result Cash(Player player, int coins = 0, int tickets = 0)
    {
        Give(player.Character, coins, tickets);
        return coins + tickets > 0 ? Result.OK : Result.NG;
    }

    /// <summary>Adds coins that were bought.</summary>
    public void Credit(Account account, int coins)
    {
        account.BoughtCoins = Sum(account.BoughtCoins, coins);
        Server.Accounts.Save(account);
    }

    /// <summary>Gives a resource with which players pay for draws. It does not expire.</summary>
    public void GiveResource(Account account, int no, int count)
    {
        if (count <= 0)
            return;
        account.Resources[no] = Sum(account.Resources.GetValueOrDefault(no), count);
        Server.Accounts.Save(account);
    }

    /// <summary>
    /// Pays a price with the allowed kinds of coins, or with tickets. If there are too few, takes nothing and returns false.
    /// </summary>
    public bool Pay(Account account, int price, CoinExpenseType type)
    {
        if (price < 0)
            return false;
        if (type == CoinExpenseType.TicketOnly)
        {
            if (account.Tickets < price)
                return false;
            account.Tickets -= price;
        }
        else
        {
            var rest = PaidShopUtil.GetAfterBuyGem(type, price, new() { gem = account.GivenCoins + account.BoughtCoins, freeGem = account.GivenCoins });
            if (!rest.isEnough)
                return false;
            account.GivenCoins = rest.remainFreeGem;
            account.BoughtCoins = rest.remainPaidGem;
        }
        Server.Accounts.Save(account);
        return true;
    }

    public bool PayResource(Account account, int no, int count)
    {
        if (count < 0 || account.Resources.GetValueOrDefault(no) < count)
            return false;
        account.Resources[no] = account.Resources.GetValueOrDefault(no) - count;
        Server.Accounts.Save(account);
        return true;
    }

    // Used-up resources are sent with the amount 0, because the shop only updates resources that the message contains.
    TimeLimitResourceListResponsePacket.ResourceData[] Resources(Account account, TimeLimitResourceElement.ResourceType type) =>
        [.. account.Resources.Where(held => Server.Tables.timeLimitResourceData.Find(held.Key)?.type == type)
            .Select(held => new TimeLimitResourceListResponsePacket.ResourceData { type = type, masterId = held.Key, quantity = held.Value })];

    static int Sum(int held, int more) => (int)Math.Clamp((long)held + more, held, Math.Max(held, Most));
}
