/*
 * Answers crafting requests, single or in series, and sends evolution and recycling requests on to
 * their own classes. Make carries out one craft: it finds the recipe, lets RecipeRules check the
 * player, lets Materials pick the stacks, draws a result and has the bag trade one for the other.
 * Series are lazy sequences of Make calls that UpToFailure runs one at a time. Results that could
 * not be handed over are kept in _waiting, shared by all players and keyed by character and
 * recipe.
 */
using static CreationListResponse;
using static CreatinRequest;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Makes items from recipes, for players who have the required skill or stand near an NPC who offers it.</summary>
public sealed class Workshop : Feature
{
    /// <summary>
    /// Limits how many crafts a single request can start, whatever number or list the client sends.
    /// </summary>
    const int MostAtOnce = 999;

    /// <summary>
    /// Results of recipes for which the bag had no room. The next attempt gives the same result. Otherwise players with a full bag could
    /// try again until they get the result that they want.
    /// </summary>
    readonly Dictionary<(int character, int recipe), (ItemElement? kind, int count)> _waiting = [];

    public Workshop(Server server) : base(server)
    {
        OnPlayer<CreatinRequest>((player, request) =>
        {
            // Evolve receives the player and sends no result back here, so this is the one branch
            // without a call to Answer.
            if (request.npc_mode == CreationMode.Evolution)
                Evolving.Evolve(player, request);
            else if (request.npc_mode is CreationMode.Recycle or CreationMode.RecycleSecond)
                Answer(player, request.recipe_no, Recycling.Make(player, request));
            else
            {
                Answer(player, request.recipe_no, Make(player, request.recipe_no, request.npc_mode, new(request.cost_item_uidS!, request.ignore_lock)));
                player.ShowStatus();
            }
        });
        OnPlayer<CreatinListRequest>((player, request) =>
        {
            // Select is lazy, so each craft runs only when UpToFailure asks for it and sees the
            // bag as the previous craft left it.
            player.Session.Send(new CreationListResponsePacket
            {
                recipe_no = request.recipe_no,
                list = UpToFailure(request.reqList!.Select(craft => Make(player, request.recipe_no, request.npc_mode, new(craft.cost_item_uidS!, craft.ignore_lock)))),
            });
            player.ShowStatus();
        });
        // Each round needs new Materials, because Picked keeps growing and would carry over stacks
        // from the round before. The lower limit of 0 matters because Enumerable.Range throws on a
        // negative count.
        OnPlayer<CreationListForSkillRequest>((player, request) => player.Session.Send(new CreationListForSkillResponsePacket
        {
            recipe_no = request.recipe_no,
            list = UpToFailure(Enumerable.Range(0, Math.Clamp(request.create_count, 0, MostAtOnce))
                .Select(_ => Make(player, request.recipe_no, CreationMode.Player, new(request.cost_item_uidS!, request.ignore_lock)))),
        }));
    }

    /// <summary>Makes the item that a crafting skill produces, with materials from the player's bag.</summary>
    public static void MakeBySkill(Player player, int recipe)
    {
        // An unknown recipe gives no materials here, and Make then refuses it. If two rows name
        // the same item, its stacks are listed twice, but Pick removes repeated uids.
        var materials = player.Session.Server.Tables.clientRecipesData.Find(recipe)?.usedMaterials ?? [];
        var piles = materials.SelectMany(material => player.Bag.Free(material.item_no)).Select(pile => pile.Uid);
        Answer(player, recipe, Make(player, recipe, CreationMode.Player, new([.. piles], false)));
    }

    static void Answer(Player player, int recipe, CreationList made) => player.Session.Send(new CreationResponsePacket
    {
        recipe_no = recipe, result = made.result, item_no = made.item_no, amount = made.amount, created_in_garage = made.created_in_garage,
    });

    /// <summary>
    /// Runs crafts until one fails, and includes the failed one as the last entry. If the third of
    /// five fails, the client gets three results and the last two crafts are never started. Passing
    /// an already evaluated list would defeat this.
    /// </summary>
    static CreationList[] UpToFailure(IEnumerable<CreationList> crafts)
    {
        var made = new List<CreationList>();
        foreach (var craft in crafts.Take(MostAtOnce))
        {
            made.Add(craft);
            if (craft.result != GAMEAPIRESULT_OK)
                break;
        }
        return [.. made];
    }

    /// <summary>
    /// The order of steps matters: the recipe, player, materials and money are checked before a
    /// result is drawn, so those refusals neither use up a waiting result nor create one.
    /// </summary>
    static CreationList Make(Player player, int no, CreationMode mode, Materials materials)
    {
        var server = player.Session.Server;
        if (server.Tables.clientRecipesData.Find(no) is not { } recipe)
            return new() { result = GAMEAPIRESULT_INVAILD_PARAMETER };
        if (mode == CreationMode.Evolution)
            return new() { result = GAMEAPIRESULT_INVAILD_PARAMETER };
        if (RecipeRules.Check(player, recipe, mode) is not GAMEAPIRESULT_OK and var refusal)
            return new() { result = refusal };
        // Making at an NPC costs money, but also allows materials from the storage and lets the
        // product go there if the bag is full. Crafting by skill is free and uses the bag alone.
        var isPaid = mode == CreationMode.Npc;
        if (materials.Pick(player, recipe, isPaid) is not GAMEAPIRESULT_OK and var lack)
            return new() { result = lack };
        // A negative cost counts as 0, so that crafting cannot pay out money.
        var price = isPaid ? Math.Max(recipe.create_cost, 0) : 0;
        if (player.Character.Money < price)
            return new() { result = GAMEAPIRESULT_TOO_LOW_MONEY };
        var waiting = server.Get<Workshop>()._waiting;
        // Remove takes a waiting result out and uses it instead of a new draw. If the trade is
        // refused, the same result is put back below, even when it is the result that nothing is
        // produced.
        var (kind, count) = waiting.Remove((player.Character.No, no), out var made) ? made : Draw(server, recipe);
        if (player.Bag.Trade(materials.Picked, kind is not null ? [(kind, count)] : [], price, isPaid ? InventoryType.GARAGE : null) is not { } place)
        {
            waiting[(player.Character.No, no)] = (kind, count);
            return new() { result = player.Bag.Refusal };
        }
        if (kind is not null)
            Deeds.Note(player, AchieveType.ItemCreate, no);
        else
            server.Get<Rankings>().Count(player.Character, TotalRankingElement.RankingType.SpecificRecipeCraftingFailureCount, no);
        // Reports a success even if nothing was produced, because this is a possible result of some recipes.
        return new() { result = GAMEAPIRESULT_OK, item_no = kind?.itemNo ?? 0, amount = count, created_in_garage = place == InventoryType.GARAGE };
    }

    /// <summary>
    /// Draws a number from 0 up to but not including 100 and subtracts each probability until it
    /// falls below 0. With products at 30 and 50, a draw of 45 becomes 15, then -35, and picks the
    /// second. A draw of 85 ends at 5, so nothing is made and the count is 0.
    /// </summary>
    static (ItemElement? kind, int count) Draw(Server server, ClientRecipesElement recipe)
    {
        var luck = 100 * server.Random.NextDouble();
        foreach (var product in recipe.createProductInfos)
        {
            // The upper bound of Next is exclusive, hence the 1 added: 2 to 5 can give 5. A
            // maximum below the minimum is raised to it, so 3 and 0 always give 3.
            if ((luck -= product.probability) < 0)
                return (server.Tables.itemData.Find(product.item_no), server.Random.Next(product.min_num, Math.Max(product.min_num, product.max_num) + 1));
        }
        return default;
    }
}
