using static ServerApiResult;

namespace LocalServer;

/// <summary>Feeds pets and evolves them.</summary>
public sealed class PetCare : Feature
{
    public PetCare(Server server) : base(server)
    {
        OnPlayer<PetFeedRequest>((player, request) => Answer<PetFeedResponse>(player, Feed(player, request)));
        OnPlayer<PetEvolveRequest>((player, request) => Answer<PetEvolveResponse>(player, Evolve(player, request.pet_uid)));
    }

    Pets Pets => Server.Get<Pets>();

    ServerApiResult Feed(Player player, PetFeedRequest request)
    {
        if (Pets.Find(player, request.pet_uid) is not var (pet, kind))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (pet.Level >= kind.max_lv || Serves(player, pet) && !Equipping.MayChange(player))
            return GAMEAPIRESULT_INVAILD_STATE;
        var rules = Server.Tables.petFoodItemData.GetUseFoodElementDic(pet.No);
        var meal = new List<(Item pile, int count)>();
        var exp = 0L;
        foreach (var portions in (request.cost_itemS ?? []).GroupBy(food => food.item_uid))
        {
            if (Server.Items.Find(player.Character, portions.Key) is not { } pile || !rules.TryGetValue(pile.No, out var rule)
                || player.Bag.Free(pile.No).Find(free => free.Uid == pile.Uid) is not { } food)
                return GAMEAPIRESULT_NO_SUCH_ITEMSTACK;
            var count = portions.Any(portion => portion.item_amount < 1) ? 0 : portions.Sum(portion => (long)portion.item_amount);
            if (count < 1 || count > food.Count)
                return GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW;
            meal.Add((food, (int)count));
            exp += count * rule.exp;
        }
        if (meal.Count == 0)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var (level, rest, span) = kind.LevelAfter(pet.Level, pet.Exp, exp);
        var isStronger = level > pet.Level;
        pet.Level = level;
        pet.Exp = span - rest;
        Server.Database.Transact(() =>
        {
            player.Bag.Trade(meal, []);
            Pets.Store.Save(pet);
        });
        if (isStronger && Serves(player, pet))
            player.ShowStatus();
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Evolve(Player player, long uid)
    {
        if (Pets.Find(player, uid) is not var (pet, kind))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (pet.Level < kind.max_lv || IsElsewhere(player, pet) || Serves(player, pet) && !Equipping.MayChange(player)
            || Server.Tables.petsData.FindNextRankPet(kind) is not { } next)
            return GAMEAPIRESULT_INVAILD_STATE;
        if (player.Character.Money < kind.evo_cost)
            return GAMEAPIRESULT_TOO_LOW_MONEY;
        var given = new List<(Item pile, int count)>();
        foreach (var need in kind.evo_items.Where(need => need is { evo_item_no: > 0, need_cnt: > 0 }))
        {
            var piles = player.Bag.Free(need.evo_item_no);
            if (piles.Sum(pile => pile.Count) < need.need_cnt)
                return GAMEAPIRESULT_TOO_LOW_COSTITEM;
            given.AddRange(Bag.Choose(piles, need.need_cnt));
        }
        // An evolved pet starts again at level 1.
        pet.No = next.pet_no;
        pet.Level = 1;
        pet.Exp = 0;
        // An evolved pet may need more slots in the pet case than it has there. It is then taken out of the case.
        if (!Server.Get<PetCase>().HasRoomFor(pet, next))
            pet.CaseOf = 0;
        Server.Database.Transact(() =>
        {
            player.Bag.Trade(given, [], kind.evo_cost);
            Pets.Store.Save(pet);
        });
        if (pet.Taker == player.Character.No)
            Pets.Show(player);
        else
            player.ShowStatus();
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Whether a pet strengthens this character, either by accompanying it or from its pet case.</summary>
    static bool Serves(Player player, Pet pet) => pet.Taker == player.Character.No || pet.CaseOf == player.Character.No;

    static bool IsElsewhere(Player player, Pet pet) => pet.Taker != 0 && pet.Taker != player.Character.No;
}
