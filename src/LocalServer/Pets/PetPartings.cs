using static ServerApiResult;

namespace LocalServer;

/// <summary>Buys pets from players. Also releases pets of the highest level, which leave an item behind.</summary>
public sealed class PetPartings : Feature
{
    public PetPartings(Server server) : base(server)
    {
        OnPlayer<PetSellRequest>((player, request) =>
        {
            var reply = new PetSellResponse();
            reply.result = Sell(player, request.pet_uidS ?? [], ref reply.sum_price);
            player.Session.Send(reply);
        });
        OnPlayer<PetConvertItemPacket>((player, request) => Answer<PetConvertItemResponsePacket>(player, Convert(player, request.pet_uid)));
        // Refuses requests to combine pets or to get pets from a shop, because this game has neither.
        OnPlayer<PetMixRequest>((player, _) => player.Session.Send(new PetMixResponse { result = GAMEAPIRESULT_FAIL }));
        OnPlayer<PetDrawAllFromShopRequest>((player, _) => Answer<PetDrawAllFromShopResponse>(player, GAMEAPIRESULT_FAIL));
    }

    Pets Pets => Server.Get<Pets>();

    ServerApiResult Sell(Player player, long[] uids, ref int sum)
    {
        var pets = new List<Pet>();
        var price = 0L;
        foreach (var uid in uids)
        {
            if (Pets.Find(player, uid) is not var (pet, kind) || pets.Exists(other => other.Uid == uid))
                return GAMEAPIRESULT_INVAILD_PARAMETER;
            if (!IsFree(pet))
                return GAMEAPIRESULT_INVAILD_STATE;
            pets.Add(pet);
            price += kind.PriceWith(player.Bonuses.addSellBonusRate);
        }
        if (pets.Count == 0)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var character = player.Character;
        if (!character.CanHold(price, Server))
            return GAMEAPIRESULT_TOO_MANY_MONEY;
        Server.Database.Transact(() =>
        {
            pets.ForEach(Pets.Store.Remove);
            character.Money += price;
            Server.Characters.Save(character);
        });
        sum = (int)Math.Min(price, int.MaxValue);
        player.ShowStatus();
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Convert(Player player, long uid)
    {
        var consts = Server.Tables.constData;
        if (Pets.Find(player, uid) is not var (pet, kind) || Server.Tables.itemData.Find(consts.petCrystalItemNo) is not { } keepsake)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (!IsFree(pet) || !kind.canConvertCrystal || pet.Level < kind.max_lv)
            return GAMEAPIRESULT_INVAILD_STATE;
        var isGone = Server.Database.TryTransact(() =>
        {
            Pets.Store.Remove(pet);
            return player.Bag.Trade([], [(keepsake, (int)MathF.Ceiling(consts.petCrystalRate * kind.rank))]) is not null;
        });
        if (isGone && pet.CaseOf != 0)
            player.ShowStatus();
        return isGone ? GAMEAPIRESULT_OK : player.Bag.Refusal;
    }

    // Pets in a case may be sold or released, because the client asks the player to confirm that.
    static bool IsFree(Pet pet) => pet is { IsLocked: false, Taker: 0 };
}
