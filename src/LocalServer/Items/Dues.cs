/*
 * Shows characters what they owe and takes items in payment. Pay has the offered stacks collected,
 * then reduces a copy of the dues stack by stack with Reduce. Only if every stack was needed does
 * it remove the items and store the new dues, so a refused payment changes neither.
 */
using Equip;
using static PenaltyItemGetInfoResponsePacket;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Collects the items that characters owe as a penalty. The game never imposes penalties itself, but the server's operator may.
/// </summary>
public sealed class Dues : Feature
{
    public Dues(Server server) : base(server)
    {
        OnPlayer<PenaltyItemGetInfoRequestPacket>((player, _) => player.Session.Send(new PenaltyItemGetInfoResponsePacket
        {
            penalty_item_infoS = [.. player.Character.Dues.Select(due =>
                new PenaltyItemInfo { penaltyType = due.Kind, item_no = due.ItemNo, need_item_amount = due.Amount })],
        }));
        OnPlayer<PenaltyItemPayRequestPacket>((player, request) => Answer<PenaltyItemPayResponsePacket>(player, Pay(player, request)));
    }

    ServerApiResult Pay(Player player, PenaltyItemPayRequestPacket request)
    {
        var character = player.Character;
        var piles = new List<(Item pile, int count)>();
        var result = Improvement.Take(player, request.costs ?? [], piles);
        if (result != GAMEAPIRESULT_OK)
            return result;
        if (piles.Count == 0 || !character.Owes(request.penaltyType))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // Reductions go to this copy, and Reduce replaces entries instead of changing them, so
        // returning early leaves the character's dues as they were.
        List<Due> rest = [.. character.Dues];
        foreach (var (pile, count) in piles)
        {
            // A delivery counts items, while other penalties count the experience that the items
            // would give as upgrade materials.
            var worth = request.penaltyType == PenaltyType.Delivery ? count : EquipUpgradeUtil.CalculateUpgradeExp(ItemRecords.Of(pile, Server)) * count;
            if (worth < 1)
                return GAMEAPIRESULT_INVAILD_COSTITEM;
            // A delivery must fit exactly. For experience, it is enough that some of it was
            // needed: if 100 is owed, an item worth 150 is accepted with 50 left over, but a
            // further stack is refused because nothing is owed any more.
            var isTaken = request.penaltyType == PenaltyType.Delivery ? Reduce(rest, due => due.Kind == PenaltyType.Delivery && due.ItemNo == pile.No, worth) == 0
                // Accepts an item that gives more experience than the character still owes.
                : Reduce(rest, due => due.Kind == PenaltyType.Upgrade, worth) < worth;
            if (!isTaken)
                return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        }
        // One transaction covers both changes, so the database cannot keep the loss of the items
        // without the lower dues.
        Server.Database.Transact(() =>
        {
            player.Bag.Trade(piles, []);
            character.Dues = rest;
            Server.Characters.Save(character);
        });
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Reduces penalties by an amount, and returns the part of the amount that was not needed.</summary>
    static long Reduce(List<Due> dues, Predicate<Due> isMeant, long amount)
    {
        // One amount can settle several dues in list order. An amount of 5 against dues of 3 and 4
        // removes the first, lowers the second to 2 and returns 0.
        while (amount > 0 && dues.FindIndex(isMeant) is >= 0 and var at)
        {
            var part = Math.Min(amount, dues[at].Amount);
            amount -= part;
            if (part < dues[at].Amount)
                dues[at] = dues[at] with { Amount = dues[at].Amount - part };
            else
                dues.RemoveAt(at);
        }
        return amount;
    }
}
