using static LocalServer.Diary;
using static ServerApiResult;

namespace LocalServer;

// How the simulated player chooses gear and has it made.
public sealed partial class Traveller
{
    /// <summary>Number of levels by which an unwise player delays using new gear.</summary>
    int Habit => _manner == Manner.Unwise ? 5 : 0;

    /// <summary>Items that were made once, but cannot be worn beside the other gear.</summary>
    readonly HashSet<int> _useless = [];

    /// <summary>
    /// Has an item made if gold and materials are sufficient, even if the workshop is on another map. Worn gear can evolve without a
    /// workshop.
    /// </summary>
    bool Craft()
    {
        var recipe = Recipes.FirstOrDefault(recipe => recipe.create_cost + Fare <= Character.Money && recipe.usedMaterials.All(material => Lacking(material) == 0));
        if (recipe is null)
            return false;
        var origin = OriginOf(recipe);
        if (origin is null && (Workshops.FirstOrDefault(workshop => _visited.Contains(workshop.fieldNo)
            && workshop.shopNos.Contains(recipe.shop_no)) is not { } keeper || !Visit(keeper.npcNo)))
            return false;
        var uids = recipe.usedMaterials.SelectMany(material => material.item_no == origin?.No ? [origin] : Bag.Where(item => item.No == material.item_no))
            .Select(item => item.Uid).ToArray();
        // Worn gear must be taken off before it can be used as material.
        foreach (var worn in Worn.Where(item => item != origin && uids.Contains(item.Uid)).ToArray())
            _fighter.Peer.Ask<EquipTakeOffResponsePacket>(new EquipTakeOffRequestPacket(worn.Uid, 0));
        var made = _fighter.Peer.Ask<CreationResponsePacket>(new CreatinRequest(recipe.recipe_no, uids,
            origin is null ? CreatinRequest.CreationMode.Npc : CreatinRequest.CreationMode.Evolution, null, false, origin is null ? null : []));
        if (made.result is not GAMEAPIRESULT_OK and var refusal)
            throw new InvalidOperationException($"Recipe {recipe.recipe_no} is not made: {refusal}.");
        Dress();
        var product = recipe.createProductInfos[0].item_no;
        if (IsPractised && !Worn.Any(item => item.No == product))
        {
            Admire([product]);
            if (product != Whistle)
                _useless.Add(product);
        }
        return true;
    }

    /// <summary>Returns the worn item that a recipe turns into a better one, if the item's level is high enough; null otherwise.</summary>
    Item? OriginOf(ClientRecipesElement recipe) => recipe.recipeType != ClientRecipesElement.RecipeType.Evolution ? null
        : Worn.FirstOrDefault(item => recipe.usedMaterials.First() is var origin && item.No == origin.item_no && item.Level >= origin.item_level);

    int Lacking(ClientRecipesElement.CreateMaterialInfo material) =>
        Math.Max(material.need_count + Price(NextJob).GetValueOrDefault(material.item_no) - Count(item => item.No == material.item_no), 0);

    /// <summary>Monsters to hunt for a recipe, because they drop materials that are still missing.</summary>
    FieldMonsterElement? ForWorkshop => Timber.Where(part => Count(item => item.No == part.no) < part.count).Select(part => part.no)
        .Concat(Recipes.OrderByDescending(recipe => recipe.createProductInfos[0].item_no == Whistle).SelectMany(recipe => recipe.usedMaterials)
            .Where(material => Lacking(material) > 0).Select(material => material.item_no))
        .Select(item => Source(item)).FirstOrDefault(source => source is not null);

    IEnumerable<NPCElement> Workshops => Tables.fieldData.values
        .SelectMany(place => Tables.npcData.FindAll(place.field_no)).Where(keeper => keeper.npcType == NPCType.Production);

    IEnumerable<Item> Worn => Character.Worn.Values.Select(uid => _running.Server.Items.Find(Character, uid)).OfType<Item>();

    /// <summary>Equips all gear from the bag that is better than the worn gear.</summary>
    void Dress()
    {
        foreach (var item in Bag.Where(item => !Player.Bag.IsWorn(item) && Fits(KindOf(item))).OrderByDescending(item => Worth(KindOf(item))))
        {
            var kind = KindOf(item);
            if (Worth(kind) <= WorthInPlaceOf(kind)
                || _fighter.Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(item.Uid, EquipPutOnRequestPacket.EquipPoint.Auto,
                    0)).inResult != PacketResult.PACKET_RES_OK)
                continue;
            if (kind.isWeapon)
                _fighter.Arms = kind.itemsubKind == _calling.Weapon ? _calling.Arms : Fighter.Sword;
            Note(Kind.Thing, Named(kind));
            Exercise();
        }
    }

    bool Fits(ItemElement kind) => (kind.equipLv <= 1 || kind.equipLv <= Level - Habit) && _calling.Fits(Character, kind, _running.Server);

    double Worth(ItemElement kind) => _calling.Worth(kind);

    double WorthInPlaceOf(ItemElement kind) =>
        Worn.Where(worn => KindOf(worn) is var other && other.itemKind == kind.itemKind && (kind.isWeapon || other.itemsubKind == kind.itemsubKind))
        .Select(worn => Worth(KindOf(worn))).DefaultIfEmpty(0).Max();

    /// <summary>Recipes for gear that is better than the worn gear, from workshops or by evolution.</summary>
    IEnumerable<ClientRecipesElement> Recipes => Tables.clientRecipesData.values.Where(recipe => !recipe.taking && recipe.releas_level_min <= Level
        && (OriginOf(recipe) is not null
            || recipe.recipeType == ClientRecipesElement.RecipeType.Npc
            && Workshops.Any(workshop => _visited.Contains(workshop.fieldNo) && workshop.shopNos.Contains(recipe.shop_no)))
        && Tables.itemData.Find(recipe.createProductInfos[0].item_no) is { } kind && !_useless.Contains(kind.itemNo)
        && (Fits(kind) && Worth(kind) > 1.05 * WorthInPlaceOf(kind) || IsPractised && IsCurious(recipe, kind)));

    /// <summary>
    /// Whether an item is worth making although it is not better gear: the whistle that starts a raid, until the player has earned a mount,
    /// and new charms.
    /// </summary>
    bool IsCurious(ClientRecipesElement recipe, ItemElement kind) =>
        kind.itemNo == Whistle ? !_treats.Contains(Saddlegull) && Count(item => item.No == Whistle) == 0
            : _running.Server.Named("Recipes", recipe.recipe_no, recipe.category_name).StartsWith("Charms ", StringComparison.Ordinal) && !_treats.Contains(kind.itemNo);
}
