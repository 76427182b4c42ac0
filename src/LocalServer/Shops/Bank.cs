/*
 * Moves gold between what a character carries and what it has saved, and adds the gold of purse
 * items to what it carries. Deposit and Withdraw first check the amount and return the matching
 * refusal. Only then do they call Move, which changes both balances and saves the character.
 */
using static InventoryUseResponsePacket;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// The bank, where players keep gold that they do not want to carry. It charges a fee on each deposit, except for players with all
/// subscriptions.
/// </summary>
public sealed class Bank : Feature
{
    public Bank(Server server) : base(server)
    {
        OnPlayer<BankStatusRequest>((player, _) => player.Session.Send(new BankStatusResponse { money = player.Character.Savings }));
        OnPlayer<BankDepositRequest>((player, request) => AnswerAndUpdate<BankDepositResponse>(player, Deposit(player.Character, request.accountMoney)));
        OnPlayer<BankWithdrawRequest>((player, request) => AnswerAndUpdate<BankWithdrawResponse>(player, Withdraw(player.Character, request.accountMoney)));
        server.Get<ItemUse>().Add(ItemElement.NewItemSubKind.ADD_MONEY, (player, purse) =>
        {
            if (!player.Character.CanHold(purse.Kind.generalValue1, server))
                return Result.NG;
            Move(player.Character, carried: purse.Kind.generalValue1, saved: 0);
            return Result.OK;
        });
    }

    ServerApiResult Deposit(Character owner, long money)
    {
        var rules = Server.Tables.constData;
        // The minimum is 1 even if the table has less, so zero and negative amounts are refused.
        if (money < Math.Max(rules.bankDepositMinMoney, 1))
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        if (money > owner.Money)
            return GAMEAPIRESULT_TOO_LOW_MONEY;
        var share = Server.Get<Courses>().HasAll(owner) ? 0 : rules.bankDepositCommission;
        // The fee is rounded down: at a rate of 5, a deposit of 150 costs 750 / 100 = 7 and adds
        // 143 to the savings.
        var kept = money - money * share / 100;
        if (owner.Savings + kept > rules.bankStoredMax)
            return GAMEAPIRESULT_TOO_MANY_BANK_MONEY;
        return Move(owner, -money, kept);
    }

    ServerApiResult Withdraw(Character owner, long money) =>
        money < 1 ? GAMEAPIRESULT_TOO_LOW_AMOUNT
        : money > owner.Savings ? GAMEAPIRESULT_TOO_LOW_BANK_MONEY
        : !owner.CanHold(money, Server) ? GAMEAPIRESULT_TOO_MANY_MONEY
        : Move(owner, money, -money);

    /// <summary>
    /// Checks nothing, so callers have to test funds and limits first. Both amounts are signed
    /// changes; on a deposit they differ by the fee.
    /// </summary>
    ServerApiResult Move(Character owner, long carried, long saved)
    {
        owner.Money += carried;
        owner.Savings += saved;
        Server.Characters.Save(owner);
        return GAMEAPIRESULT_OK;
    }
}
